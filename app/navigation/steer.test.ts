import { mergeMap, Subject } from 'rxjs';
import { ofAction } from '@/base/effects/epic';
import { createFlatAction } from '@/core/flatAction';
import type { AppEpic } from '@/root/types';
import { runEpics } from '@/testing/epics';
import { navigateBack, navigateTo } from './actions';
import { steer } from './steer';

const ask = createFlatAction('ASK');
const store = createFlatAction('STORE');

test.each([
  ['who waits is led on, step by step', [], ['SplashScreen', 'Tos']],
  ['who has gone on is left in peace', [navigateTo('Units')], ['SplashScreen', 'ForgotPassword', 'Units']],
])('%s', (_who, steps, routes) => {
  const answer$ = new Subject<void>();
  const epic: AppEpic = (action$, state) =>
    action$.pipe(
      ofAction(ask),
      mergeMap(() => steer(state, answer$.pipe(mergeMap(() => [store({}), navigateBack(), navigateTo('Tos')])))),
    );
  const { dispatch, getState, types } = runEpics([epic]);
  [navigateTo('ForgotPassword'), ask({}), ...steps].forEach(dispatch);
  answer$.next();
  expect(getState().nav.routes.map(({ routeName }) => routeName)).toEqual(routes);
  expect(types()).toContain('STORE');
});
