import { OPEN_MODE } from '@/feature/profile/model';
import type { ScreenProps } from '@/navigation/model';
import { NotesPage } from './NotesPage';

/** The notes about a client, or about one daily workout. */
export default function TrainerNotes({ params }: ScreenProps<'TrainerNotes'>) {
  const { id, attachTo = null, mode = OPEN_MODE.POP_UP } = params;
  return <NotesPage id={id} workoutID={attachTo} mode={mode} />;
}
