import { groups } from '@/ui/texts/groups';
import type { ScreenProps } from '@/navigation/model';
import { Choices, SettingsPage } from '../SettingsPage';
import { useGroupLevel } from './useGroupLevel';

const levels = [
  { name: 'All posts and activity', value: 'all' },
  { name: groups.notificationMention, value: 'mention' },
  { name: 'None', value: 'none' },
] as const;

/** How much of one group notifies the user. */
export default function GroupNotificationSettings({ params: { threadID } }: ScreenProps<'GroupNotificationSettings'>) {
  const { level, choose } = useGroupLevel(threadID);
  return (
    <SettingsPage title="Settings">
      <Choices choices={levels} isChosen={(value) => value === level} onChoose={choose} />
    </SettingsPage>
  );
}
