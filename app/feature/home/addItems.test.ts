import { of } from 'rxjs';
import { showBusy } from '@/base/busy/actions';
import type { Action } from '@/base/effects/epic';
import { InfoBlock } from '@/ui/components/overlay/infoBlock';
import type { ApiResponse } from '@/api/requestService';
import { runEpics } from '@/testing/epics';
import { clientAccount, type StateParts } from '@/testing/state';
import { showInfo } from '@/base/alerts/actions';
import { addBodyStats } from '@/feature/bodyStats/actions';
import { bodyStatsEpic } from '@/feature/bodyStats/epics';
import { refreshCalendar } from '@/feature/calendar/actions';
import { addCardio, openCardio } from '@/feature/cardio/actions';
import { cardioEpics } from '@/feature/cardio/epics';
import { openPhoto, schedulePhoto } from '@/feature/photos/actions';
import { photosEpic } from '@/feature/photos/epics';

const TODAY = '2025-03-12';
const DAYS = [TODAY, '2025-03-13', '2025-03-14'];
beforeEach(() => void jest.useFakeTimers({ now: new Date(`${TODAY}T22:00:00`), doNotFake: ['setImmediate'] }));
const ME = clientAccount.userid;
const settle = () => new Promise(setImmediate);

const client: StateParts = { user: clientAccount };
const answer = <Data>(data: Data) => of({ data, status: 200 } as ApiResponse<Data>);
/** What was done between the two ends of an indicator. */
const whileBusy = (actions: Action[]) => {
  const marks = actions.flatMap((action, index) => (showBusy.match(action) ? [index] : []));
  return actions.slice(Number(marks[0]) + 1, marks.at(-1));
};

test('a walk for today opens at once; one for several days only appears in the calendar', async () => {
  const add = jest.fn((_user: number, _exercise: number, date: string) =>
    date === DAYS[1] ? Promise.reject(new Error()) : Promise.resolve({ id: 5 }),
  );
  const showAddedBlock = jest.spyOn(InfoBlock, 'showAddedBlock');
  const services = { cardioService: { add } };
  const { dispatch, actions } = runEpics([cardioEpics], { state: client, services });
  dispatch(addCardio([TODAY], 136));
  await settle();
  expect(actions.splice(0)).toEqual(expect.arrayContaining([openCardio(5, clientAccount.userid), refreshCalendar()]));
  // One day could not be added: the user must not be told that all were.
  dispatch(addCardio(DAYS, 136));
  await settle();
  expect(add.mock.calls.slice(1).map(([, , date]) => date)).toEqual(DAYS);
  const notAdded = showInfo('', 'Unable to add');
  expect(whileBusy(actions.splice(0))).toEqual([notAdded, refreshCalendar()]);
  expect(showAddedBlock).not.toHaveBeenCalled();
  dispatch(addCardio(DAYS.toSpliced(1, 1), 136));
  await settle();
  expect(whileBusy(actions.splice(0))).toEqual([refreshCalendar()]);
  expect(showAddedBlock).toHaveBeenCalledTimes(1);
});

test('days that have body stats get no second ones', async () => {
  const add = jest.fn((_user: number, _date: string) => answer({ bodyStatsID: 8, numberOfComments: 0 }));
  const stored = { id: 7, date: TODAY, status: 'tracked', numberOfComments: 0, bodyMeasures: {} } as const;
  const get = jest.fn((_user: number, date: string) => Promise.resolve(date === TODAY ? stored : null));
  const day = { date: TODAY, items: [{ id: 7, type: 'bodyStat', status: 'tracked', title: '' }] } as const;
  const { dispatch, getState } = runEpics([bodyStatsEpic], {
    state: { ...client, calendar: { data: [{ ...day, items: [...day.items] }] } },
    services: { bodyStatsService: { add, get, getByID$: () => answer(stored) } },
  });
  dispatch(addBodyStats(DAYS, ME));
  await settle();
  expect(add.mock.calls.map(([, date]) => date)).toEqual(DAYS.slice(1));
  dispatch(addBodyStats([TODAY], ME));
  await settle();
  dispatch(addBodyStats([DAYS[1] ?? ''], ME));
  await settle();
  expect(getState().nav.routes.slice(-2)).toMatchObject([
    { routeName: 'BodyStats', params: { id: 7 } },
    { routeName: 'BodyStats', params: { id: 8 } },
  ]);
});

test.each([
  ['a reminder', [{ id: 3, date: TODAY }], [], openPhoto(3, TODAY, 'reminderPhoto', ME)],
  ['photos', [], [{ date: TODAY, front: 0, side: 12 }], openPhoto(12, TODAY, 'photo', ME)],
  ['nothing', [], [], openPhoto(9, TODAY, 'reminderPhoto', ME)],
])('a photo day with %s opens', async (_name, reminders, photos, opened) => {
  const services = {
    ReminderService: { getByDate$: () => answer({ reminders }), add$: () => answer({ id: 9 }) },
    PhotoService: {
      getRange$: () => answer({ photos }),
      getStartEndList$: () => answer({ photos: [] }),
      getNextList$: () => answer({ photos: [] }),
    },
  };
  const { dispatch, actions } = runEpics([photosEpic], { state: client, services });
  dispatch(schedulePhoto([TODAY], ME));
  await settle();
  const done = whileBusy(actions);
  expect([done[0], done.at(-1)]).toEqual([opened, refreshCalendar()]);
});
