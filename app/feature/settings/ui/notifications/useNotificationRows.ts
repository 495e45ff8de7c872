import type { ImageSourcePropType } from 'react-native';
import { useDispatch } from 'react-redux';
import { navigateTo } from '@/navigation/actions';
import { testPush } from '@/notifications/actions';
import { configurePushNotification } from '@/notifications/registration';
import { os } from '@/platform/os';
import type { SettingsRow, SettingsSection } from '@/ui/components/settingsList/SettingsSectionList';
import { requestPermission } from '@/ui/permissions';
import { useAppSelector } from '@/ui/store';
import { notificationKinds } from '@/ui/texts/moreMenu';
import { notificationImages as images } from './notificationImages';

/** What the lists of clients and of trainers have in common. */
export function useNotificationRows() {
  const dispatch = useDispatch();
  const isRegistered = useAppSelector(({ device }) => device.token !== '');
  const kind = (type: string, name: string, icon: ImageSourcePropType, hide = false): SettingsRow => ({
    id: type,
    name,
    icon,
    hide,
    onPress: () => dispatch(navigateTo('Settings', { type })),
  });
  const test = () => {
    if (os === 'android') return dispatch(testPush());
    // Who has only now allowed them, here or in the phone's settings, has no registered phone yet; the test follows the
    // registration.
    requestPermission.request('notification', (_status, before) =>
      before === 'undetermined' || !isRegistered
        ? void configurePushNotification(dispatch, true)
        : dispatch(testPush()),
    );
  };
  const testSection: SettingsSection = {
    title: 'TEST PUSH NOTIFICATIONS',
    data: [{ id: 'test', name: 'Test Notification System', icon: images.testNotificationSystem, onPress: test }],
  };
  const forAll = [
    kind('newUserGroupMessage', 'Group Notifications', images.groupNotification),
    kind('newMessage', notificationKinds.newMessage, images.newMessages),
    kind('comment', notificationKinds.comment, images.newComments),
  ];
  const payments = (isShown: boolean) =>
    kind('paymentEvent', notificationKinds.paymentEvent, images.paymentInformation, !isShown);
  return { kind, forAll, payments, testSection };
}
