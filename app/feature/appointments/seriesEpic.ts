import { mergeMap } from 'rxjs';
import { UserLeftError } from '@/api/httpClient';
import * as User from '@/base/account/selectors';
import { showInfo } from '@/base/alerts/actions';
import { ofAction, type Action } from '@/base/effects/epic';
import { getErrorResponseData, type Refusal } from '@/base/effects/request';
import { saveAtService } from '@/base/saving/saveAtService';
import { RequestTimeout } from '@/core/config';
import { refreshCalendar } from '@/feature/calendar/actions';
import type { AppEpic } from '@/root/types';
import { appt as texts } from '@/ui/texts/appointments';
import { addRepeatAppointment } from './actions';
import { NOT_SAVED, OVERLAP, tellScheduled } from './changeEpics';
import type { Times } from './model';
import { toUtcTimes } from './times';

/** What could not be added, in one dialog. */
function tellRefusals(refusals: readonly Refusal[]): Action {
  const count = (code: number) => refusals.filter((refusal) => refusal?.code === code).length;
  const [ofTrainer, ofClient] = [count(OVERLAP.trainer), count(OVERLAP.client)];
  const others = refusals.length - ofTrainer - ofClient;
  const s = (number: number) => (number > 1 ? 's' : '');
  const message = [
    others > 0 ? `${others} appointment${others > 1 ? "s weren't" : " wasn't"} added` : '',
    ofTrainer > 0
      ? `\n${ofTrainer} appointment${s(ofTrainer)} time slot overlaps with another appointment for the trainer.`
      : '',
    ofClient > 0
      ? `\n${ofClient} appointment${s(ofClient)} date overlaps with another appointment for the client.`
      : '',
  ];
  return showInfo(`${texts.errorUnableToSave}${s(others)}`, message.join(' '));
}

interface Added {
  id: number;
  times: Times;
}

/**
 * Adds one date after the other. The first that is added becomes the root of the series; a refused one is left out, and
 * its refusal collected. When the service is silent, the rest is left out, too: nobody can leave the form meanwhile, and
 * each date would take as long. Fails when there is none that could be added.
 */
async function addInTurn(
  dates: readonly Times[],
  add: (times: Times, recurrenceRoot: number | null) => Promise<{ id: number }>,
  refusals: Refusal[],
): Promise<Added[]> {
  const added: Added[] = [];
  for (const times of dates) {
    const sentAt = performance.now();
    try {
      const { id } = await add(times, added[0]?.id ?? null);
      added.push({ id, times });
    } catch (error) {
      if (error instanceof UserLeftError) throw error;
      refusals.push(getErrorResponseData(error));
      if (performance.now() - sentAt < RequestTimeout) continue;
      while (added.length + refusals.length < dates.length) refusals.push(null);
      break;
    }
  }
  if (added.length === 0) throw new Error('No appointment of the series could be added');
  return added;
}

export const seriesEpic: AppEpic = (action$, store, { appointmentsService }) =>
  action$.pipe(
    ofAction(addRepeatAppointment),
    mergeMap((action) => {
      const { data, dates, text } = action.payload;
      const userID = User.openAccountId(store.getState());
      const add = (times: Times, recurrenceRoot: number | null) =>
        appointmentsService.addAppointment({ ...data, ...toUtcTimes(times), userID, recurrenceRoot });
      const refusals: Refusal[] = [];
      return saveAtService(
        action,
        () => addInTurn(dates, add, refusals),
        (added) => [
          ...added.map(({ id, times }) => tellScheduled(id, data, times, text)),
          ...(refusals.length > 0 ? [tellRefusals(refusals)] : []),
          refreshCalendar(),
        ],
        () => [tellRefusals(refusals), refreshCalendar()],
        NOT_SAVED,
      );
    }),
  );
