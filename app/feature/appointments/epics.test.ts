import { of, throwError } from 'rxjs';
import { UserLeftError } from '@/api/httpClient';
import { infoEpic } from '@/base/alerts/epics';
import type { Action } from '@/base/effects/epic';
import { calendarUndo, refreshCalendar } from '@/feature/calendar/actions';
import { alerts } from '@/platform/alert/index.scripted';
import { calendarItem } from '@/testing/calendar';
import { runEpics } from '@/testing/epics';
import { refusal } from '@/testing/refusal';
import { trainerAccount, type StateParts } from '@/testing/state';
import { convertToUtc } from '@/ui/format/datetime';
import * as actions from './actions';
import { appointmentsEpic } from './epics';
import { toForm } from './form';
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
const actionInfo = { isVideoCall: false };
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
    addAppointment: jest.fn((_added: object) => Promise.resolve({ id: id++ })),
    updateAppointment$: jest.fn((_changed: object) => of({})),
    removeAppointment$: jest.fn(() => of({})),
    getAppointment$: jest.fn(() => of<Appointment>({ ...held, notes: 'New' })),
    getAppointmentTypeList$: jest.fn(() => of({ appointmentTypes: hasTypes ? types : [] })),
  };
  const app = runEpics([infoEpic, appointmentsEpic], {
    state: {
      user: trainerAccount,
      appointments: {
        appointmentsReducer: { data: isHeld ? { 5: held } : {} },
        appointmentTypeReducer: { appointmentType: hasTypes ? types : [] },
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
  return { ...app, service, settle, top };
}

beforeEach(() => {
  jest.useFakeTimers();
  alerts.length = 0;
});

test('an appointment is sent in UTC; one that overlaps is told in the words of the service', async () => {
  const { dispatch, service, settle } = start();
  dispatch(actions.addAppointments(data, at(2), 'Training'));
  await settle();
  expect(service.addAppointment.mock.calls).toEqual([
    [{ ...data, startDate: convertToUtc(at(2).startDate), endDate: convertToUtc(at(2).endDate), userID: 1 }],
  ]);
  service.addAppointment.mockRejectedValue(refusal({ code: 2100, message: 'Busy' }));
  dispatch(actions.addAppointments(data, at(2), 'Training'));
  await settle();
  expect(alerts).toMatchObject([{ title: 'Unable to save Appointment', message: 'Busy' }]);
});

describe('a series', () => {
  /** As its form sends it. */
  const series = { ...actions.addRepeatAppointment(data, [2, 3, 4, 5].map(at), 'Training'), meta: { form: 'a' } };
  const overlap = refusal({ code: 2103 });

  test('goes on after a refusal, and tells of all of them at its end', async () => {
    const { dispatch, service, settle, getState } = start();
    service.addAppointment.mockRejectedValueOnce(overlap);
    dispatch(series);
    await settle();
    const sent = service.addAppointment.mock.calls.map(([body]) => body as { recurrenceRoot: number | null });
    // The first that was added is the root.
    expect(sent.map(({ recurrenceRoot }) => recurrenceRoot)).toEqual([null, null, 100, 100]);
    expect(alerts).toMatchObject([
      {
        title: 'Unable to save Appointment',
        message: expect.stringMatching(/^\s*1 appointment date overlaps with another appointment for the client\.$/),
      },
    ]);
    expect(getState().saving).toEqual({ a: 'saved' });
  });

  test('of which nothing could be added leaves its form open', async () => {
    const { dispatch, service, settle, getState } = start();
    service.addAppointment.mockRejectedValue(overlap);
    dispatch(series);
    await settle();
    expect([alerts.length, getState().saving]).toEqual([1, {}]);
  });

  test('does not wait at each date for a service that is silent', async () => {
    const { dispatch, service, settle, getState } = start();
    let now = 0;
    jest.spyOn(performance, 'now').mockImplementation(() => now);
    service.addAppointment.mockResolvedValueOnce({ id: 100 }).mockImplementationOnce(() => {
      now += 30_000;
      return Promise.reject(new Error('No answer'));
    });
    dispatch(series);
    await settle();
    expect(service.addAppointment).toHaveBeenCalledTimes(2);
    expect(alerts).toMatchObject([{ message: expect.stringMatching(/^3 appointments weren't added\s*$/) }]);
    expect(getState().saving).toEqual({ a: 'saved' });
  });

  test('ends when its user leaves', async () => {
    const { dispatch, service, settle } = start();
    service.addAppointment.mockRejectedValue(new UserLeftError('The user has left', {} as never));
    dispatch(series);
    await settle();
    expect([service.addAppointment.mock.calls.length, alerts]).toEqual([1, []]);
  });
});

describe('what the office has changed since the appointment was loaded', () => {
  const now = { ...held, startDate: convertToUtc(`${DAY} 16:15:00`), endDate: convertToUtc(`${DAY} 17:00:00`) };
  const saved = { id: 5, appointmentTypeID: 61, notes: 'Shoes', attendents: [{ userID: 22 }], actionInfo };
  const changed = (startDate: string, endDate: string, more: object = {}) => ({
    ...saved,
    startDate: convertToUtc(startDate),
    endDate: convertToUtc(endDate),
    ...more,
  });
  const form = toForm(held);
  test.each<[string, Action, object]>([
    [
      'stays when somebody changes the notes',
      actions.updateAppointment(5, form, { ...form, notes: 'Towel' }),
      changed(`${DAY} 16:15:00`, `${DAY} 17:00:00`, { notes: 'Towel' }),
    ],
    [
      'stays when it moves to another day',
      actions.moveAppointmentsItem({ type: 'appointment', id: 5, userID: 1, date: DAY, newDate: '2026-03-05' }),
      changed('2026-03-05 16:15:00', '2026-03-05 17:00:00'),
    ],
  ])('%s', async (_what, action, sent) => {
    const { dispatch, service, settle, getState } = start();
    service.getAppointment$.mockReturnValue(of({ ...now, attendents: [{ id: 22, userID: 22 }] }));
    dispatch(action);
    await settle();
    expect(service.updateAppointment$.mock.calls).toEqual([[sent]]);
    expect(getState().appointments.appointmentsReducer.data[5]?.startDate).toBe(`${DAY} 16:15:00`);
  });
});

test('one that cannot be loaded is not moved, and its row goes back', async () => {
  const { dispatch, service, settle, types } = start();
  service.getAppointment$.mockReturnValue(throwError(() => new Error('timeout')));
  dispatch(actions.moveAppointmentsItem({ type: 'appointment', id: 5, userID: 1, date: DAY, newDate: '2026-03-05' }));
  await settle();
  expect([service.updateAppointment$.mock.calls, alerts[0]?.title]).toEqual([[], 'Unable to move']);
  expect(types()).toEqual(expect.arrayContaining([calendarUndo.type, refreshCalendar.type]));
});

test('one that is deleted closes its screen, and stays there when that is refused', async () => {
  const { dispatch, service, settle, top } = start();
  service.removeAppointment$.mockReturnValueOnce(throwError(() => refusal({ code: 1 })));
  dispatch(actions.removeAppointment(5));
  await settle();
  expect([top()?.routeName, alerts[0]?.title]).toEqual(['Appointment', 'Unable to save Appointment']);
  dispatch(actions.removeAppointment(5));
  await settle();
  expect([top()?.routeName, alerts]).toEqual(['TrainerMain', [alerts[0]]]);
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

  test('one that is not held is loaded, one that is gone leaves the calendar; none opens without a type', async () => {
    const found = start({ isHeld: false });
    found.dispatch(actions.fetechAppointment(5));
    await found.settle();
    expect(found.getState().appointments.appointmentsReducer.data[5]?.notes).toBe('New');
    found.service.getAppointment$.mockReturnValue(throwError(() => refusal({ code: 404 })));
    found.dispatch(actions.fetechAppointment(5));
    await found.settle();
    expect(found.getState().appointments.appointmentsReducer).toEqual({ data: { 5: null } });
    expect(found.types()).toContain(refreshCalendar.type);
    const none = start({ hasTypes: false, user: { nav: { index: 0, routes: [] } } });
    none.dispatch(actions.openAppointment(null, DAY));
    await none.settle();
    expect([none.top(), alerts[0]?.title]).toEqual([undefined, 'No appointment types']);
  });
});
