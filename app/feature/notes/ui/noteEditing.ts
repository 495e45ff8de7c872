import { createContext } from 'react';
import type { TrainerNote } from '../model';

/** What is in the editor. */
export interface NoteDraft {
  /** Null for a new note. */
  noteID: number | null;
  content: string;
  /** The daily workout that the note is about. */
  attachTo: number | null;
  injury: boolean;
}

interface NoteEditing {
  clientID: number;
  /** The daily workout whose notes are open; null when all notes of the client are. */
  workoutID: number | null;
  edit: (draft: NoteDraft) => void;
}
/** How a row reaches the screen that it is on. */
export const NoteEditingContext = createContext<NoteEditing>({
  clientID: 0,
  workoutID: null,
  edit: () => undefined,
});

/** A note of another workout keeps its place whatever is done to it here. */
export const toDraft = (
  { id, content, attachTo = null, injury }: TrainerNote,
  workoutID: number | null,
): NoteDraft => ({
  noteID: id,
  content,
  attachTo: attachTo === workoutID ? attachTo : null,
  injury,
});
