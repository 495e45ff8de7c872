import type { UserPermission } from '@/base/account/model';
import { isGroupAdmin, trainerOwnerOrAmin, type GroupMember } from './model';

export const fullName = ({ firstName, lastName }: Pick<GroupMember, 'firstName' | 'lastName'>) =>
  `${firstName} ${lastName}`;

/** As what a member shows: leaders as such, whatever else they are. */
export const getShownRole = (member: GroupMember): 'admin' | 'trainer' | 'client' =>
  isGroupAdmin(member) ? 'admin' : member.type === 'trainer' ? 'trainer' : 'client';

const ORDER = ['admin', 'trainer', 'client'];

/** Leaders, trainers, clients, each by first name. */
export const getSortUserByRole = (members: readonly GroupMember[]): GroupMember[] =>
  [...members].sort(
    (one, other) =>
      ORDER.indexOf(getShownRole(one)) - ORDER.indexOf(getShownRole(other)) ||
      (one.firstName ?? '').localeCompare(other.firstName ?? ''),
  );

export const findMembers = (members: readonly GroupMember[], text: string): readonly GroupMember[] => {
  const wanted = text.trim();
  return text === '' ? members : members.filter((member) => fullName(member).includes(wanted));
};

/** What keeps somebody from giving up a group: the last leader of others cannot, and the last member ends it. */
export function checkParting(members: readonly GroupMember[], userID: number): 'lastMember' | 'lastLeader' | 'free' {
  const leaders = members.filter(isGroupAdmin);
  if (leaders.length !== 1 || leaders[0]?.id !== userID) return 'free';
  return members.length === 1 ? 'lastMember' : 'lastLeader';
}

export type MemberAction =
  | 'openOwnProfile'
  | 'stepDown'
  | 'leave'
  | 'message'
  | 'openProfile'
  | 'makeLeader'
  | 'removeAsLeader'
  | 'remove';

interface Viewer {
  isSelf: boolean;
  /** Leads the group. */
  isLeader: boolean;
  /** Towards the member. */
  permission?: Partial<UserPermission> | undefined;
}

/** What somebody can do with a member. What is disabled shows all the same. */
export function getMemberActions(
  member: GroupMember,
  { isSelf, isLeader, permission = {} }: Viewer,
): { action: MemberAction; disable?: boolean }[] {
  if (isSelf)
    return [{ action: 'openOwnProfile' }, ...(isLeader ? [{ action: 'stepDown' } as const] : []), { action: 'leave' }];
  const role = getShownRole(member);
  const leading = {
    admin: { action: 'removeAsLeader', disable: trainerOwnerOrAmin(member) },
    trainer: { action: 'makeLeader' },
    client: null,
  } as const;
  const change = leading[role];
  return [
    { action: 'message', disable: !permission.messageUser },
    ...(role === 'client' ? [{ action: 'openProfile', disable: !permission.manageUser } as const] : []),
    ...(isLeader && change ? [change] : []),
    ...(isLeader ? [{ action: 'remove' } as const] : []),
  ];
}
