import dayjs from 'dayjs';

/** Whether more than these whole seconds have passed. A missing time counts as now, an unreadable one as fresh. */
export const shouldRefresh = (time: dayjs.ConfigType, seconds: number) => dayjs().diff(time, 'second') > seconds;
