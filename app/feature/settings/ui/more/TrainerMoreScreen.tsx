import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { fAQtrainerLink, webinarLink } from '@/core/config';
import { getGroupSettings } from '@/feature/branding/actions';
import { openSearchExercise } from '@/feature/exercises/searchActions';
import { openWelcomeVideo } from '@/feature/trainerVideos/actions';
import { navigateTo } from '@/navigation/actions';
import { SettingsSectionList, type SettingsSection } from '@/ui/components/settingsList/SettingsSectionList';
import { openApp } from '@/ui/openers';
import { useAppSelector } from '@/ui/store';
import { moreMenu as texts } from '@/ui/texts/moreMenu';
import { colors } from '@/ui/theme/colors';
import { MenuFooter } from './MenuFooter';
import { moreImages as images } from './moreImages';
import { offersExerciseLibrary, offersWelcomeVideo } from '../../trainerMenu';
import { useMenu } from './useMenu';

const { title: titles } = texts;

/** A trainer's menu. */
export default function TrainerMoreScreen() {
  const dispatch = useDispatch();
  const hasWelcomeVideo = useAppSelector(offersWelcomeVideo);
  const hasExerciseLibrary = useAppSelector(offersExerciseLibrary);
  const hasReferrals = useAppSelector((state) => Boolean(User.own.groupSettings(state).addons?.earnFreeMonths));
  const { row, settings, customizations, guideVideo, support, questions } = useMenu();
  useEffect(() => void dispatch(getGroupSettings()), [dispatch]);

  const sections: SettingsSection[] = [
    {
      title: titles.more,
      extraPadding: true,
      hide: !hasExerciseLibrary,
      data: [
        row(texts.manageExerciseLibrary, images.manageExercise, openSearchExercise(), {
          description: texts.exerciseLibraryDescription,
        }),
      ],
    },
    {
      title: titles.myAccount,
      extraPadding: true,
      data: [row(texts.myProfile, images.myProfile, navigateTo('MyProfile'))],
    },
    settings(navigateTo('SettingsAndNotifications')),
    customizations,
    {
      title: titles.businessSettings,
      data: [
        row(texts.welcomeVideo, images.welcomeVide, openWelcomeVideo(), { hide: !hasWelcomeVideo }),
        row(texts.earnFreeMonths, images.earnFreeMonths, navigateTo('EarnFreeMonths'), { hide: !hasReferrals }),
      ],
    },
    {
      title: titles.support,
      data: [
        guideVideo,
        {
          id: 'webinar',
          name: texts.joinWebinar,
          icon: images.joinOurWeeklyWebinar,
          onPress: () => void openApp(webinarLink, 'Could not open the link'),
        },
        support,
        questions(fAQtrainerLink),
      ],
    },
  ];
  return (
    <View style={styles.page}>
      <SettingsSectionList data={sections} ListFooterComponent={<MenuFooter />} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.settingsBackground } });
