import { Subject, switchMap, throwError } from 'rxjs';
import type { Action } from '@/base/effects/epic';
import { ofAction } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { createFlatAction } from '@/core/flatAction';
import type { AppEpic } from '@/root/types';
import { runEpics } from '@/testing/epics';
import { isBusy } from './useIsBusy';
import { busyEpic, whileBusy } from './whileBusy';

const open = createFlatAction<{ id: number }>('OPEN_THING');

test('the end of one puts out no other’s indicator, however it ends', () => {
  const answers: Subject<Action>[] = [];
  const epic: AppEpic = (action$) =>
    action$.pipe(
      ofAction(open),
      switchMap(({ id }) => {
        const answer$ = new Subject<Action>();
        answers.push(answer$);
        return whileBusy(`thing ${id}`, id === 0 ? throwError(() => new Error('refused')) : answer$).pipe(orFail());
      }),
    );
  const { dispatch, getState } = runEpics([busyEpic, epic]);
  const busy = () => [0, 1, 2].filter((id) => isBusy(getState(), `thing ${id}`));
  dispatch(open({ id: 1 }));
  expect(busy()).toEqual([1]);
  dispatch(open({ id: 2 }));
  expect(busy()).toEqual([2]);
  // Asked for anew: the first request's end is not the second one's.
  dispatch(open({ id: 2 }));
  expect(busy()).toEqual([2]);
  answers.at(-1)?.complete();
  expect(busy()).toEqual([]);
  dispatch(open({ id: 0 }));
  expect(busy()).toEqual([]);
});
