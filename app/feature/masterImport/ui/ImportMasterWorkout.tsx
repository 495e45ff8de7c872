import { useDispatch } from 'react-redux';
import { useIsBusy } from '@/base/busy/useIsBusy';
import { BUSY_MASTER_WORKOUTS } from '../model';
import type { ScreenProps } from '@/navigation/model';
import { useAppSelector } from '@/ui/store';
import { fetchMoreDataForMasterWorkout } from '../actions';
import { restructureImportMasterWorkout } from '../model';
import { ImportPage } from './ImportPage';

/** The business's master workouts. */
export default function ImportMasterWorkout({ params }: ScreenProps<'ImportMasterWorkout'>) {
  const dispatch = useDispatch();
  const { workoutsByType } = useAppSelector(({ videoWorkout }) => videoWorkout.importWorkout);
  const isFetchMore = useIsBusy(BUSY_MASTER_WORKOUTS);
  const { sharedWorkouts, personalWorkouts } = restructureImportMasterWorkout(workoutsByType);
  return (
    <ImportPage
      title={params.title}
      from="masterWorkout"
      shared={sharedWorkouts}
      personal={personalWorkouts}
      inProgress={isFetchMore}
      fetchMoreData={({ from, type }) => {
        if (from && (type === 'shared' || type === 'mine')) dispatch(fetchMoreDataForMasterWorkout(from, type));
      }}
    />
  );
}
