import { useDispatch } from 'react-redux';
import { useKept } from '@/navigation/workflow/useKept';
import { openNewExercise } from '../../editorActions';
import type { ExerciseVideoFile } from '../../editorModel';
import { askExerciseName } from './askExerciseName';

/** `begin` asks for the name of a new exercise, and opens it. `typed` is what of it was there when the phone ended the app. */
export function useNewExercise() {
  const dispatch = useDispatch();
  const [typed, setTyped] = useKept('nameOfNew', '');
  const begin = (video?: ExerciseVideoFile, onEnd?: () => void) => {
    const end = () => {
      setTyped('');
      onEnd?.();
    };
    const open = (name: string) => {
      end();
      dispatch(openNewExercise(name, video));
    };
    askExerciseName(open, typed, { onCancel: end, onType: setTyped });
  };
  return { typed, begin };
}
