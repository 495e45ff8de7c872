import type { GroupAddons, GroupMember, UserGroupRecord } from '@/feature/userGroups/model';
import { answersOf, type Result } from './answers';
import type { RequestService } from './requestService';

/** Groups of clients and trainers. Code 20 of a refusal: the name exists. */
export function createUserGroupService(request: RequestService) {
  const { answer$, data } = answersOf(request);
  return {
    userGroupAdd: (name: string, icon: string, type: string, post: string) =>
      data<{ id: number }>('userGroup/add', { name, icon, type, permission: { post } }),
    userGroupGetList$: (view?: string, start?: number, count?: number) =>
      answer$<{ userGroups?: UserGroupRecord[] }>('userGroup/getList', { view, start, count }),
    get$: (id: number) => answer$<UserGroupRecord>('userGroup/get', { id }),
    getUserList: (id: number) => data<{ users: GroupMember[]; total: number }>('userGroup/getUserList', { id }),
    getAddons$: (id: number) => answer$<Omit<GroupAddons, 'id'>>('userGroup/getAddons', { id }),
    deleteUser: (id: number, userID: number) => data<Result>('userGroup/deleteUser', { id, userID }),
    deleteGroup: (id: number) => data<Result>('userGroup/delete', { id }),
    setGroup: (id: number, name: string, icon: string) => data<Result>('userGroup/set', { id, name, icon }),
    setAddons$: (id: number, addons: object = {}, permission: object = {}) =>
      answer$<Result>('userGroup/setAddons', { addons, id, permission }),
    addUser: (id: number, email?: string | null, userID?: number | null) =>
      data<Result>('/userGroup/addUser', { id, email, userID }),
    setUserRole$: (id: number, userID: number, role: string) =>
      answer$<Result>('userGroup/setUserRole', { id, userID, role }),
  };
}
