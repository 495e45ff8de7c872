import type { BodyMeasures, BodyStatEntry, WeightGoal } from '@/feature/bodyStats/model';
import { answersOf, RESPONSE_CODES } from './answers';
import { anyRecord, number, or, orNull, record, text, type Form } from './forms';
import { RequestError } from './httpClient';
import type { RequestService } from './requestService';

const entry = record<BodyStatEntry>({
  id: number,
  date: text,
  status: text,
  numberOfComments: or(number, 0),
  bodyMeasures: or(record<BodyMeasures>({}), {}),
});
/** Null when there is none. */
const entryOrNone: Form<BodyStatEntry | null> = (value) =>
  (anyRecord(value) as { code?: number }).code === RESPONSE_CODES.notFound ? null : entry(value);
const added = record<{ bodyStatsID: number; numberOfComments: number }>({
  bodyStatsID: number,
  numberOfComments: or(number, 0),
});
const weightGoal = record<WeightGoal>({
  // A goal tells when that was.
  achieved: Boolean,
  weightGoal: number,
  startWeight: number,
  currentWeight: number,
});
const outcome = record<{ goal: WeightGoal | null }>({
  goal: or(orNull(weightGoal), null),
});
/** The change is made by then, even if nothing is said about it. */
const changed: typeof outcome = (value) => outcome(value ?? {});

/** Body measures, by day and by id. */
export function createBodyStatsService(request: RequestService) {
  const { answer$, data } = answersOf(request);
  return {
    add: (userid: number, date: string, status = 'scheduled') =>
      answer$('bodystats/add', { userid, date, status }, added),
    /** A day without an entry is an answer here, not a failure: null. */
    get: (userid: number, date: string) =>
      data(
        'bodystats/get',
        { userid, date, ...request.units() },
        // The answer need not repeat the day.
        (value: unknown) => entryOrNone({ ...(anyRecord(value) as object), date }),
        [RESPONSE_CODES.notFound],
      ).catch((error: unknown) => {
        if (error instanceof RequestError && error.response?.status === 404) return null;
        throw error;
      }),
    getByID$: (userid: number, id: number) =>
      answer$('bodystats/get', { userid, id, ...request.units() }, entryOrNone, [RESPONSE_CODES.notFound]),
    set: (values: object) => data('bodystats/set', { ...values, ...request.units() }, changed),
    /** Without a date it is the id alone that counts: two entries may stand on one day. */
    delete: (userid: number, date: string | undefined, id: number) =>
      data('bodystats/delete', { userid, date, id }, changed),
  };
}
