import { useDispatch } from 'react-redux';
import { useIsBusy } from '@/base/busy/useIsBusy';
import { useAppSelector } from '@/ui/store';
import { fetchMoreDataForMasterWorkout } from '../actions';
import { BUSY_MASTER_WORKOUTS, restructureImportMasterWorkout, type ImportTreeNode } from '../model';

/** The business's master workouts, as `ImportPage` shows them. */
export function useMasterWorkouts() {
  const dispatch = useDispatch();
  const { workoutsByType } = useAppSelector(({ videoWorkout }) => videoWorkout.importWorkout);
  const { sharedWorkouts, personalWorkouts } = restructureImportMasterWorkout(workoutsByType);
  return {
    from: 'masterWorkout',
    shared: sharedWorkouts,
    personal: personalWorkouts,
    inProgress: useIsBusy(BUSY_MASTER_WORKOUTS),
    fetchMoreData: ({ from, type }: ImportTreeNode) => {
      if (from && (type === 'shared' || type === 'mine')) dispatch(fetchMoreDataForMasterWorkout(from, type));
    },
  } as const;
}
