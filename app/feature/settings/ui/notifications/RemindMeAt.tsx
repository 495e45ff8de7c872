import type { ScreenProps } from '@/navigation/model';
import { remindersTimeConfig } from '@/notifications/reminders/model';
import { Choices, SettingsPage } from '../SettingsPage';
import { useOwnSettings } from '../useOwnSettings';

const hours = remindersTimeConfig.map(({ name, reminderTime }) => ({ name, value: reminderTime }));

/** The hour of a client's daily reminder. */
export default function RemindMeAt({ params: { title = 'Remind me at' } }: ScreenProps<'RemindMeAt'>) {
  const { settings, save } = useOwnSettings();
  return (
    <SettingsPage title={title}>
      <Choices
        choices={hours}
        isChosen={(hour) => hour === settings.reminderTime}
        onChoose={(hour) => save({ reminderTime: hour, notification: { reminders: hour !== 0 } })}
      />
    </SettingsPage>
  );
}
