import { useDispatch } from 'react-redux';
import { ImportPage } from '@/feature/masterImport/ui/ImportPage';
import { useMasterWorkouts } from '@/feature/masterImport/ui/useMasterWorkouts';
import type { ScreenProps } from '@/navigation/model';
import { openCommentDialog } from '../../actions';

/** Chooses the workout that is posted into a group's thread. The words to it follow on the next page. */
export default function ImportWorkoutScreen({ params }: ScreenProps<'ImportWorkoutScreen'>) {
  const { title = 'Master Workouts', commentProps } = params;
  const dispatch = useDispatch();
  const workouts = useMasterWorkouts();
  return <ImportPage {...workouts} title={title} onNext={() => dispatch(openCommentDialog(commentProps))} />;
}
