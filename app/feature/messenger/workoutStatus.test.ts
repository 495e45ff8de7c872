import { of } from 'rxjs';
import { runEpics } from '@/testing/epics';
import { fetchMoreWODWorkoutStatus, handleWodWorkoutStatus } from './actions';
import { workoutStatusEpic } from './epics/workoutStatus';
import { countBubbles, getDoingText, getDoneText, isWorkoutStatusKnown, workoutMembers } from './workoutStatus';

test.each([
  [0, 0, 'Be the first one to do this', 'Be the first one to do this'],
  [1, 4, 'is doing it now!', 'did it.'],
  [2, 0, 'are doing it now!', ''],
  [0, 1, '', 'did it.'],
])('with %i doing and %i done a client reads "%s" and "%s"', (started, finished, doing, done) => {
  expect([getDoingText(started, finished, false), getDoneText(started, finished, false)]).toEqual([doing, done]);
});

test('one face stands for a group, over a video three', () => {
  expect([countBubbles(4, false), countBubbles(5, true), countBubbles(2, true)]).toEqual([
    { shown: 1, more: 3 },
    { shown: 3, more: 2 },
    { shown: 2, more: 0 },
  ]);
});

test('members come three at first, then five more at a time until all are there', () => {
  const all = Array.from({ length: 7 }, (_, i) => ({ userID: i + 1, firstName: 'A', lastName: 'B' }));
  const getWorkoutStatus$ = jest.fn((_id: number, _type: string, start = 0, count = 0) =>
    of({ total: all.length, users: all.slice(start, start + count) }),
  );
  const { dispatch, getState } = runEpics([workoutStatusEpic], {
    services: { messengerService: { getWorkoutStatus$ } },
  });
  expect(isWorkoutStatusKnown(getState(), 9)).toBe(false);
  dispatch(handleWodWorkoutStatus(9));
  expect(isWorkoutStatusKnown(getState(), 9)).toBe(true);
  expect(workoutMembers(getState(), 9, 'started').users).toHaveLength(3);
  dispatch(fetchMoreWODWorkoutStatus(9, 'finished'));
  dispatch(fetchMoreWODWorkoutStatus(9, 'finished'));
  expect(workoutMembers(getState(), 9, 'finished').users).toEqual(all);
  expect(getWorkoutStatus$).toHaveBeenCalledTimes(3);
});
