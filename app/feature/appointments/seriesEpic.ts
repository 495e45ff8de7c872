import { concat, defaultIfEmpty, map, merge, mergeMap, of, partition, throttleTime, type Observable } from 'rxjs';
import * as User from '@/base/account/selectors';
import { showInfo } from '@/base/alerts/actions';
import { sendChange } from '@/base/effects/change';
import { checkConnectionBefore } from '@/base/effects/checkConnection';
import { ofAction, type Action } from '@/base/effects/epic';
import { refreshCalendar } from '@/feature/calendar/actions';
import { navigateBack } from '@/navigation/actions';
import { watchTop } from '@/navigation/watchTop';
import type { AppEpic } from '@/root/types';
import { appt as texts } from '@/ui/texts/appointments';
import { addRepeatAppointment, toggleIndicatorAction, type Outcome } from './actions';
import { NOT_SAVED, OVERLAP, SECOND_TAP, tellScheduled } from './changeEpics';
import { toUtcTimes } from './times';

/** What could not be added, in one dialog. */
export function describeFailures(failures: readonly Outcome[]): { title: string; message: string } {
  const count = (code: number) => failures.filter((outcome) => outcome.code === code).length;
  const [ofTrainer, ofClient] = [count(OVERLAP.trainer), count(OVERLAP.client)];
  const others = failures.length - ofTrainer - ofClient;
  const s = (number: number) => (number > 1 ? 's' : '');
  return {
    title: `${texts.errorUnableToSave}${s(others)}`,
    message: [
      others > 0 ? `${others} appointment${others > 1 ? "s weren't" : " wasn't"} added` : '',
      ofTrainer > 0
        ? `\n${ofTrainer} appointment${s(ofTrainer)} time slot overlaps with another appointment for the trainer.`
        : '',
      ofClient > 0
        ? `\n${ofClient} appointment${s(ofClient)} date overlaps with another appointment for the client.`
        : '',
    ].join(' '),
  };
}

type Series = ReturnType<typeof addRepeatAppointment>['payload'];

/** One date after the other. The first that is added becomes the root of the series; a refused one is left out. */
export const seriesEpic: AppEpic = (action$, store, { appointmentsService }) => {
  const end = (failures: Outcome[]): Observable<Action> => {
    const { title, message } = describeFailures(failures);
    return of(
      toggleIndicatorAction(false),
      ...(failures.length > 0 ? [showInfo(title, message)] : []),
      ...(watchTop(store, 'Appointment')() ? [navigateBack()] : []),
      refreshCalendar(),
    );
  };
  const add = (series: Series): Observable<Action> => {
    const { data, dates, recurrenceRoot, successCount, failCount, totalAppointments, text } = series;
    const [times, ...rest] = dates;
    if (!times) return end(failCount);
    const next = (root: number | null, successes: Outcome[], failures: Outcome[]) =>
      addRepeatAppointment(data, rest, root, successes, failures, totalAppointments, text);
    const userID = User.openAccountId(store.getState());
    const ofSeries = { ...data, isRecurring: true };
    return sendChange(
      () => appointmentsService.addAppointment$({ ...ofSeries, ...toUtcTimes(times), userID, recurrenceRoot }),
      ({ id }) => [
        tellScheduled(id, ofSeries, times, text),
        next(recurrenceRoot ?? id, [{ ok: true }, ...successCount], failCount),
      ],
      (refusal) => [next(recurrenceRoot, successCount, [{ ok: false, code: refusal?.code }, ...failCount])],
      // Whoever signs out leaves the rest of it.
    ).pipe(defaultIfEmpty(toggleIndicatorAction(false)));
  };
  const isBegun = ({ successCount, failCount }: Series) => successCount.length + failCount.length > 0;
  const [begun$, new$] = partition(
    action$.pipe(
      ofAction(addRepeatAppointment),
      map(({ payload }) => payload),
    ),
    isBegun,
  );
  return merge(
    begun$.pipe(mergeMap(add)),
    new$.pipe(
      throttleTime(SECOND_TAP),
      checkConnectionBefore((series) => concat(of(toggleIndicatorAction(true)), add(series)), NOT_SAVED),
    ),
  );
};
