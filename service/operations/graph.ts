import type { Operations } from '../call';
import { LENGTHS, WEIGHTS, withDerived } from '../data/health';
import { day, number, text } from '../fields';
import { toUnit } from '../units';
import { assessmentRow } from './fms';

/** Graph types are the names of the measures in lower case, with these exceptions. */
const MEASURES: Record<string, string> = { bmi: 'bodyMassIndex' };

export const graphOperations: Operations = {
  'graph/getBodystats': ({ data, body, units }) => {
    const userID = number(body, 'userid');
    const type = text(body, 'type');
    const [startDate, endDate] = [day(body, 'startDate'), day(body, 'endDate')];
    const height = data.account(userID)?.profile.height ?? null;
    const isOf = (names: string[]) => names.some((name) => name.toLowerCase() === type);
    const unit =
      text(body, 'unit', null) ?? (isOf(WEIGHTS) ? units.unitWeight : isOf(LENGTHS) ? units.unitBodystats : '');
    const points = data.health.bodyStats.rows
      .filter((entry) => entry.userID === userID && entry.date >= startDate && entry.date <= endDate)
      // Apps draw them as they come.
      .sort((first, second) => first.date.localeCompare(second.date))
      .flatMap(({ id, date, bodyMeasures }) => {
        const measures = Object.entries(withDerived(bodyMeasures, height));
        const found = measures.find(([name]) => name === MEASURES[type] || name.toLowerCase() === type)?.[1];
        return found === undefined || found === null || found === ''
          ? []
          : [{ id, date, value: toUnit(Number(found), unit) }];
      });
    return { points, unit };
  },
  'graph/getFMS': (call) => {
    const { data, body } = call;
    const [startDate, endDate] = [day(body, 'startDate'), day(body, 'endDate')];
    return {
      fms: data.health.assessments.rows
        .filter(
          ({ userID, type, status, date }) =>
            userID === number(body, 'userid') &&
            type === text(body, 'type') &&
            status === 'tracked' &&
            date >= startDate &&
            date <= endDate,
        )
        .map((assessment) => assessmentRow(call, assessment)),
    };
  },
};
