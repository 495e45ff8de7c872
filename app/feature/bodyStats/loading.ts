import { defer, EMPTY, mergeMap, type Observable, type ObservableInput } from 'rxjs';
import { errorItemNotFound } from '@/base/alerts/actions';
import type { Action, StateReader } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { whileBusy } from '@/base/effects/whileBusy';
import { setNumberOfComments } from '@/feature/comments/actions';
import { showSummaryBodyStats } from '@/feature/summary/actions';
import { watchTop } from '@/navigation/watchTop';
import type { RootState } from '@/root/types';
import { bodyStats as texts } from '@/ui/texts/body';
import { bodyStat, showActivityIndicator } from './actions';
import type { BodyStatEntry, WeightGoal } from './model';

const PROGRESS = [showActivityIndicator(true), showActivityIndicator(false)] as const;

export const whileInProgress = (store: StateReader<RootState>, work$: Observable<Action>) =>
  whileBusy(store, PROGRESS, () => work$);

export const toStored = (entry: BodyStatEntry): Action[] => [
  bodyStat(entry),
  setNumberOfComments({ attachTo: entry.id, numberOfComments: entry.numberOfComments }),
];

/** Keeps an entry that the service gives. One that is gone is told, and its screen closes. */
export function load(
  store: StateReader<RootState>,
  ask: () => ObservableInput<BodyStatEntry | null>,
  instead: (error: unknown) => ObservableInput<Action> = () => EMPTY,
): Observable<Action> {
  const isShown = watchTop(store, 'BodyStats', 'BodyStatsInfo');
  return defer(ask).pipe(
    mergeMap((entry) => (entry ? toStored(entry) : [errorItemNotFound(texts.errorNotFound, isShown())])),
    orFail(instead),
  );
}

/** A weight that is the aim of a goal is celebrated. */
export const celebrate = (goal: WeightGoal | null): Action[] => (goal?.achieved ? [showSummaryBodyStats(goal)] : []);
