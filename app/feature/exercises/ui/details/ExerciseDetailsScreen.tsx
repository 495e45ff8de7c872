import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch } from 'react-redux';
import { useIsBusy } from '@/base/busy/useIsBusy';
import { unitsShort } from '@/base/settings/units';
import { useClientID } from '@/navigation/useClientID';
import { busyExerciseDetails } from '../../detailsReducer';
import { calculatePace } from '@/feature/summary/bestStats';
import type { BestStatsRecord } from '@/feature/summary/model';
import { qdUsageThrowEvent } from '@/lifecycle/usageActions';
import { EVENT_ACTION } from '@/lifecycle/usageModel';
import { navigateBack } from '@/navigation/actions';
import { useFocusEvents, useIsOnTop } from '@/navigation/focusEvents';
import type { ScreenProps } from '@/navigation/model';
import { IconButton } from '@/ui/components/IconButton';
import { NullScreen } from '@/ui/components/nullscreen/NullScreen';
import { useBackButton } from '@/ui/components/useBackButton';
import { useAppSelector } from '@/ui/store';
import { colors } from '@/ui/theme/colors';
import { clearExerciseDetails, loadPastStatsExerciseDetails, updateExerciseDetails } from '../../actions';
import { ExerciseMedia } from '../ExerciseMedia';
import { ExerciseInfoPanel } from './ExerciseInfoPanel';
import { exerciseDetailsImages } from './images';
import { PastResultsList } from './PastResultsList';
import { PersonalBestCarousel } from './PersonalBestCarousel';

/** Points. A status bar that is higher makes room for a notch. */
const PLAIN_STATUS_BAR = 25;

const withPace = (best: BestStatsRecord): BestStatsRecord =>
  best.maxDistance && best.maxSpeed ? { ...best, pace: calculatePace(best.maxSpeed) } : best;

/** An exercise: how it is done, what the shown client has reached in it, and when. */
export default function ExerciseDetailsScreen({ params }: ScreenProps<'ExerciseDetails'>) {
  const id = Number(params.id);
  const dispatch = useDispatch();
  const current = useAppSelector((state) => state.exerciseDetails);

  // While the page leaves, it keeps what it showed.
  const [isLeaving, setLeaving] = useState(false);
  const [details, setDetails] = useState(current);
  if (!isLeaving && details !== current) setDetails(current);
  const { exercise, hasFailed } = details;
  const userID = useClientID();
  const inProgress = useIsBusy(busyExerciseDetails(id));
  const load = () => dispatch(updateExerciseDetails(id, userID));
  // What a swipe has left behind may be old by now.
  const isNew = useRef(true);
  const loadMissing = useEffectEvent(() => {
    if (isNew.current || current.exercise?.id !== id || current.userID !== userID) load();
    isNew.current = false;
  });
  // Another exercise may have been opened above, and what is told in other units is forgotten.
  const isShown = useIsOnTop();
  const units = useAppSelector(unitsShort);
  useEffect(() => {
    if (isShown) loadMissing();
  }, [isShown, id, units]);
  const close = () => {
    setLeaving(true);
    dispatch(navigateBack());
    dispatch(clearExerciseDetails());
  };
  useBackButton(close);

  const [isFocused, setFocused] = useState(true);
  useFocusEvents(({ type }) => {
    if (type === 'willBlur' || type === 'didFocus') setFocused(type === 'didFocus');
  });
  const { top } = useSafeAreaInsets();
  const hasNotch = top > PLAIN_STATUS_BAR;
  return (
    <View style={styles.page}>
      <StatusBar animated barStyle="light-content" translucent={isFocused} backgroundColor="transparent" />
      <View style={[styles.media, hasNotch && { paddingTop: top }]}>
        <ExerciseMedia key={exercise?.id} id={id} exercise={exercise} />
        <View style={[styles.back, { top: top + (hasNotch ? 12 : 8) }]}>
          <IconButton
            label="Back"
            icon={exerciseDetailsImages.back}
            isOnPhoto
            onPress={close}
            style={styles.backIcon}
          />
        </View>
      </View>
      <ExerciseInfoPanel name={exercise?.name} description={exercise?.description} />
      {hasFailed ? (
        <NullScreen type="connection" size="medium" onRetry={load} />
      ) : (
        exercise?.recordType !== 'general' && (
          <>
            <PersonalBestCarousel
              key={id}
              exerciseID={id}
              bestStats={withPace(details.bestStats)}
              inProgress={inProgress}
              onDragEnd={() => dispatch(qdUsageThrowEvent(EVENT_ACTION.PROGRESS_EXERCISE_PBSWIPE))}
            />
            <PastResultsList
              exerciseID={id}
              results={details.pastStats.filter(({ stats }) => stats.length > 0)}
              recordType={exercise?.recordType}
              inProgress={inProgress}
              onEndReached={() => dispatch(loadPastStatsExerciseDetails(id, userID))}
            />
          </>
        )
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  media: { backgroundColor: colors.dark },
  back: { position: 'absolute', left: 8 },
  backIcon: { width: 36, height: 36 },
});
