import { imageTable } from '@/ui/media/imageTable';
import { noteType } from '../model';

const notesImages = imageTable({
  pinnedWorkout: require('@/assets/images/notes/ic_pinnedWorkout.png'),
  workout: require('@/assets/images/notes/ic_unpinnedWorkout.png'),
  pinnedNote: require('@/assets/images/notes/ic_pinned.png'),
  generalNote: require('@/assets/images/notes/ic_notes.png'),
});

export function getNoteIcon(type: string, isPinned: boolean) {
  if (type === noteType.workout) return notesImages[isPinned ? 'pinnedWorkout' : 'workout'];
  return notesImages[isPinned ? 'pinnedNote' : 'generalNote'];
}
