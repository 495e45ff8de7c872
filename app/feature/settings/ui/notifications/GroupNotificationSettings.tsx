import { useDispatch } from 'react-redux';
import { useAppSelector } from '@/ui/store';
import { groups } from '@/ui/texts/groups';
import { setGroupNotification } from '../../actions';
import { Choices, SettingsPage } from '../SettingsPage';

const levels = [
  { name: 'All posts and activity', value: 'all' },
  { name: groups.notificationMention, value: 'mention' },
  { name: 'None', value: 'none' },
] as const;

/** How much of the group that was opened last notifies the user. */
export default function GroupNotificationSettings() {
  const dispatch = useDispatch();
  const open = useAppSelector((state) => state.userProfile.groupNotification);
  return (
    <SettingsPage title="Settings">
      <Choices
        choices={levels}
        isChosen={(level) => level === open?.notification}
        onChoose={(notification) => open && dispatch(setGroupNotification({ threadId: open.threadId, notification }))}
      />
    </SettingsPage>
  );
}
