import { useDispatch } from 'react-redux';
import { navigateTo } from '../../../navigation/actions';
import { configPushNotification } from '../../../notifications/actions';
import { changeAppIcon } from '../../../platform/appIcon';
import { pickMedia } from '../../../platform/mediaPicker';
import { buildActionSheet } from '../../../ui/components/sheet/actionSheet';
import { useActionSheet } from '../../../ui/components/sheet/ActionSheetProvider';
import { requestPermission } from '../../../ui/permissions';
import { useAppSelector } from '../../../ui/store';
import { appStrings } from '../../../ui/texts/appStrings';
import { emailNotificationEvent, updateIcon } from '../actions';
import type { SetupStep } from '../model';
import type { Setup } from './setup';

const texts = appStrings.profile.moreMenu;

/** What the large button of a step does. */
export function useSubmit({ skip, complete }: Setup): (step: SetupStep | undefined) => void {
  const dispatch = useDispatch();
  const show = useActionSheet();
  const self = useAppSelector(({ user }) => user.userid);
  const groupID = useAppSelector(({ user }) => user.groupID);

  async function setIcon(): Promise<void> {
    await changeAppIcon(groupID ? String(groupID) : null, () => dispatch(updateIcon(true)));
    // A phone that cannot change its icon leaves the step as well: there is no other way on.
    skip();
  }

  const crop = (uri?: string) =>
    dispatch(navigateTo('ImageCropper', { id: self, uri, onUploadCallback: skip, transition: { type: 'none' } }));
  async function pickPicture(): Promise<void> {
    const picture = await pickMedia({ mediaType: 'photo', maxWidth: 1200, maxHeight: 1200, quality: 0.7 });
    if (picture?.uri) crop(picture.uri);
  }
  const choosePicture = buildActionSheet(
    [
      { option: texts.takeAPhoto, action: () => requestPermission.requestTakePhoto(() => crop()) },
      { option: texts.pickFromLibrary, action: () => void pickPicture() },
      { option: appStrings.moreMenu.cancel },
    ],
    show,
  );

  const turnNotificationsOn = () =>
    requestPermission.request('notification', (status, before) => {
      if (status === 'authorized' && before) dispatch(configPushNotification());
      skip();
    });

  return (step) => {
    switch (step) {
      case 'appIcon':
        return void setIcon();
      case 'profilePicture':
        return choosePicture();
      case 'notifications':
        return turnNotificationsOn();
      case 'emailNotifications':
        dispatch(emailNotificationEvent());
        return skip();
      case undefined:
        return complete();
      case 'settingUp':
      case 'welcomeVideo':
      case 'onBoardingVideo':
        return;
    }
  };
}
