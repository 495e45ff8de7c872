import type { ScreenProps } from '@/navigation/model';
import { ImportPage } from './ImportPage';
import { useMasterWorkouts } from './useMasterWorkouts';

/** The business's master workouts. */
export default function ImportMasterWorkout({ params }: ScreenProps<'ImportMasterWorkout'>) {
  return <ImportPage {...useMasterWorkouts()} title={params.title} />;
}
