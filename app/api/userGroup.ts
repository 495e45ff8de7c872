import type { GroupAddons, GroupMember, UserGroupRecord } from '@/feature/userGroups/model';
import { answersOf } from './answers';
import { flag, listOf, number, or, record, text, withId } from './forms';
import type { RequestService } from './requestService';

export const group = record<UserGroupRecord>({
  id: number,
  threadID: number,
  name: text,
  icon: or<string>(text, ''),
  type: or<string>(text, ''),
  numberOfUsers: or(number, 0),
  unread: or(flag, false),
  totalUnreadMessages: or(number, 0),
  isCurrentUserInGroup: or(flag, false),
});
const groups = record<{ userGroups: UserGroupRecord[] }>({ userGroups: listOf(group) });
const members = record<{ users: GroupMember[]; total: number }>({
  users: listOf(
    record<GroupMember>({
      id: number,
      firstName: or<string>(text, ''),
      lastName: or<string>(text, ''),
      type: text,
      role: or<GroupMember['role']>(text, 'member'),
    }),
  ),
  total: or(number, 0),
});

/** Groups of clients and trainers. Code 20 of a refusal: the name exists. */
export function createUserGroupService(request: RequestService) {
  const { answer$, data } = answersOf(request);
  return {
    userGroupAdd: (name: string, icon: string, type: string, post: string) =>
      data('userGroup/add', { name, icon, type, permission: { post } }, withId),
    userGroupGetList$: (view: 'all' | 'mine') => answer$('userGroup/getList', { view }, groups),
    get$: (id: number) => answer$('userGroup/get', { id }, group),
    getUserList: (id: number) => data('userGroup/getUserList', { id }, members),
    getAddons$: (id: number) => answer$('userGroup/getAddons', { id }, record<Omit<GroupAddons, 'id'>>({})),
    deleteUser: (id: number, userID: number) => data('userGroup/deleteUser', { id, userID }),
    deleteGroup: (id: number) => data('userGroup/delete', { id }),
    setGroup: (id: number, name: string, icon: string) => data('userGroup/set', { id, name, icon }),
    setAddons$: (id: number, addons: object = {}, permission: object = {}) =>
      answer$('userGroup/setAddons', { addons, id, permission }),
    addUser: (id: number, userID: number) => data('/userGroup/addUser', { id, email: null, userID }),
    setUserRole$: (id: number, userID: number, role: string) => answer$('userGroup/setUserRole', { id, userID, role }),
  };
}
