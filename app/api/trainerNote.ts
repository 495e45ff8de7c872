import type { NoteFilter, TrainerNote } from '@/feature/notes/model';
import { answersOf } from './answers';
import { flag, listOf, number, or, record, text, type Form } from './forms';
import type { RequestService } from './requestService';

const note = record<TrainerNote>({
  id: number,
  content: or<string>(text, ''),
  type: text,
  injury: or(flag, false),
});
const notes = record<{ trainerNotes: TrainerNote[]; total: number }>({
  trainerNotes: listOf(note),
  total: or(number, 0),
});
/** A workout without a note is answered by nothing at all, in one form or another. */
const noteOrNone: Form<TrainerNote | null> = (value) =>
  typeof value === 'object' && value !== null && 'id' in value ? note(value) : null;

/** What trainers write down about a client. */
export function createTrainerNoteService(request: RequestService) {
  const { data$ } = answersOf(request);
  return {
    delete$: (id: number) => data$('trainerNote/delete', { id }),
    get$: (userid: number, type: string, attachTo: number) =>
      data$('trainerNote/get', { userid, type, attachTo }, noteOrNone),
    getList$: (userid: number, searchTerm?: string, filterType?: NoteFilter, start = 0, count = 10) =>
      data$('trainerNote/getList', { userid, searchTerm, start, count, filterType }, notes),
    add$: (userid: number, content: string, type: string, attachTo?: number | null, injury = false) =>
      data$('trainerNote/add', { userid, content, type, attachTo, injury }),
    save$: (id: number, content: string, injury = false) => data$('trainerNote/set', { id, content, injury }),
  };
}
