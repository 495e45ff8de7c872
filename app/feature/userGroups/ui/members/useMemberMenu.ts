import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { checkUserPermission } from '@/feature/clientAdmin/actions';
import { openPmThreadById } from '@/feature/messenger/actions';
import { openProfile } from '@/feature/profile/actions';
import { EVENT_FROM } from '@/lifecycle/usageModel';
import { navigateTo } from '@/navigation/actions';
import { useIsOnTop } from '@/navigation/focusEvents';
import { showAlert } from '@/platform/alert';
import { buildActionSheet } from '@/ui/components/sheet/actionSheet';
import { useActionSheet } from '@/ui/components/sheet/ActionSheetProvider';
import { useAppSelector } from '@/ui/store';
import { groups as texts } from '@/ui/texts/groups';
import { deleteGroup, deleteUser, setUserRole } from '../../actions';
import { fullName, getMemberActions, type MemberAction } from '../../members';
import type { GroupMember } from '../../model';
import { leaveGroupDialogs, removeYourselfAdminDialogs } from '../partingDialogs';

const OPTIONS: Record<MemberAction, string> = {
  openOwnProfile: texts.viewProfile,
  stepDown: texts.removeYouSelf,
  leave: texts.leaveGroup,
  message: texts.sendMessage,
  openProfile: texts.viewProfile,
  makeLeader: texts.makeGroupAdmin,
  removeAsLeader: texts.removeGroupAdmin,
  remove: texts.removeFromGroup,
};

/** Milliseconds after a tap in which another one takes its place, and how long that may go on. */
const PAUSE = 250;
const LONGEST_PAUSE = 1000;

/** Of quick taps only the last one counts: a record of its own for each that does. */
function useLastTap<Item>() {
  const burst = useRef<{ timer: ReturnType<typeof setTimeout>; since: number }>(undefined);
  const [tapped, setTapped] = useState<{ item: Item } | null>(null);
  useEffect(() => () => clearTimeout(burst.current?.timer), []);
  const tap = (item: Item) => {
    const since = burst.current?.since ?? Date.now();
    clearTimeout(burst.current?.timer);
    const end = () => {
      burst.current = undefined;
      setTapped({ item });
    };
    burst.current = { since, timer: setTimeout(end, Math.min(PAUSE, since + LONGEST_PAUSE - Date.now())) };
  };
  return [tapped, tap] as const;
}

/** Gives the function that opens a member's menu, as soon as it is known what the user may do with this person. */
export function useMemberMenu(group: { id: number; name: string }, members: readonly GroupMember[], isLeader: boolean) {
  const dispatch = useDispatch();
  const showSheet = useActionSheet();
  const self = useAppSelector(User.signedInId);
  const permissions = useAppSelector(({ user }) => user.userPermissions);
  const [tapped, tap] = useLastTap<GroupMember>();
  const isOnTop = useIsOnTop();

  const parting = {
    userList: members,
    userId: self,
    name: group.name,
    deleteGroup: () => dispatch(deleteGroup(group.id)),
  };
  const remove = (id: number) =>
    showAlert(texts.removeTitle, texts.removeMessage, [
      { text: texts.cancel, style: 'cancel' },
      { text: texts.remove, style: 'destructive', onPress: () => dispatch(deleteUser(group.id, id)) },
    ]);
  const run = (action: MemberAction, { id }: GroupMember) => {
    switch (action) {
      case 'openOwnProfile':
        return dispatch(navigateTo('MyProfile'));
      case 'stepDown':
        return removeYourselfAdminDialogs({
          ...parting,
          setUserRole: (userID, role) => dispatch(setUserRole(group.id, userID, role)),
        });
      case 'leave':
        return leaveGroupDialogs({ ...parting, deleteUser: (userID) => dispatch(deleteUser(group.id, userID)) });
      case 'message':
        return dispatch(openPmThreadById(id));
      case 'openProfile':
        return dispatch(openProfile(id, 'slideVertical', undefined, EVENT_FROM.GROUP_MEMBERS));
      case 'makeLeader':
        return dispatch(setUserRole(group.id, id, 'admin'));
      case 'removeAsLeader':
        return dispatch(setUserRole(group.id, id, 'member'));
      case 'remove':
        return remove(id);
    }
  };

  const show = useEffectEvent((member: GroupMember) => {
    // The answer may find the user elsewhere.
    if (!isOnTop) return;
    const shown = getMemberActions(member, {
      isSelf: member.id === self,
      isLeader,
      permission: permissions[member.id],
    });
    const options = shown.map(({ action, disable = false }) => ({
      option: OPTIONS[action],
      action: () => run(action, member),
      disable,
      destructive: action === 'leave' || action === 'remove',
    }));
    buildActionSheet([...options, { option: texts.cancel }], showSheet, fullName(member))();
  });
  const isKnown = (id: number) => id === self || permissions[id] !== undefined;
  const ask = useEffectEvent(({ id }: GroupMember) => {
    if (!isKnown(id)) dispatch(checkUserPermission(id));
  });
  useEffect(() => {
    if (tapped) ask(tapped.item);
  }, [tapped]);
  const isReady = tapped !== null && isKnown(tapped.item.id);
  useEffect(() => {
    if (tapped && isReady) show(tapped.item);
  }, [tapped, isReady]);
  return tap;
}
