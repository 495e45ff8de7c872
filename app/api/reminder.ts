import { answersOf } from './answers';
import type { RequestService } from './requestService';

/** Days on which the client is to take photos. */
export function createReminderService(request: RequestService) {
  const { answer$ } = answersOf(request);
  return {
    add$: (userid: number, date: string, type: string) =>
      answer$<{ id: number }>('/reminder/add', { userid, date, type }),
    delete$: (userid: number, id: number) => answer$('/reminder/delete', { userid, id }),
    set$: (userid: number, id: number, date: string) => answer$('/reminder/set', { userid, id, date }),
    getByDate$: (userid: number, date: string) =>
      answer$<{ reminders: { id: number; date: string }[] }>('/reminder/getByDate', { userid, date }),
  };
}
