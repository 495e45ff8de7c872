import type { Call, Operations } from '../call';
import { TRAINER } from '../data/accounts';
import type { UserGroup } from '../data/groups';
import { number, page, record, Refusal, text } from '../fields';
import { entryOf, findAccount } from './user';

const TRAINER_ROLES: [number, string][] = [
  [30, 'owner'],
  [20, 'admin'],
  [10, 'manager'],
  [5, 'sharedTrainer'],
  [0, 'trainer'],
];

function groupRow({ data, user }: Call, { roles, addons, businessID: _business, ...group }: UserGroup) {
  const thread = data.messages.thread(group.threadID);
  const totalUnreadMessages = thread?.members.includes(user.id) ? data.messages.unreadIn(thread, user.id) : 0;
  const program = data.training.programs.find(addons.masterProgram?.program?.id ?? 0);
  return {
    ...group,
    masterProgram: program ? { id: program.id, name: program.name } : {},
    numberOfUsers: Object.keys(roles).length,
    lastSentTime: data.messages.messagesOf(group.threadID).at(-1)?.sentTime ?? null,
    unread: totalUnreadMessages > 0,
    totalUnreadMessages,
    isCurrentUserInGroup: roles[user.id] !== undefined,
    role: roles[user.id] ?? null,
  };
}

const findGroup = ({ data, body }: Call) => data.community.groups.get(number(body, 'id'));

function setMembers({ data }: Call, group: UserGroup) {
  const thread = data.messages.thread(group.threadID);
  if (thread) thread.members = Object.keys(group.roles).map(Number);
}

function refuseName({ data, user }: Call, name: string, ownID = 0) {
  const twin = data.community.groups.rows.find(
    (group) => group.businessID === user.businessID && group.name.toLowerCase() === name.trim().toLowerCase(),
  );
  if (twin && twin.id !== ownID) throw new Refusal(409, 'A group of this name exists already', 20);
}

export const userGroupOperations: Operations = {
  'userGroup/getList': (call) => {
    const { data, user } = call;
    // One screen sends the same fields in a record of their own.
    const body = record(call.body, 'req', call.body);
    const view = text(body, 'view', 'all');
    const found = data.community.groups.rows.filter(
      ({ businessID, roles }) =>
        roles[user.id] !== undefined ||
        (view === 'all' && businessID === user.businessID && user.accounttype === TRAINER),
    );
    return { userGroups: page(found, body).map((group) => groupRow(call, group)), total: found.length };
  },
  'userGroup/get': (call) => groupRow(call, findGroup(call)),
  'userGroup/add': (call) => {
    const { data, body, user } = call;
    const name = text(body, 'name').trim();
    refuseName(call, name);
    const id = data.newID();
    const { threadID } = data.messages.addThread({
      threadType: 'userGroupThread',
      subject: name,
      userGroupID: id,
      members: [user.id],
    });
    data.community.groups.add({
      id,
      businessID: user.businessID,
      threadID,
      name,
      icon: text(body, 'icon'),
      type: text(body, 'type'),
      permission: { post: text(record(body, 'permission', {}), 'post', 'anyone') },
      addons: {},
      roles: { [user.id]: 'admin' },
    });
    return { id };
  },
  'userGroup/set': (call) => {
    const group = findGroup(call);
    const name = text(call.body, 'name', group.name);
    refuseName(call, name, group.id);
    Object.assign(group, { name, icon: text(call.body, 'icon', group.icon) });
    return { code: 0 };
  },
  'userGroup/delete': (call) => {
    const { id, threadID } = findGroup(call);
    call.data.community.groups.remove(id);
    call.data.messages.removeThread(threadID);
    return { code: 0 };
  },

  'userGroup/getUserList': (call) => {
    const members = Object.entries(findGroup(call).roles).map(([id, role]) => {
      const account = findAccount(call.data, Number(id));
      const level = account.settings.level ?? 0;
      const trainerRole = TRAINER_ROLES.find(([lowest]) => level >= lowest)?.[1];
      return { ...entryOf(account), role, ...(account.accounttype === TRAINER && { trainerRole }) };
    });
    return { users: members, total: members.length };
  },
  'userGroup/addUser': (call) => {
    const group = findGroup(call);
    const email = text(call.body, 'email', null);
    const account =
      call.data.account(number(call.body, 'userID', 0)) ?? (email ? call.data.accountOf(email) : undefined);
    if (!account) return { code: 1, message: 'Nobody is known by this name' };
    const isNew = group.roles[account.id] === undefined;
    group.roles[account.id] ??= 'member';
    setMembers(call, group);
    if (isNew && account.id !== call.user.id)
      call.data.notifications.add(account.id, {
        message: `You were added to ${group.name}`,
        data: { type: 'msg.addUser', userGroupID: group.id },
      });
    return { code: 0 };
  },
  'userGroup/deleteUser': (call) => {
    const group = findGroup(call);
    delete group.roles[number(call.body, 'userID')];
    setMembers(call, group);
    return { code: 0 };
  },
  'userGroup/setUserRole': (call) => {
    findGroup(call).roles[number(call.body, 'userID')] = text(call.body, 'role') === 'admin' ? 'admin' : 'member';
    return { code: 0 };
  },

  'userGroup/getAddons': (call) => {
    const { addons, permission } = findGroup(call);
    return { addons, permission };
  },
  'userGroup/setAddons': (call) => {
    const group = findGroup(call);
    Object.assign(group.addons, record(call.body, 'addons', {}));
    Object.assign(group.permission, record(call.body, 'permission', {}));
    return { code: 0 };
  },
};
