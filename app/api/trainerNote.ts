import { answersOf } from './answers';
import type { RequestService } from './requestService';

interface TrainerNote {
  id: number;
  content: string;
  injury: boolean;
}

/** What trainers write down about a client. */
export function createTrainerNoteService(request: RequestService) {
  const { answer$ } = answersOf(request);
  return {
    delete$: (id: number) => answer$('trainerNote/delete', { id }),
    get$: (userid: number, type: string, attachTo?: number | null) =>
      answer$<TrainerNote>('trainerNote/get', { userid, type, attachTo }),
    getList$: (userid: number, searchTerm?: string, filterType?: string, start = 0, count = 10) =>
      answer$<{ trainerNotes: TrainerNote[]; total: number }>('trainerNote/getList', {
        userid,
        searchTerm,
        start,
        count,
        filterType,
      }),
    add$: (userid: number, content: string, type: string, attachTo?: number | null, injury = false) =>
      answer$<{ id: number }>('trainerNote/add', { userid, content, type, attachTo, injury }),
    save$: (id: number, content: string, injury = false) => answer$('trainerNote/set', { id, content, injury }),
  };
}
