import type { Action } from '@/base/effects/epic';
import * as actions from './actions';
import type { UserGroupRecord } from './model';
import { userGroupsReducer } from './reducer';

const group = (threadID: number, totalUnreadMessages: number, day: number | null, unread = totalUnreadMessages > 0) =>
  ({ threadID, totalUnreadMessages, unread, lastSentTime: day && `2026-03-0${day}T10:00:00` }) as UserGroupRecord;
const run = (...all: Action[]) => all.reduce(userGroupsReducer, userGroupsReducer(undefined, { type: '' }));
const threads = (...all: Action[]) => run(...all).data.map(({ threadID }) => threadID);

test('groups with the most unread messages lead, then those with the newest conversation', () => {
  const saved = actions.userGroupsSave({
    userGroups: [
      group(1, 0, null),
      group(2, 0, 9),
      group(3, 3, 4),
      group(4, 5, 2),
      group(5, 3, 6),
      group(6, 0, 1, true),
    ],
  });
  expect(threads(saved)).toEqual([4, 5, 3, 6, 2, 1]);
  expect(threads(saved, actions.groupUpdateUnread({ threadID: 4, totalUnreadMessages: 0 }))).toEqual([
    5, 3, 6, 2, 4, 1,
  ]);
  expect(threads(saved, actions.groupIncreaseUnread(group(2, 4, 9)))).toEqual([4, 2, 5, 3, 6, 1]);
  expect(threads(saved, actions.userGroupsSave({ userGroups: [] }))).toEqual([]);
});

test('what is saved of the add-ons is laid over what was known of this group, and those of another one stay', () => {
  const posts = { autoPostCardio: { enabled: true }, autoPostGoal: { enabled: true } };
  const known = actions.storeGroupAddons({ id: 7, addons: posts, permission: { post: 'anyone' } });
  const { groupAddons } = run(
    actions.storeGroupAddons({ id: 5, addons: posts }),
    known,
    actions.storeGroupAddons({ id: 7, addons: { autoPostCardio: { enabled: false } } }),
    actions.storeGroupAddons({ id: 7, permission: { post: 'trainer' } }),
  );
  expect(groupAddons).toEqual({
    5: { id: 5, addons: posts },
    7: { id: 7, addons: { ...posts, autoPostCardio: { enabled: false } }, permission: { post: 'trainer' } },
  });
});

test('members stay listed while those of another group load', () => {
  const saved = [7, 8].map((id) => actions.userListSave(id, { users: [], total: id }));
  expect(run(...saved).members).toMatchObject({ 7: { total: 7 }, 8: { total: 8 } });
});
