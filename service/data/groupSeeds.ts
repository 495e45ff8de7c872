import type { Data } from './';
import { CLIENT, createAccount, type Account } from './accounts';

export function addGroup(data: Data, name: string, icon: string, members: Account[], admin: Account) {
  const id = data.newID();
  const thread = data.messages.addThread({
    threadType: 'userGroupThread',
    subject: name,
    userGroupID: id,
    members: [admin, ...members].map((member) => member.id),
  });
  data.community.groups.add({
    id,
    businessID: 1,
    threadID: thread.threadID,
    name,
    icon: `qd-emoji-${icon}`,
    type: 'trainingGroup',
    permission: { post: 'anyone' },
    addons: { autoPostWorkout: { enabled: true }, autoPostGoal: { enabled: true } },
    roles: Object.fromEntries(thread.members.map((member) => [member, member === admin.id ? 'admin' : 'member'])),
  });
  return thread;
}

const FIRST_GUEST = 20_000;
/** Guests come from no business that somebody signs in to: only groups know them. */
const ELSEWHERE = 9;

/** Groups on both sides of what a group may have: two of the trainer's, and two that the trainer can ask to join. */
export function seedGroupSizes(data: Data, trainer: Account, owner: Account) {
  const people = data.clients(1);
  const guests = Array.from({ length: 998 }, (_, index) => {
    const firstName = people[index % people.length]?.profile.firstName ?? '';
    const lastName = people[(index * 7 + Math.floor(index / people.length)) % people.length]?.profile.lastName ?? '';
    const id = FIRST_GUEST + index;
    return createAccount(data.clock, CLIENT, id, [firstName, lastName], `guest${index}@example.com`, {
      businessID: ELSEWHERE,
    });
  });
  data.accounts.push(...guests);
  const colleague = data.trainers(1).find(({ id }) => id !== trainer.id && id !== owner.id) ?? owner;
  addGroup(data, 'Coaches at Lunch', 'tomato', [colleague, ...people.slice(-1)], trainer);
  addGroup(data, 'Ten Thousand Steps', 'athletic_shoe', guests.slice(0, 200), trainer);
  addGroup(data, 'Sunday Swimmers', 'sunny', guests.slice(0, 199), owner);
  addGroup(data, 'City Marathon', 'medal', guests, owner);
}
