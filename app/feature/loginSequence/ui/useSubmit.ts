import { useDispatch } from 'react-redux';
import { configPushNotification } from '@/notifications/actions';
import { appIcon } from '@/platform/appIcon';
import { requestPermission } from '@/ui/permissions';
import { useAppSelector } from '@/ui/store';
import * as User from '@/base/account/selectors';
import { useNewPicture } from '@/feature/profile/ui/useNewPicture';
import { emailNotificationEvent, updateIcon } from '../actions';
import type { SetupStep } from '../model';
import type { Setup } from './setup';

/** What the large button of a step does. */
export function useSubmit({ skip, complete }: Setup): (step: SetupStep | undefined) => void {
  const dispatch = useDispatch();
  const self = useAppSelector((state) => User.signedInId(state));
  const choosePicture = useNewPicture(self, skip);
  const groupID = useAppSelector(({ user }) => user.groupID);

  async function setIcon(): Promise<void> {
    await appIcon.change(groupID ? String(groupID) : null, () => dispatch(updateIcon(true)));
    // A phone that cannot change its icon leaves the step as well: there is no other way on.
    skip();
  }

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
