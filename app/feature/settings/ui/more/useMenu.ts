import type { ImageSourcePropType } from 'react-native';
import { useDispatch } from 'react-redux';
import type { Action } from '@/base/effects/epic';
import { openExternalApp } from '@/feature/connectApps/openExternalApp';
import * as WhiteLabel from '@/feature/branding/selectors';
import { emailAppSupport } from '@/feature/support/actions';
import { navigateTo } from '@/navigation/actions';
import { os } from '@/platform/os';
import type { SettingsRow, SettingsSection } from '@/ui/components/settingsList/SettingsSectionList';
import { useAppSelector } from '@/ui/store';
import { moreMenu as texts } from '@/ui/texts/moreMenu';
import { moreImages as images } from './moreImages';

/** What the menus of clients and of trainers have in common. */
export function useMenu() {
  const dispatch = useDispatch();
  const hasBrandedApp = useAppSelector(WhiteLabel.isPublishedQRVANomral);
  const row = (
    name: string,
    icon: ImageSourcePropType,
    action: Action,
    more: Partial<SettingsRow> = {},
  ): SettingsRow => ({ id: name, name, icon, onPress: () => dispatch(action), ...more });

  const settings = (notifications: Action): SettingsSection => ({
    title: texts.title.mySetting,
    extraPadding: true,
    data: [
      row(texts.settingsAndNotifications, images.notificationAndSettings, notifications),
      row(texts.units, images.unitsWeight, navigateTo('Units')),
      row(texts.videoQuaility, images.vidoeQuality, navigateTo('VideoQuality')),
      row(texts.advanced, images.advanced, navigateTo('Advanced')),
    ],
  });
  const customizations: SettingsSection = {
    title: 'CUSTOMIZATIONS',
    hide: os !== 'ios' || !hasBrandedApp,
    data: [row(texts.customIcon, images.customIcon, navigateTo('CustomIcon'))],
  };
  const guideVideo = row(texts.startedVideo, images.watchGettingStartedVideo, navigateTo('WatchGettingStartedVideo'));
  const support = row(texts.emailSupport, images.emailSupport, emailAppSupport());
  const questions = (page: string | null): SettingsRow => ({
    id: texts.helpFAQs,
    name: texts.helpFAQs,
    icon: images.fAQs,
    hide: !page,
    onPress: () => page && void openExternalApp(page),
  });
  return { row, settings, customizations, guideVideo, support, questions };
}
