import { of, throwError } from 'rxjs';
import { clientAccount, trainerAccount } from '@/testing/state';
import { runEpics } from '@/testing/epics';
import { refusal } from '@/testing/refusal';
import { itemNotFoundEpic } from '@/base/alerts/epics';
import { addComment } from '@/feature/comments/actions';
import { commentEpic } from '@/feature/comments/epic';
import { summaryEpics } from '@/feature/summary/epics';
import { summaryEvents } from '@/feature/summary/summaryScreen';
import type { SummaryModel } from '@/feature/summary/model';
import { navigateBack, navigateTo } from '@/navigation/actions';
import { changeStatus, deleteCardio, moveCardio, openCardio, postSave, saveInputData, updateCardio } from './actions';
import { cardioEpics } from './epics';
import type { CardioEntry } from './model';

const row: CardioEntry = {
  id: 5,
  userID: 21,
  exerciseID: 135,
  name: 'Rowing',
  date: '2026-03-01',
  status: 'scheduled',
};
const results = { time: '480', distance: '2000', level: null, speed: null, calories: null, status: 'tracked' } as const;

function start(entry = row, user = clientAccount) {
  const cardioService = {
    get: jest.fn(() => Promise.resolve(entry)),
    set: jest.fn((_userID: number, _changed: object) => Promise.resolve({ id: 5 })),
    add: jest.fn(() => Promise.resolve({ id: 6 })),
    delete: jest.fn(() => Promise.resolve({})),
  };
  const userService = { getClientSummary$: jest.fn(() => of({ data: { cardioTotal: 3 } })) };
  const app = runEpics([cardioEpics, summaryEpics, commentEpic, itemNotFoundEpic], {
    state: { user, cardio: { cardioById: { 5: entry } } },
    services: { cardioService, userService } as never,
  });
  const shown: SummaryModel[] = [];
  summaryEvents.on('showSummary', (model) => shown.push(model));
  return { ...app, cardioService, userService, shown, settle: () => new Promise((done) => setTimeout(done)) };
}
afterEach(() => summaryEvents.removeAll());
beforeEach(() => void jest.spyOn(console, 'warn').mockImplementation());

test('a first completion is saved in the user’s unit with what was said before, and celebrated with fresh totals', async () => {
  const { dispatch, cardioService, shown, getState, settle } = start();
  dispatch(addComment({ attachTo: 5, commentType: 'cardio', attachToUser: 21, status: 'scheduled', comments: 'Easy' }));
  dispatch(saveInputData(5, results));
  await settle();
  expect(cardioService.set).toHaveBeenCalledWith(21, {
    status: 'tracked',
    time: '480',
    distance: 2,
    comments: [{ comment: 'Easy' }],
    id: 5,
  });
  expect(shown).toMatchObject([{ summaryType: 'completedWorkout', mode: 'cardio', total: 3, id: 5 }]);
  expect(getState().comments.comments[5]).toBeUndefined();
});

test('a changed result without a new best is saved without a word, and shown under its new id', async () => {
  const { dispatch, cardioService, shown, getState, settle } = start({ ...row, status: 'tracked' });
  const idShown = () => getState().nav.routes.at(-1)?.params?.id;
  cardioService.set.mockResolvedValue({ id: 6 });
  dispatch(navigateTo('Cardio', { id: 5, title: '' }));
  dispatch(saveInputData(5, results));
  await settle();
  expect([shown, idShown()]).toEqual([[], 6]);
});

test('a correction sends only what was changed: the client may have corrected the rest', async () => {
  const { dispatch, cardioService, settle } = start({ ...row, status: 'tracked', time: 480, distance: 2 });
  dispatch(saveInputData(5, { ...results, calories: '90' }));
  await settle();
  expect(cardioService.set).toHaveBeenCalledWith(21, { status: 'tracked', calories: '90', comments: [], id: 5 });
});

test('results of a session that was deleted meanwhile are saved as a new one', async () => {
  const { dispatch, cardioService, getState, settle } = start();
  cardioService.set.mockRejectedValueOnce(refusal({ code: 404 })).mockResolvedValue({ id: 6 });
  dispatch(navigateTo('Cardio', { id: 5, title: '' }));
  dispatch(saveInputData(5, results));
  await settle();
  expect(cardioService.add).toHaveBeenCalledWith(21, row.exerciseID, row.date, undefined);
  expect(cardioService.set).toHaveBeenLastCalledWith(21, expect.objectContaining({ id: 6, status: 'tracked' }));
  expect(getState().nav.routes.at(-1)?.params?.id).toBe(6);
});

test('a session that loads late leaves alone the one that is open by then', async () => {
  const { dispatch, cardioService, getState, settle } = start();
  cardioService.get.mockImplementationOnce(async () => {
    await new Promise((done) => setTimeout(done, 5));
    return null as never;
  });
  dispatch(openCardio(5));
  dispatch(navigateBack());
  dispatch(openCardio(6));
  await new Promise((done) => setTimeout(done, 20));
  await settle();
  expect(getState().nav.routes.at(-1)).toMatchObject({ routeName: 'Cardio', params: { id: 6 } });
});

test('when the totals do not come the save still ends as a success', async () => {
  const { dispatch, userService, shown, types, settle } = start();
  userService.getClientSummary$.mockReturnValue(throwError(() => new Error('offline')));
  dispatch(saveInputData(5, results));
  await settle();
  expect([shown.length, types().includes(postSave.type)]).toEqual([0, true]);
});

test('a failed save keeps the form and says so', async () => {
  const { dispatch, cardioService, types, settle } = start();
  cardioService.set.mockRejectedValue(new Error('offline'));
  dispatch(changeStatus(5, { ...results, status: 'scheduled' }));
  await settle();
  expect([types().includes('SHOW_INFO'), types().includes(postSave.type)]).toEqual([true, false]);
});

test('an entry that is gone is told, and a failed load can be tried again', async () => {
  const { dispatch, cardioService, types, getState, settle } = start();
  cardioService.get.mockResolvedValueOnce(null as never);
  dispatch(updateCardio(5));
  await settle();
  expect(types()).toContain('ERROR_ITEM_NOT_FOUND');
  cardioService.get.mockRejectedValueOnce(new Error('offline'));
  dispatch(updateCardio(5));
  await settle();
  expect(getState().cardio.errors).toEqual({ 5: 'CONNECTION_ERROR' });
});

test('a session that ends late leaves the next one loading, and hides it behind no error', async () => {
  const { dispatch, cardioService, getState, settle } = start();
  let fail = () => {};
  cardioService.get.mockReturnValueOnce(new Promise((_, reject) => (fail = () => reject(new Error('offline')))));
  cardioService.get.mockReturnValueOnce(new Promise(() => {}));
  dispatch(updateCardio(5));
  dispatch(updateCardio(6));
  fail();
  await settle();
  expect(Object.keys(getState().busy)).toEqual(['cardio 6']);
  expect(getState().cardio.errors).toEqual({ 5: 'CONNECTION_ERROR' });
});

test('a session that is deleted from the form of its results closes that and its own screen', async () => {
  const { dispatch, getState, settle } = start();
  const before = getState().nav.routes.length;
  dispatch(navigateTo('Cardio', { id: 5 }));
  dispatch(navigateTo('CardioInputsData', { id: 5 }));
  dispatch(deleteCardio(5, 21));
  await settle();
  expect(getState().nav.routes).toHaveLength(before);
});

test.each([
  ['its page, which shows it as still to do, stays', navigateTo('Cardio', { id: 5 }), 0],
  ['the calendar, which shows it as done, is deleted', navigateTo('Main'), 1],
] as const)('a session that was done since it was loaded, and is deleted from %s', async (_where, open, deletions) => {
  const { dispatch, cardioService, settle } = start();
  cardioService.get.mockResolvedValue({ ...row, status: 'tracked' });
  dispatch(open);
  dispatch(deleteCardio(5, 21));
  await settle();
  expect(cardioService.delete).toHaveBeenCalledTimes(deletions);
});

test.each([
  ['stays when nobody can tell whether it was done', new Error('offline'), 0],
  ['leaves the calendar, too, when it is gone', refusal({ code: 404 }), 1],
])('a planned session that is deleted from its page %s', async (_what, error, deletions) => {
  const { dispatch, cardioService, types, settle } = start();
  cardioService.get.mockRejectedValue(error);
  dispatch(navigateTo('Cardio', { id: 5 }));
  dispatch(deleteCardio(5, 21));
  await settle();
  expect(cardioService.delete).toHaveBeenCalledTimes(deletions);
  expect(types().includes('SHOW_INFO')).toBe(deletions === 0);
});

test('a moved entry is read again, and a deleted one is forgotten, whoever’s it is', async () => {
  const { dispatch, cardioService, getState, settle } = start(row, trainerAccount);
  const date = '2026-03-02';
  cardioService.get.mockResolvedValue({ ...row, date });
  dispatch(moveCardio({ id: 5, userID: 30, newDate: date }));
  await settle();
  expect(getState().cardio.cardioById[5]?.date).toBe(date);
  dispatch(openCardio(5, 30));
  jest.useFakeTimers();
  dispatch(deleteCardio(5, 30));
  await jest.advanceTimersByTimeAsync(900);
  expect(cardioService.delete).toHaveBeenCalledWith(30, 5);
  // Its screen is still closing.
  expect(getState().cardio.cardioById[5]).toBeDefined();
  await jest.advanceTimersByTimeAsync(200);
  expect(getState().cardio.cardioById[5]).toBeUndefined();
  jest.useRealTimers();
});
