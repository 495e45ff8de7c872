import { StyleSheet, View } from 'react-native';
import { useIsBusy } from '@/base/busy/useIsBusy';
import { BUSY_MASTER_WORKOUTS } from '@/feature/masterImport/model';
import { useDispatch } from 'react-redux';
import { fetchMoreDataForMasterWorkout, resetSelectedWorkout, selectWorkout } from '@/feature/masterImport/actions';
import { restructureImportMasterWorkout } from '@/feature/masterImport/model';
import { ImportScreen } from '@/feature/masterImport/ui/ImportScreen';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { BackButton, PrimaryText } from '@/navigation/bar/items';
import type { ScreenProps } from '@/navigation/model';
import { useAppSelector } from '@/ui/store';
import { colors } from '@/ui/theme/colors';
import { openCommentDialog } from '../../actions';

/** Chooses the workout that is posted into a group's thread. The words to it follow on the next page. */
export default function ImportWorkoutScreen({ params }: ScreenProps<'ImportWorkoutScreen'>) {
  const { title = 'Master Workouts', commentProps } = params;
  const dispatch = useDispatch();
  const isFetchMore = useIsBusy(BUSY_MASTER_WORKOUTS);
  const { workoutsByType, selectedWorkoutList } = useAppSelector(({ videoWorkout }) => videoWorkout.importWorkout);
  const { sharedWorkouts, personalWorkouts } = restructureImportMasterWorkout(workoutsByType);
  return (
    <View style={styles.page}>
      <Header
        {...buildHeaderProps({
          headerTitle: title,
          headerTitleReplaceable: false,
          headerLeft: <BackButton onPress={() => dispatch(resetSelectedWorkout())} />,
          headerRight: (
            <PrimaryText
              text="Next"
              disabled={selectedWorkoutList.length === 0}
              onPress={() => dispatch(openCommentDialog(commentProps))}
            />
          ),
        })}
      />
      <ImportScreen
        from="masterWorkout"
        shared={sharedWorkouts}
        personal={personalWorkouts}
        selectedWorkoutList={selectedWorkoutList}
        multipleSelect={false}
        selectWorkout={(workout) => dispatch(selectWorkout(workout, false))}
        fetchMoreData={({ from, type }) => {
          if (from && (type === 'shared' || type === 'mine')) dispatch(fetchMoreDataForMasterWorkout(from, type));
        }}
        inProgress={isFetchMore}
        isFetchMore={isFetchMore}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white } });
