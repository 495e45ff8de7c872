import type { Action } from '@/base/effects/epic';
import * as actions from './actions';
import { nav } from './reducer';
import { watchTop } from './watchTop';

const { navigateTo, navigateBack, replaceTo, setParams } = actions;
const open = (id: number) => navigateTo('Cardio', { id, title: '' });

test.each<[string, Action[], boolean]>([
  ['nothing happened', [], true],
  ['it has new params', [setParams('Cardio', { title: 'Run' })], true],
  ['what was opened above it is closed', [navigateTo('Tos'), navigateBack()], true],
  ['it was tapped twice', [open(5)], true],
  ['another screen lies above it', [navigateTo('Tos')], false],
  ['it is closed', [navigateBack()], false],
  ['another item was opened in its place', [navigateBack(), open(6)], false],
  ['the same item was opened again', [navigateBack(), open(5)], false],
  ['it shows another item', [open(6)], false],
  ['it gave way', [replaceTo('Cardio', { id: 6, title: '' })], false],
])('when %s a late answer finds its screen: %#', (_how, steps, isThere) => {
  let state = [navigateTo('Main'), open(5)].reduce(nav, nav(undefined, { type: 'start' }));
  const isOnTop = watchTop({ getState: () => ({ nav: state }) });
  state = steps.reduce(nav, state);
  expect(isOnTop()).toBe(isThere);
});
