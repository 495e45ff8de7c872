import type { ImageSourcePropType } from 'react-native';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { navigateTo } from '@/navigation/actions';
import { SettingsSectionList, type SettingsRow } from '@/ui/components/settingsList/SettingsSectionList';
import { useAppSelector } from '@/ui/store';
import { SettingsPage } from '../SettingsPage';
import { useOwnSettings } from '../useOwnSettings';
import { notificationImages as images } from './notificationImages';
import { useNotificationRows } from './useNotificationRows';

/** What a trainer hears of. */
export default function SettingsAndNotifications() {
  const dispatch = useDispatch();
  const { settings, save } = useOwnSettings();
  const hasPayments = useAppSelector((state) => Boolean(User.own.groupSettings(state).addons?.payment));
  const { kind, forAll, payments, testSection } = useNotificationRows();
  const email = (type: string, name: string, icon: ImageSourcePropType): SettingsRow => {
    const value = settings.email?.[type] ?? false;
    const toggle = () => save({ email: { [type]: !value } });
    return { id: type, name, icon, switchType: true, value, onToggleSwitch: toggle };
  };
  return (
    <SettingsPage isWhole title="Settings and Notifications">
      <SettingsSectionList
        data={[
          {
            title: 'TYPES OF NOTIFICATIONS',
            data: [
              ...forAll,
              kind('clientHitGoal', 'Client Hit A Fitness Goal', images.clientHitGoal),
              kind('clientPersonalBest', "Client's Personal Best", images.clientsPersonalBest),
              {
                id: 'workouts',
                name: 'Workout Completed',
                icon: images.clientsSubsequentWorkout,
                onPress: () => dispatch(navigateTo('WorkoutsCompleted')),
              },
              payments(hasPayments),
              kind('zapierEvents', 'Zapier Events', images.zapierEvents),
            ],
          },
          testSection,
          {
            title: 'EMAIL NOTIFICATIONS',
            data: [
              email('clientDailySummary', 'Daily Client Summary', images.dailyClientSummary),
              email('weeklyFollowup', 'Weekly Client Summary', images.weeklyClientSummary),
              email('news', 'Growth Resources and Updates', images.growthResourcesAndUpdates),
            ],
          },
        ]}
      />
    </SettingsPage>
  );
}
