import { answersOf } from './answers';
import { listOf, number, record, text, withId } from './forms';
import type { RequestService } from './requestService';

interface Reminder {
  id: number;
  date: string;
}
const reminders = record<{ reminders: Reminder[] }>({
  reminders: listOf(record<Reminder>({ id: number, date: text })),
});

/** Days on which the client is to take photos. */
export function createReminderService(request: RequestService) {
  const { answer$ } = answersOf(request);
  return {
    add$: (userid: number, date: string, type: string) => answer$('/reminder/add', { userid, date, type }, withId),
    delete$: (userid: number, id: number) => answer$('/reminder/delete', { userid, id }),
    set$: (userid: number, id: number, date: string) => answer$('/reminder/set', { userid, id, date }),
    getByDate$: (userid: number, date: string) => answer$('/reminder/getByDate', { userid, date }, reminders),
  };
}
