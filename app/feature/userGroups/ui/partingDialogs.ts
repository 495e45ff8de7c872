import { showAlert } from '@/platform/alert';
import { groups as texts } from '@/ui/texts/groups';
import { checkParting } from '../members';
import type { GroupMember, GroupRole } from '../model';

interface Parting {
  /** Of the group. */
  userList: readonly GroupMember[];
  /** Who gives something up. */
  userId: number;
  /** Of the group. */
  name: string;
  deleteGroup: () => void;
}

const explain = (title: string, message: string) => showAlert(title, message, [{ text: texts.ok, style: 'cancel' }]);
const confirm = (title: string, message: string, text: string, onPress: () => void) =>
  showAlert(title, message, [
    { text: texts.cancel, style: 'cancel' },
    { text, style: 'destructive', onPress },
  ]);

/** Asks before somebody leaves a group, or says why that cannot be. */
export function leaveGroupDialogs(parting: Parting & { deleteUser: (userID: number) => void }): void {
  const { userList, userId, name, deleteUser, deleteGroup } = parting;
  const check = checkParting(userList, userId);
  if (check === 'lastLeader') return explain(texts.unableToLeaveTitle, texts.unableToLeaveMessage);
  if (check === 'lastMember')
    return confirm(texts.leaveAndDeleteTitle, texts.leaveAndDeleteMessage(name), texts.leaveAndDelete, deleteGroup);
  confirm(texts.leaveGroupTitle, texts.leaveGroupMessage, texts.leave, () => deleteUser(userId));
}

/** The same before a leader becomes a plain member. */
export function removeYourselfAdminDialogs(
  parting: Parting & { setUserRole: (userID: number, role: GroupRole) => void },
): void {
  const { userList, userId, name, setUserRole, deleteGroup } = parting;
  const check = checkParting(userList, userId);
  if (check === 'lastLeader') return explain(texts.unableToRemoveTitle, texts.unableToRemoveMessage);
  if (check === 'lastMember')
    return confirm(texts.removeAndDeleteTitle, texts.removeAndDeleteMessage(name), texts.leaveAndDelete, deleteGroup);
  confirm(texts.removeAdminTitle, texts.removeAdminMessage, texts.remove, () => setUserRole(userId, 'member'));
}
