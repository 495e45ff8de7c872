import { of, throwError } from 'rxjs';
import { infoEpic } from '@/base/alerts/epics';
import { fetchHealthDataTiles } from '@/feature/dashboard/actions';
import { alerts } from '@/platform/alert/index.scripted';
import { runEpics } from '@/testing/epics';
import { clientAccount } from '@/testing/state';
import { dayjs } from '@/ui/format/day';
import { addManualHealthData, getHealthDataByGraphTypeAndEndDate, healthDataSaved, type ManualEntry } from './actions';
import { healthDataEpic } from './epics';
import { isNight, toEntryData } from './manualEntry';

const utc = (time: string) => dayjs(time).utc().format('YYYY-MM-DD HH:mm:ss');
const night = { bed: dayjs('2026-03-01 23:00:42'), wakeUp: dayjs('2026-03-02 07:00') };

test.each([
  ['restingHeartRate', { restingHeartRate: '72.5' }, { restingHeartRate: 72.5 }],
  ['bloodPressure', { systolic: '120', diastolic: '' }, { systolic: 120, diastolic: 0 }],
  ['sleep', {}, { startTime: utc('2026-03-01 23:00:00'), endTime: utc('2026-03-02 07:00:00') }],
  ['step', {}, {}],
])('an entry of %s', (type, figures, data) => expect(toEntryData(type, figures, night)).toEqual(data));

test('a night may be empty, but never ends before it began', () => {
  const { bed, wakeUp } = night;
  expect([night, { bed, wakeUp: bed }, { bed: wakeUp, wakeUp: bed }].map(isNight)).toEqual([true, true, false]);
});

test('a saved entry shows in graphs and tiles; one that cannot be saved is told', async () => {
  const healthDataService = { add$: jest.fn(() => of({})), addSleep$: jest.fn(() => of({})) };
  const { dispatch, types } = runEpics([infoEpic, healthDataEpic], {
    state: { user: clientAccount },
    services: { healthDataService } as never,
  });
  const save = async (type: string, data: ManualEntry['data']) => {
    dispatch(addManualHealthData({ userID: clientAccount.userid, type, date: '2026-03-02', source: 'manual', data }));
    await new Promise(setImmediate);
  };
  const data = { startTime: '2026-03-01 23:00:00', endTime: '2026-03-02 07:00:00' };
  const following: string[] = [
    healthDataSaved.type,
    getHealthDataByGraphTypeAndEndDate.type,
    fetchHealthDataTiles.type,
  ];
  healthDataService.add$.mockReturnValueOnce(throwError(() => new Error('timeout')));
  await save('restingHeartRate', { restingHeartRate: 58 });
  expect([alerts.pop()?.message, types().filter((type) => following.includes(type))]).toEqual(['Unable to save', []]);
  await save('sleep', data);
  expect(healthDataService.addSleep$.mock.calls).toEqual([[{ userID: 21, type: 'asleep', source: 'manual', ...data }]]);
  expect(types()).toEqual(expect.arrayContaining(following));
});
