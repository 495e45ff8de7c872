import { useDispatch } from 'react-redux';
import { clearSearchData } from '@/feature/exercises/chooserActions';
import { ExerciseChooser } from '@/feature/exercises/ui/chooser/ExerciseChooser';
import { navigateBack } from '@/navigation/actions';
import { useWorkflowRoute } from '@/navigation/workflow/useWorkflowRoute';
import { insertSearchData } from '../actions';

/** Inserts exercises into the workout that is being built. */
export default function BuilderSearchScreen() {
  const dispatch = useDispatch();
  useWorkflowRoute();
  return (
    <ExerciseChooser
      onDone={() => dispatch(insertSearchData())}
      onBack={() => {
        dispatch(navigateBack());
        dispatch(clearSearchData());
      }}
    />
  );
}
