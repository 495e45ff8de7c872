import { Keyboard, StyleSheet } from 'react-native';
import { useDispatch, useStore } from 'react-redux';
import type { DailyExercise } from '@/api/workoutRecord';
import { clearSearchData } from '@/feature/exercises/chooserActions';
import { selectChosenExercises } from '@/feature/exercises/chooserSelectors';
import { ExerciseChooser } from '@/feature/exercises/ui/chooser/ExerciseChooser';
import { useKept } from '@/navigation/workflow/useKept';
import type { RootState } from '@/root/types';
import { DoubleTapGuard } from '@/ui/components/DoubleTapGuard';
import { AnimatedVisibility, slideUp } from '@/ui/components/motion/AnimatedVisibility';
import { insertExerciseAction, substituteExerciseAction } from '../../actions';

/** Finds exercises for the workout that is being tracked: more of them, or one in place of another. */
export function useExerciseSearch(id: number) {
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  const [isOpen, setOpen] = useKept('isSearching', false);
  /** The exercise that is to go. It is known until the search has slid away. */
  const [replaced, setReplaced] = useKept<DailyExercise | null>('replaced', null);
  const open = (exercise: DailyExercise | null) => {
    Keyboard.dismiss();
    // Its page may have closed with the last search, and left its choice.
    dispatch(clearSearchData());
    setReplaced(exercise);
    setOpen(true);
  };
  const close = () => {
    Keyboard.dismiss();
    setOpen(false);
    dispatch(clearSearchData());
  };
  const take = () => {
    const selectedExercises = selectChosenExercises(store.getState().workoutBuilder);
    const [selectedExercise] = selectedExercises;
    if (selectedExercise)
      dispatch(
        replaced
          ? substituteExerciseAction({ id, exercise: replaced, selectedExercise })
          : insertExerciseAction({ id, selectedExercises }),
      );
    close();
  };
  return {
    insert: () => open(null),
    substitute: open,
    panel: (
      <>
        <AnimatedVisibility visible={isOpen} styleBuilder={slideUp} style={StyleSheet.absoluteFill}>
          <ExerciseChooser
            singleChoice={replaced !== null}
            phrase={replaced?.def.name}
            substituteExId={replaced?.def.id}
            onDone={take}
            onBack={close}
          />
        </AnimatedVisibility>
        {/* A second tap on "Done" is not meant for the workout's "Save", which lies below it. */}
        <DoubleTapGuard key={`${isOpen}`} />
      </>
    ),
  };
}
