import type { DailyExercise } from '@/api/workoutRecord';
import { prepareRemainingTime } from '@/ui/format/seconds';
import { getIndexByProgress, getProgress, getTimeByProgress, getTimerStatus, modifyExercise } from './player';

const row = (intervalTime: number, recordType: DailyExercise['def']['recordType'] = 'strength'): DailyExercise => ({
  def: { id: 1, name: 'Plank', recordType, intervalTime },
});

test('a place in the workout and the seconds since its start say the same', () => {
  const rows = modifyExercise([row(30), row(30)]);
  expect([0, 29, 30, 60, 99].map((progress) => getIndexByProgress(rows, progress))).toEqual([0, 0, 1, 2, 2]);
  expect([getTimeByProgress(rows, 45, 1), getProgress(rows, 1, 15)]).toEqual([15, 45]);
  expect([getTimerStatus(rows, 59), getTimerStatus(rows, 60)]).toEqual(['prepare', 'completed']);
});

test('only the rests after the last exercise are skipped', () => {
  const rows = modifyExercise([row(30), row(10, 'rest'), row(30), row(10, 'rest'), row(5, 'rest')]);
  expect(rows.map(({ skipRest = false }) => skipRest)).toEqual([false, false, false, true, true, false]);
  expect(rows.at(-1)?.def.name).toBe('End of workout');
});

test('the time that is left shows hours only when there are some', () => {
  expect([59, 3725].map(prepareRemainingTime)).toEqual(['00:59', '1:02:05']);
});
