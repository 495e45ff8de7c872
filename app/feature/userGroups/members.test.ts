import { checkParting, findMembers, getMemberActions, getSortUserByRole } from './members';
import { checkAdding, checkJoining, isValidName, type GroupMember } from './model';

const member = (id: number, firstName: string, more: Partial<GroupMember> = {}): GroupMember => ({
  id,
  firstName,
  lastName: 'Lee',
  type: 'client',
  role: 'member',
  ...more,
});
const ann = member(1, 'Ann');
const bob = member(2, 'Bob', { type: 'trainer', role: 'admin', trainerRole: 'trainer' });
const cleo = member(3, 'Cleo', { type: 'trainer' });
const dan = member(4, 'Dan', { role: 'admin' });
const owner = member(5, 'Eve', { type: 'trainer', role: 'admin', trainerRole: 'owner' });

test('leaders stand first, then trainers, then clients, each by first name', () => {
  expect(getSortUserByRole([cleo, ann, owner, dan, bob])).toEqual([bob, dan, owner, cleo, ann]);
});

test.each([
  ['Ann L', [ann]],
  [' Lee ', [ann, bob]],
  ['ann', []],
  ['  ', [ann, bob]],
])('a search for "%s" finds by full name', (text, found) => {
  expect(findMembers([ann, bob], text)).toEqual(found);
});

test.each([
  ['another leader stays', [bob, dan, ann], 'free'],
  ['no other leads the others', [bob, ann, cleo], 'lastLeader'],
  ['nobody else is there', [bob], 'lastMember'],
  ['another one leads alone', [dan, cleo], 'free'],
  ['the members are not known', [], 'free'],
])('when %s, giving up the group is: %s', (_, members, expected) => {
  expect(checkParting(members, bob.id)).toBe(expected);
});

const permission = { messageUser: true, manageUser: false };
const leader = { isSelf: false, isLeader: true, permission };
const plain = { isSelf: false, isLeader: false, permission };
/** Disabled ones in brackets. */
const menu = (...asked: Parameters<typeof getMemberActions>) =>
  getMemberActions(...asked).map(({ action, disable }) => (disable ? `(${action})` : action));

test.each([
  ['a client', ann, leader, ['message', '(openProfile)', 'remove']],
  ['a client, for a plain member', ann, plain, ['message', '(openProfile)']],
  ['a trainer', cleo, leader, ['message', 'makeLeader', 'remove']],
  ['a client who leads', dan, leader, ['message', 'removeAsLeader', 'remove']],
  ['the owner', owner, leader, ['message', '(removeAsLeader)', 'remove']],
  ['the owner, for a plain member', owner, plain, ['message']],
  ['oneself as a leader', bob, { isSelf: true, isLeader: true }, ['openOwnProfile', 'stepDown', 'leave']],
  ['oneself', cleo, { isSelf: true, isLeader: false }, ['openOwnProfile', 'leave']],
  ['somebody without any right', cleo, { ...plain, permission: {} }, ['(message)']],
])('the menu of %s', (_, who, viewer, expected) => {
  expect(menu(who, viewer)).toEqual(expected);
});

test('a group tells beforehand when it grows too large', () => {
  expect([199, 200, 201, 998, 999].map(checkJoining)).toEqual(['fits', 'becomesLarge', 'fits', 'fits', 'tooLarge']);
  const added = [
    [199, 1],
    [199, 2],
    [200, 1],
    [201, 1],
    [997, 1],
    [998, 1],
    [996, 3],
  ] as const;
  expect(added.map(([members, more]) => checkAdding(members, more))).toEqual([
    'fits',
    'becomesLarge',
    'becomesLarge',
    'fits',
    'fits',
    'tooLarge',
    'tooLarge',
  ]);
});

test('a name is neither blank nor longer than 100 letters', () => {
  expect(['', '  ', ' Runners ', 'a'.repeat(100), 'a'.repeat(101)].map(isValidName)).toEqual([
    false,
    false,
    true,
    true,
    false,
  ]);
});
