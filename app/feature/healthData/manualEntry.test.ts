import { of, throwError } from 'rxjs';
import { navigateTo } from '@/navigation/actions';
import { runEpics } from '@/testing/epics';
import { clientAccount } from '@/testing/state';
import { dayjs } from '@/ui/format/day';
import { addManualHealthData, getHealthDataByGraphTypeAndEndDate, healthDataSaved } from './actions';
import { healthDataEpic } from './epics';
import { toEntryData } from './manualEntry';

const utc = (time: string) => dayjs(time).utc().format('YYYY-MM-DD HH:mm:ss');
const night = { bed: dayjs('2026-03-01 23:00:42'), wakeUp: dayjs('2026-03-02 07:00') };

test.each([
  ['restingHeartRate', { restingHeartRate: '72.5' }, { restingHeartRate: 72.5 }],
  ['bloodPressure', { systolic: '120', diastolic: '' }, { systolic: 120, diastolic: 0 }],
  ['sleep', {}, { startTime: utc('2026-03-01 23:00:00'), endTime: utc('2026-03-02 07:00:00') }],
  ['step', {}, {}],
])('an entry of %s', (type, figures, data) => expect(toEntryData(type, figures, night)).toEqual(data));

function start() {
  const healthDataService = { add$: jest.fn(() => of({})), addSleep$: jest.fn(() => of({})) };
  const app = runEpics([healthDataEpic], {
    state: { user: clientAccount },
    services: { healthDataService } as never,
  });
  app.dispatch(navigateTo('AddHealthData', { type: 'sleep' }));
  const isOpen = () => app.getState().nav.routes.at(-1)?.routeName === 'AddHealthData';
  return { ...app, healthDataService, isOpen };
}
const entry = { date: '2026-03-02', source: 'manual' };

test('a saved entry closes its screen, and graphs load it', () => {
  const { dispatch, healthDataService, types, isOpen } = start();
  const data = { startTime: '2026-03-01 23:00:00', endTime: '2026-03-02 07:00:00' };
  dispatch(addManualHealthData({ ...entry, type: 'sleep', data }));
  expect(healthDataService.addSleep$.mock.calls).toEqual([[{ userID: 21, type: 'asleep', source: 'manual', ...data }]]);
  expect(isOpen()).toBe(false);
  expect(types()).toEqual(
    expect.arrayContaining([healthDataSaved.type, getHealthDataByGraphTypeAndEndDate.type, 'ADD_HEALTH_DATA_PROGRESS']),
  );
});

test('one that cannot be saved stays on the screen, which may try again', () => {
  const { dispatch, healthDataService, getState, isOpen } = start();
  healthDataService.add$.mockReturnValueOnce(throwError(() => new Error('timeout')));
  const save = addManualHealthData({ ...entry, type: 'restingHeartRate', data: { restingHeartRate: 58 } });
  dispatch(save);
  expect([isOpen(), getState().healthData.inProgress]).toEqual([true, false]);
  dispatch(save);
  expect(isOpen()).toBe(false);
});
