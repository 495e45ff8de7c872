import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { BackButton, PrimaryText } from '@/navigation/bar/items';
import { useAppSelector } from '@/ui/store';
import { colors } from '@/ui/theme/colors';
import { resetSelectedWorkout, saveSelectedWorkout, selectWorkout } from '../actions';
import { importProgress } from '../model';
import { ImportScreen, type ImportScreenProps } from './ImportScreen';

interface Props extends Pick<
  ImportScreenProps,
  'from' | 'shared' | 'personal' | 'nodePressed' | 'fetchMoreData' | 'inProgress'
> {
  title?: string | undefined;
  /** One workout is chosen, for what follows. */
  onNext?: () => void;
}

/** Chooses workouts and copies them into the shown phase. */
export function ImportPage({ title = 'Import Workouts', onNext, ...tree }: Props) {
  const dispatch = useDispatch();
  const selected = useAppSelector(({ videoWorkout }) => videoWorkout.importWorkout.selectedWorkoutList);
  // An import leaves it behind when it ends, and whoever chooses one workout copies nothing.
  const isImporting = useAppSelector(({ videoWorkout }) => !onNext && videoWorkout.importWorkout.showProgressBar);
  const [started, setStarted] = useState(0);
  const copy = () => {
    setStarted(selected.length);
    dispatch(saveSelectedWorkout(selected.length));
  };
  return (
    <View style={styles.page}>
      <Header
        {...buildHeaderProps({
          headerTitle: title,
          headerTitleReplaceable: false,
          headerLeft: <BackButton onPress={() => dispatch(resetSelectedWorkout())} />,
          headerRight: (
            <PrimaryText
              text={onNext ? 'Next' : 'Import'}
              disabled={selected.length === 0 || isImporting}
              onPress={onNext ?? copy}
            />
          ),
        })}
      />
      <ImportScreen
        {...tree}
        multipleSelect={!onNext}
        selectedWorkoutList={selected}
        showProgressBar={isImporting}
        progress={importProgress(started, selected.length)}
        selectWorkout={(workout, multipleSelect) => dispatch(selectWorkout(workout, multipleSelect))}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white } });
