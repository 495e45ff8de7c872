import type { Operations } from '../call';
import { choice, day, number, record, text } from '../fields';

export const healthDataOperations: Operations = {
  'healthData/getList': ({ data, body }) => {
    const [userID, type] = [number(body, 'userID'), text(body, 'type')];
    const [startDate, endDate] = [day(body, 'startDate'), day(body, 'endDate')];
    const own = data.health.records.rows.filter((row) => row.userID === userID && row.type === type);
    return {
      healthData: own.filter(({ date }) => date.slice(0, 10) >= startDate && date.slice(0, 10) <= endDate),
      isTracked: own.length > 0,
    };
  },
  /**
   * One value a day and source: a new one takes the place of the old. With a time of day it stands beside the others of
   * its day, and the app adds them up.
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
    const old = records.rows.find(
      ({ userID, type, date, source }) =>
        userID === added.userID && type === added.type && date === added.date && source === added.source,
    );
    if (old) records.remove(old.id);
    return { code: 0, id: records.add({ ...added, id: old?.id }).id };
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
  'healthData/addSleep': ({ data, body }) => {
    const { id } = data.health.sleep.add({
      userID: number(body, 'userID'),
      startTime: text(body, 'startTime'),
      endTime: text(body, 'endTime'),
      type: choice('asleep', 'awake', 'inBed')(body, 'type'),
      source: text(body, 'source'),
    });
    return { code: 0, id };
  },
  'healthData/deleteSleep': ({ data, body }) => data.health.sleep.remove(number(body, 'id')),
};
