import { useDispatch } from 'react-redux';
import { isPaymentEnabled } from '@/feature/payment/selectors';
import { navigateTo } from '@/navigation/actions';
import type { ScreenProps } from '@/navigation/model';
import { reminderTimeValue } from '@/notifications/reminders/model';
import { SettingsSectionList } from '@/ui/components/settingsList/SettingsSectionList';
import { useAppSelector } from '@/ui/store';
import { SettingsPage } from '../SettingsPage';
import { useOwnSettings } from '../useOwnSettings';
import { notificationImages as images } from './notificationImages';
import { useNotificationRows } from './useNotificationRows';

/** What a client hears of. */
export default function SettingsAndNotificationsClient({ params }: ScreenProps<'SettingsAndNotificationsClient'>) {
  const dispatch = useDispatch();
  const { settings } = useOwnSettings();
  const hasPayments = useAppSelector(isPaymentEnabled);
  const { kind, forAll, payments, testSection } = useNotificationRows();
  const reminder = {
    id: 'reminder',
    name: settings.reminderTime ? 'Daily Reminder' : 'Remind Me At',
    icon: images.reminders,
    value: reminderTimeValue(settings),
    onPress: () => dispatch(navigateTo('RemindMeAt')),
  };
  return (
    <SettingsPage isWhole title={params.title ?? 'Notifications'}>
      <SettingsSectionList
        data={[
          {
            title: 'APP NOTIFICATIONS',
            data: [
              ...forAll,
              kind('trainerUpdates', 'Trainer Updates My Account', images.trainerUpdatesMyAccount),
              reminder,
              payments(hasPayments),
            ],
          },
          testSection,
        ]}
      />
    </SettingsPage>
  );
}
