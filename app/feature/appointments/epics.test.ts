import { EMPTY, of, throwError } from 'rxjs';
import { infoEpic } from '@/base/alerts/epics';
import { refreshCalendar } from '@/feature/calendar/actions';
import { alerts } from '@/platform/alert/index.scripted';
import { setConnection } from '@/platform/connectivity/index.scripted';
import { calendarItem } from '@/testing/calendar';
import { runEpics } from '@/testing/epics';
import { refusal } from '@/testing/refusal';
import { trainerAccount, type StateParts } from '@/testing/state';
import { convertToUtc } from '@/ui/format/datetime';
import * as actions from './actions';
import { appointmentsEpic } from './epics';
import type { Appointment, AppointmentSaveData, Times } from './model';

const DAY = '2026-03-02';
const held: Appointment = {
  id: 5,
  startDate: `${DAY} 14:15:00`,
  endDate: `${DAY} 15:00:00`,
  userID: 1,
  appointmentType: { appointmentTypeID: 61, name: 'Training' },
  attendents: [{ id: 21, userID: 21 }],
  notes: 'Shoes',
};
const data: AppointmentSaveData = { appointmentTypeID: 61, notes: null, attendents: [{ userID: 21 }], actionInfo: {} };
const at = (day: number): Times => ({ startDate: `2026-03-0${day} 09:00:00`, endDate: `2026-03-0${day} 10:00:00` });
const types = [{ appointmentTypeID: 61, name: 'Training' }];

interface Options {
  hasTypes?: boolean;
  isHeld?: boolean;
  user?: StateParts;
}
function start({ hasTypes = true, isHeld = true, user }: Options = {}) {
  let id = 100;
  const service = {
    addAppointment$: jest.fn((_added: object) => of({ id: id++ })),
    updateAppointment$: jest.fn((_changed: object) => of({})),
    removeAppointment$: jest.fn(() => of({})),
    getAppointment$: jest.fn(() => of({ ...held, notes: 'New' })),
    getAppointmentTypeList$: jest.fn(() => of({ appointmentTypes: hasTypes ? types : [] })),
  };
  const app = runEpics([infoEpic, appointmentsEpic], {
    state: {
      user: trainerAccount,
      appointments: {
        appointmentsReducer: { data: isHeld ? { 5: held } : {}, isLoading: false },
        appointmentTypeReducer: { appointmentType: hasTypes ? types : [], isLoadingAppointmentType: false },
      },
      nav: {
        index: 1,
        routes: [
          { key: 'TrainerMain', routeName: 'TrainerMain' },
          { key: 'Appointment', routeName: 'Appointment' },
        ],
      },
      ...user,
    },
    services: { appointmentsService: service as never },
  });
  const settle = () => jest.advanceTimersByTimeAsync(0);
  const top = () => app.getState().nav.routes.at(-1);
  const isLoading = () => app.getState().appointments.appointmentsReducer.isLoading;
  return { ...app, service, settle, top, isLoading };
}

beforeEach(() => {
  jest.useFakeTimers();
  alerts.length = 0;
});
afterEach(() => setConnection({ type: 'wifi' }));

test('two quick taps add one appointment, which closes the editor; also when it is refused', async () => {
  const { dispatch, service, settle, top, isLoading } = start();
  dispatch(actions.addAppointments(data, [at(2)], 'Training'));
  dispatch(actions.addAppointments(data, [at(2)], 'Training'));
  await settle();
  expect(service.addAppointment$.mock.calls).toEqual([
    [{ ...data, startDate: convertToUtc(at(2).startDate), endDate: convertToUtc(at(2).endDate), userID: 1 }],
  ]);
  expect([top()?.routeName, isLoading()]).toEqual(['TrainerMain', false]);

  await jest.advanceTimersByTimeAsync(1200);
  service.addAppointment$.mockReturnValue(throwError(() => refusal({ code: 2100, message: 'Busy' })));
  dispatch(actions.addAppointments(data, [at(2)], 'Training'));
  await settle();
  expect(alerts).toMatchObject([{ title: 'Unable to save Appointment', message: 'Busy' }]);
  expect(isLoading()).toBe(false);
});

test('a series goes on after a refusal, and tells of all of them at its end', async () => {
  const { dispatch, service, settle, top } = start();
  service.addAppointment$.mockReturnValueOnce(throwError(() => refusal({ code: 2103 })));
  const dates = [2, 3, 4, 5].map(at);
  dispatch(actions.addRepeatAppointment(data, dates, null, [], [], dates.length, 'Training'));
  await settle();
  const sent = service.addAppointment$.mock.calls.map(([body]) => body as { recurrenceRoot: number | null });
  // The first that was added is the root.
  expect(sent.map(({ recurrenceRoot }) => recurrenceRoot)).toEqual([null, null, 100, 100]);
  expect(alerts).toMatchObject([
    {
      title: 'Unable to save Appointment',
      message: expect.stringMatching(/^\s*1 appointment date overlaps with another appointment for the client\.$/),
    },
  ]);
  expect(top()?.routeName).toBe('TrainerMain');
});

test('a series is not begun without a connection, and ends when its user leaves', async () => {
  const { dispatch, service, settle, top, isLoading } = start();
  const begin = () => dispatch(actions.addRepeatAppointment(data, [at(2), at(3)], null, [], [], 2, 'Training'));
  setConnection({ type: 'none' });
  begin();
  await settle();
  expect(alerts).toMatchObject([{ title: '', message: 'Unable to save. Please check your internet connection' }]);
  expect([service.addAppointment$.mock.calls.length, top()?.routeName]).toEqual([0, 'Appointment']);
  setConnection({ type: 'wifi' });
  await jest.advanceTimersByTimeAsync(1200);
  service.addAppointment$.mockReturnValue(EMPTY);
  begin();
  await settle();
  expect([service.addAppointment$.mock.calls.length, isLoading()]).toEqual([1, false]);
});

test('a move keeps the time of day and the length, and brings what the service has', async () => {
  const { dispatch, service, settle, getState, actions: seen } = start();
  const move = { type: 'appointment', id: 5, date: DAY, newDate: '2026-03-05' };
  dispatch(actions.moveAppointmentsItem(move));
  await settle();
  expect(service.updateAppointment$).toHaveBeenCalledWith({
    id: 5,
    appointmentTypeID: 61,
    notes: 'Shoes',
    attendents: held.attendents,
    startDate: convertToUtc('2026-03-05 14:15:00'),
    endDate: convertToUtc('2026-03-05 15:00:00'),
  });
  expect(getState().appointments.appointmentsReducer.data[5]?.notes).toBe('New');

  // Nothing is known of this one: its row goes back.
  seen.length = 0;
  dispatch(actions.moveAppointmentsItem({ ...move, id: 6 }));
  await settle();
  expect(service.updateAppointment$).toHaveBeenCalledTimes(1);
  expect(seen.some(refreshCalendar.match)).toBe(true);
});

describe('opening', () => {
  const row = (trainerID: number) => [{ date: DAY, items: [calendarItem('appointment', { detail: { trainerID } })] }];
  const manager = { userSettings: { 1: { level: 30 } } };
  test.each<[string, number, StateParts, boolean]>([
    ['an own one', 1, {}, true],
    ["another trainer's", 2, {}, false],
    ["another trainer's, as a manager", 2, manager, true],
  ])('from the calendar: %s', async (_what, trainerID, user, opens) => {
    const calendar = { data: row(trainerID) };
    const { dispatch, settle, top } = start({ user: { calendar, nav: { index: 0, routes: [] }, ...user } });
    dispatch(actions.openCalendarAppointment(5, DAY));
    await settle();
    expect(top()?.params?.id).toBe(opens ? 5 : undefined);
    expect(alerts.map(({ title }) => title)).toEqual(opens ? [] : ['Unable to view appointment']);
  });

  test('one that is not held is loaded; none opens without a type', async () => {
    const nav = { index: 0, routes: [] };
    const found = start({ isHeld: false, user: { nav } });
    found.dispatch(actions.openAppointment(5, DAY));
    await found.settle();
    expect(found.getState().appointments.appointmentsReducer.data[5]?.notes).toBe('New');
    const none = start({ hasTypes: false, user: { nav } });
    none.dispatch(actions.openAppointment(null, DAY));
    await none.settle();
    expect([none.top(), alerts[0]?.title]).toEqual([undefined, 'No appointment types']);
  });
});
