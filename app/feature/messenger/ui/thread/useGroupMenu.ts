import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { deleteGroup, deleteUser, getUserList, unsubscribeFromProgram } from '@/feature/userGroups/actions';
import { masterProgramName, withMasterProgram } from '@/feature/userGroups/model';
import { leaveGroupDialogs } from '@/feature/userGroups/ui/partingDialogs';
import { navigateTo } from '@/navigation/actions';
import { showAlert } from '@/platform/alert';
import { buildActionSheet, type ActionSheetOption } from '@/ui/components/sheet/actionSheet';
import { useActionSheet } from '@/ui/components/sheet/ActionSheetProvider';
import { useAppSelector } from '@/ui/store';
import { messenger as texts } from '@/ui/texts/messenger';
import type { Thread } from './useThread';

/** What can be done with a group: opened from its messages. */
export function useGroupMenu({ threadInfo, isTrainer, isGroupAdmin: isLeader }: Thread) {
  const dispatch = useDispatch();
  const showSheet = useActionSheet();
  const self = useAppSelector(User.signedInId);
  const { id = 0, name = '', icon = '' } = threadInfo;
  const threadID = threadInfo.threadID ?? 0;
  const members = useAppSelector(({ userGroups }) => userGroups.members[id]);

  const addMember = () => dispatch(navigateTo('GroupAddNewMembers', { group: { id, name } }));
  const askToUnsubscribe = () =>
    showAlert(`${texts.unsubscribe}?`, `${texts.unsubscribeMessage} ${masterProgramName(threadInfo)}.`, [
      { text: texts.cancelDialog, style: 'cancel' },
      { text: texts.unsubscribe, onPress: () => dispatch(unsubscribeFromProgram(id)) },
    ]);
  const remove = () => dispatch(deleteGroup(id));
  const askToDelete = () =>
    showAlert(texts.deleteGroupTitle, texts.deleteGroupMessage, [
      { text: texts.cancel1, style: 'cancel' },
      { text: texts.delete, style: 'destructive', onPress: remove },
    ]);
  const leave = () =>
    leaveGroupDialogs({
      userList: members?.users ?? [],
      userId: self,
      name,
      deleteUser: (userID) => dispatch(deleteUser(id, userID)),
      deleteGroup: remove,
    });

  const settings = {
    option: texts.settings,
    action: () => dispatch(navigateTo('GroupSettings', { groupID: id, threadID, isAdmin: isTrainer && isLeader })),
  };
  const program = withMasterProgram(threadInfo)
    ? { option: texts.unsubscribeToMasterProgram, action: askToUnsubscribe }
    : {
        option: texts.subscribeToMasterProgram,
        action: () => dispatch(navigateTo('SubscribeToProgram', { groupID: id })),
      };
  const ofTrainer: ActionSheetOption[] = [
    { option: texts.addMember, action: addMember, hide: !isLeader },
    {
      option: texts.viewMembers,
      action: () => dispatch(navigateTo('GroupViewMembers', { threadInfo: { id, name } })),
    },
    settings,
    { option: texts.rename, action: () => dispatch(navigateTo('RenameGroup', { id, name, icon })), hide: !isLeader },
    { ...program, hide: !isLeader },
    // Only a look at the members tells whether the last leader would go.
    { option: texts.leaveGroup, action: leave, destructive: !isLeader, disable: !members },
    { option: texts.deleteGroup, action: askToDelete, destructive: true, hide: !isLeader },
  ];
  const options = isTrainer ? ofTrainer : [settings];
  const showSheetOfGroup = buildActionSheet([...options, { option: texts.cancel1 }], showSheet);
  return {
    addMember,
    showGroupMenu: () => {
      if (!members) dispatch(getUserList(id));
      showSheetOfGroup();
    },
  };
}
