import type { Operations } from '../call';
import type { HealthRecord } from '../data/health';
import { choice, day, number, record, text } from '../fields';

const dateOf = ({ date }: HealthRecord) => date.slice(0, 10);
/** One record a day, with the steps of all. */
function addUp(records: readonly HealthRecord[]): HealthRecord[] {
  const days = new Map<string, HealthRecord>();
  for (const { data, ...record } of records) {
    const steps = (days.get(record.date)?.data.steps ?? 0) + (data.steps ?? 0);
    days.set(record.date, { ...record, data: { steps } });
  }
  return [...days.values()];
}

export const healthDataOperations: Operations = {
  /** The earliest day first; steps that came bit by bit are one record a day. */
  'healthData/getList': ({ data, body }) => {
    const [userID, type] = [number(body, 'userID'), text(body, 'type')];
    const [startDate, endDate] = [day(body, 'startDate'), day(body, 'endDate')];
    const own = data.health.records.rows.filter((row) => row.userID === userID && row.type === type);
    const shown = own
      .map((row) => ({ ...row, date: dateOf(row) }))
      .filter(({ date }) => date >= startDate && date <= endDate)
      .sort((first, second) => first.date.localeCompare(second.date));
    return {
      healthData: type === 'step' ? addUp(shown) : shown,
      isTracked: own.length > 0,
    };
  },
  /**
   * A day's value takes the place of all that its source told of the day before. With a time it is added to them; sent
   * again, it counts once.
   */
  'healthData/add': ({ data, body }) => {
    const { records } = data.health;
    const added = {
      userID: number(body, 'userID'),
      type: text(body, 'type'),
      date: day(body, 'date') && text(body, 'date'),
      source: text(body, 'source'),
      data: record(body, 'data') as Record<string, number>,
    };
    const old = records.rows.filter(
      (row) =>
        row.userID === added.userID &&
        row.type === added.type &&
        row.source === added.source &&
        (row.date === added.date || dateOf(row) === added.date),
    );
    for (const { id } of old) records.remove(id);
    return { code: 0, id: records.add({ ...added, id: old[0]?.id }).id };
  },
  'healthData/delete': ({ data, body }) => data.health.records.remove(number(body, 'id')),

  'healthData/getListSleep': ({ data, body }) => {
    const [startTime, endTime] = [text(body, 'startTime'), text(body, 'endTime')];
    const own = data.health.sleep.rows.filter(({ userID }) => userID === number(body, 'userID'));
    return {
      sleep: own.filter((period) => period.endTime > startTime && period.startTime < endTime),
      isTracked: own.length > 0,
    };
  },
  /** It takes the place of what its source told of the same time: sent again, it counts once. */
  'healthData/addSleep': ({ data, body }) => {
    const { sleep } = data.health;
    const added = {
      userID: number(body, 'userID'),
      startTime: text(body, 'startTime'),
      endTime: text(body, 'endTime'),
      type: choice('asleep', 'awake', 'inBed')(body, 'type'),
      source: text(body, 'source'),
    };
    const old = sleep.rows.filter(
      ({ userID, type, source, startTime, endTime }) =>
        userID === added.userID &&
        type === added.type &&
        source === added.source &&
        startTime < added.endTime &&
        endTime > added.startTime,
    );
    for (const { id } of old) sleep.remove(id);
    return { code: 0, id: sleep.add(added).id };
  },
  'healthData/deleteSleep': ({ data, body }) => data.health.sleep.remove(number(body, 'id')),
};
