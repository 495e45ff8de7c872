import type { HealthRecord, SleepInterval } from '@/feature/healthData/model';
import { answersOf } from './answers';
import { flag, listOf, number, or, record, text } from './forms';
import type { RequestService } from './requestService';

/** Whose data they are, and from where. */
interface Origin {
  userID: number;
  type: string;
  source: string;
}

const health = record<{ healthData: HealthRecord[]; isTracked: boolean }>({
  healthData: listOf(record<HealthRecord>({ id: number, date: text, data: record<HealthRecord['data']>({}) })),
  isTracked: or(flag, false),
});
const sleep = record<{ sleep: SleepInterval[]; isTracked: boolean }>({
  sleep: listOf(record<SleepInterval>({ startTime: text, endTime: text, type: text })),
  isTracked: or(flag, false),
});

/** Steps, heart rate, blood pressure and sleep. Only the listed fields are sent, whatever else a record holds. */
export function createHealthDataService(request: RequestService) {
  const { answer$ } = answersOf(request);
  return {
    add$: ({ userID, type, date, source, data }: Omit<HealthRecord, 'id'> & Origin) =>
      answer$('healthData/add', { userID, type, date, source, data }),
    delete$: ({ id }: { id: number }) => answer$('healthData/delete', { id }),
    getList$: ({
      userID,
      type,
      startDate,
      endDate,
    }: {
      userID: number;
      type: string;
      startDate: string;
      endDate: string;
    }) => answer$('healthData/getList', { userID, type, startDate, endDate }, health),
    addSleep$: ({ userID, startTime, endTime, type, source }: SleepInterval & Origin) =>
      answer$('healthData/addSleep', { userID, startTime, endTime, type, source }),
    deleteSleep$: ({ id }: { id: number }) => answer$('healthData/deleteSleep', { id }),
    getListSleep$: ({ userID, startTime, endTime }: { userID: number; startTime: string; endTime: string }) =>
      answer$('healthData/getListSleep', { userID, startTime, endTime }, sleep),
  };
}
