/** Also a filter of the notes: those that are pinned, of either kind. */
export const noteType = { pinned: 'pinned', general: 'general', workout: 'workout' } as const;
export type NoteFilter = keyof typeof noteType;

/** What a trainer wrote down about a client. Clients never see it. */
export interface TrainerNote {
  id: number;
  content: string;
  /** UTC, "YYYY-MM-DD HH:mm:ss". */
  date?: string | null;
  type: Exclude<NoteFilter, 'pinned'>;
  /** The note is pinned. */
  injury: boolean;
  /** The daily workout that the note is about. */
  attachTo?: number | null;
  attachData?: { id?: number; type?: string; name?: string | null } | null;
  createdBy?: { firstName?: string | null; lastName?: string | null } | null;
}

/** So many are loaded at a time. */
export const PAGE = 10;

export interface NoteList {
  notes: TrainerNote[];
  /** The service has so many. */
  total: number;
}

export interface NotesState {
  /** By client: all notes, as far as they are loaded, the newest first. */
  byId: Record<number, NoteList>;
  /** By client: those that the search or the filter found. */
  searchListById: Record<number, NoteList>;
  /** One type at most. It holds for the notes of every client. */
  filter: NoteFilter[];
  /** What was searched for when `searchListById` was filled. */
  searchTerm: string;
  /** By daily workout: its own note, null when it has none. */
  workoutNote: Record<number, TrainerNote | null>;
}

/** As `usePages` knows a client's notes, which also change under this name. */
export const busyNotes = (clientID: number) => `notes ${clientID}`;
/** For `whileBusy`: the own note of a daily workout is loading. */
export const busyWorkoutNote = (workoutID: number) => `workout note ${workoutID}`;

/** The list that is on screen while nothing is searched for, or else what was found. */
export const getShownNotes = (
  { byId, searchListById, filter, searchTerm }: NotesState,
  clientID: number,
): NoteList | undefined => (filter[0] || searchTerm ? searchListById : byId)[clientID];
