import { of, Subject } from 'rxjs';
import { isBusy } from '@/base/busy/useIsBusy';
import { navigateTo } from '@/navigation/actions';
import { viewer } from '@/platform/fileViewer/index.scripted';
import { runEpics } from '@/testing/epics';
import { clientAccount } from '@/testing/state';
import { fetchMealPlanDataSuccess, openPdfDoc } from './actions';
import { mealPlanEpics } from './epics';
import { openingDocument, type MealPlan } from './model';

const settle = () => new Promise(setImmediate);
const path = '/documents/mealplan.21.pdf';

beforeEach(() => {
  viewer.opened = [];
  viewer.refused.clear();
});

function run(plan: MealPlan, download = () => of({ status: 200, path })) {
  const getPDFUrl$ = jest.fn(() => of({ mealPlanPDFUrl: 'built' }));
  const getUrl$ = jest.fn(() => of({ url: 'stored' }));
  const getMealPdfFile$ = jest.fn(download);
  const store = runEpics([mealPlanEpics], {
    state: { user: clientAccount },
    services: { mealPlanService: { getPDFUrl$ }, fileService: { getUrl$, getMealPdfFile$ } },
  });
  const load = () => store.dispatch(fetchMealPlanDataSuccess({ mealPlan: plan }, 21));
  const open = async () => {
    store.dispatch(openPdfDoc());
    await settle();
  };
  load();
  return { ...store, load, open, getPDFUrl$, getUrl$, getMealPdfFile$ };
}

test.each([
  ['EN', 'built', 'mealPlan.EN.view'],
  ['QDZ', 'stored', 'mealPlan.QDZ.view'],
])('a document of type %s is downloaded once for each load of the record', async (type, address, event) => {
  const { open, load, getMealPdfFile$, getPDFUrl$, getUrl$, actions, getState } = run({
    type,
    version: 3,
    mealPlanName: 'Steady Energy',
    attachment: { attachmentID: 8 },
  });
  await open();
  await open();
  expect(viewer.opened).toEqual([1, 2].map(() => ({ path, displayName: 'Steady Energy' })));
  expect(getMealPdfFile$.mock.calls).toEqual([[path, address]]);
  expect(getPDFUrl$.mock.calls.length + getUrl$.mock.calls.length).toBe(1);
  expect(actions.filter(({ type: name }) => name === 'QD_USAGE_THROW_EVENT')).toEqual(
    [1, 2].map(() => expect.objectContaining({ payload: expect.objectContaining({ eventAction: event }) })),
  );
  load();
  await open();
  expect(getMealPdfFile$).toHaveBeenCalledTimes(2);
  expect(isBusy(getState(), openingDocument(21))).toBe(false);
});

test('a record without a version never counts as downloaded', async () => {
  const { open, getMealPdfFile$ } = run({ type: 'QDZ' });
  await open();
  await open();
  expect(getMealPdfFile$).toHaveBeenCalledTimes(2);
});

test('no document opens over what was opened since', async () => {
  const download$ = new Subject<{ status: number; path: string }>();
  const { open, dispatch } = run({ type: 'QDZ', version: 3 }, () => download$);
  await open();
  dispatch(navigateTo('Units'));
  download$.next({ status: 200, path });
  await settle();
  expect(viewer.opened).toEqual([]);
});

test('taps during a download are ignored, and a failed one is tried again by the next tap', async () => {
  const downloads: Subject<{ status: number; path: string }>[] = [];
  const { open, getState, types } = run({ type: 'QDZ', version: 3 }, () => {
    const download = new Subject<{ status: number; path: string }>();
    downloads.push(download);
    return download;
  });
  await open();
  await open();
  expect(isBusy(getState(), openingDocument(21))).toBe(true);
  downloads[0]?.next({ status: 404, path });
  downloads[0]?.complete();
  expect(isBusy(getState(), openingDocument(21))).toBe(false);
  expect(types()).toContain('SHOW_INFO');
  await open();
  expect(downloads).toHaveLength(2);
  viewer.refused.add(path);
  downloads[1]?.next({ status: 200, path });
  downloads[1]?.complete();
  await settle();
  expect(types().filter((type) => type === 'SHOW_INFO')).toHaveLength(2);
  expect(getState().mealPlans.data[21]?.mealPlanPdfInfo).toBeUndefined();
});
