import { useEffect, useEffectEvent, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { useIsBusy } from '@/base/busy/useIsBusy';
import { busyWorkout } from '@/feature/workout/selectors';
import type { WorkoutDefinition } from '@/api/workoutRecord';
import * as User from '@/base/account/selectors';
import { isDeepEqual } from '@/core/isDeepEqual';
import { DatePickerModal } from '@/feature/calendar/ui/datePicker/DatePickerModal';
import { openExerciseDetails } from '@/feature/exercises/actions';
import { useAge } from '@/feature/profile/ui/useProfileOf';
import { getDailyWorkoutList, removeDailyWokroutList } from '@/feature/trainingPlans/actions';
import { busyDays } from '@/feature/trainingPlans/model';
import { ScheduledDates } from '@/feature/trainingPlans/scheduledDates';
import { useSelectableDates } from '@/feature/trainingPlans/ui/useSelectableDates';
import { addDailyWorkout, openWorkoutVideo, quickStartDailyWorkout } from '@/feature/workout/actions';
import { LoadingWorkout } from '@/feature/workout/ui/preview/LoadingWorkout';
import { VideoWorkoutPreview } from '@/feature/workout/ui/preview/VideoWorkoutPreview';
import { WorkoutTrackerPreview } from '@/feature/workout/ui/preview/WorkoutPreview';
import { qdUsageThrowEvent } from '@/lifecycle/usageActions';
import { EVENT_ACTION } from '@/lifecycle/usageModel';
import { navigateBack } from '@/navigation/actions';
import { navbarImages } from '@/navigation/bar/barImages';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { CloseButton, NavbarItem, NavbarText } from '@/navigation/bar/items';
import type { ScreenProps } from '@/navigation/model';
import { BottomBar } from '@/ui/components/BottomBar';
import { PrimaryButton } from '@/ui/components/Button';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { NullScreen } from '@/ui/components/nullscreen/NullScreen';
import { useToday } from '@/ui/components/useToday';
import { getCurrentDate } from '@/ui/format/dateHelper';
import { useAppSelector } from '@/ui/store';
import { trackerStrings as texts } from '@/ui/texts/tracking';
import { workoutDef } from '@/ui/texts/workouts';
import { colors } from '@/ui/theme/colors';
import { useDefinitionMenu } from './useDefinitionMenu';
import { getWorkoutDef, scheduleDailyWorkouts } from '../actions';

/** A workout of a phase, or one that was posted to a group: read, started and scheduled here. */
export default function WorkoutDefScreen({ params }: ScreenProps<'WorkoutDef'>) {
  const { workoutId: id, mode = 'NORMAL', messageID, qdUsageInfo = {} } = params;
  const dispatch = useDispatch();
  const loaded = useAppSelector((state) => state.workoutDef.data[id]);
  const error = useAppSelector(({ workoutDef }) => (workoutDef.failedId === id ? workoutDef.error : null));
  const isBusy = useIsBusy(busyWorkout(id));
  const isScheduling = useIsBusy(busyDays(id));
  const isTrainer = useAppSelector(User.isTrainer);
  const mayEdit = useAppSelector((state) => User.isTrainer(state) && !state.program.fromProgram);
  const workout = loaded?.workoutData[0];
  const planId = loaded?.planId ?? params.planId ?? 0;
  const title = useAppSelector(({ planWorkouts }) => planWorkouts[planId]?.find((planned) => planned.id === id)?.name);
  const isShown = workout !== undefined && !error;
  const type = workout?.type;

  const usage = { type: type ?? '', ...qdUsageInfo };
  const onOpen = useEffectEvent(() => dispatch(qdUsageThrowEvent(EVENT_ACTION.WORKOUT_PREVIEW_OPEN, usage)));
  useEffect(() => {
    onOpen();
    return () => void dispatch(removeDailyWokroutList(id));
  }, [dispatch, id]);

  const [isPicking, setPicking] = useState(false);
  const areDaysKnown = useAppSelector((state) => ScheduledDates.areKnown(state, planId, id));
  const schedule = () => {
    if (!areDaysKnown) dispatch(getDailyWorkoutList(planId, id));
    setPicking(true);
  };
  if (isPicking && !areDaysKnown && !isScheduling) setPicking(false);
  const start = () =>
    dispatch(
      messageID
        ? quickStartDailyWorkout({ messageID, workoutID: id, closeForm: true })
        : addDailyWorkout(id, getCurrentDate(), true),
    );
  const showMenu = useDefinitionMenu({ id, type: type ?? 'workoutRegular' }, planId, qdUsageInfo);
  const isNormal = mode === 'NORMAL';
  return (
    <View style={styles.page}>
      <Header
        {...buildHeaderProps({
          headerTitle: '',
          headerLeft: (
            <CloseButton
              onPress={() => {
                Keyboard.dismiss();
                dispatch(navigateBack());
              }}
            />
          ),
          headerRight: isNormal && isShown && (
            <>
              {!(isTrainer && type === 'workoutVideo') && <NavbarText text={texts.startNowButton} onPress={start} />}
              {mayEdit && <NavbarItem icon={navbarImages.more} label="More" onPress={showMenu} />}
            </>
          ),
          disabled: isBusy,
        })}
      />
      <View style={styles.page}>
        {!isShown ? (
          isBusy ? (
            <LoadingWorkout name={workout?.name ?? title} />
          ) : error === 'CONNECTION_ERROR' ? (
            <NullScreen type="connection" onRetry={() => dispatch(getWorkoutDef({ id, planId }))} />
          ) : (
            <NullScreen type="deletedEntry" title={workoutDef.nullScrEntryDeletedTitle} />
          )
        ) : (
          <>
            <Preview workout={workout} messageID={messageID} planId={planId} onSchedule={schedule} />
            {mode !== 'DISPLAY_ONLY' && (
              <BottomBar>
                <PrimaryButton
                  text={isNormal ? texts.schedule : texts.trackButton}
                  onPress={isNormal ? schedule : start}
                />
              </BottomBar>
            )}
          </>
        )}
        <LoadingOverlay inProgress={(isShown && isBusy) || isScheduling} />
      </View>
      <Schedule
        visible={isPicking && areDaysKnown}
        id={id}
        planId={planId}
        onPicked={() => dispatch(qdUsageThrowEvent(EVENT_ACTION.WORKOUT_PREVIEW_SCHEDULE, usage))}
        onClose={() => setPicking(false)}
      />
    </View>
  );
}

interface PreviewProps {
  workout: WorkoutDefinition;
  messageID: number | undefined;
  planId: number;
  onSchedule: () => void;
}
function Preview({ workout, messageID, planId, onSchedule }: PreviewProps) {
  const dispatch = useDispatch();
  const today = useToday();
  const userAge = useAge();
  const upcoming = useAppSelector((state) => {
    const days = ScheduledDates.getScheduledWorkotusForPlan(state, User.openAccountId(state), planId);
    const { upcomingText } = ScheduledDates.getUpcomingRecord(
      ScheduledDates.getScheduledWorkotusForWorkoutDef(days, workout.id),
      today,
    );
    return upcomingText;
  });
  const preview = {
    workout,
    messageID,
    userAge,
    action: { text: upcoming || undefined, onPress: onSchedule },
    onOpenDetails: (exercise: number) => dispatch(openExerciseDetails(exercise)),
  };
  return workout.type === 'workoutVideo' ? (
    <VideoWorkoutPreview {...preview} onPlay={() => dispatch(openWorkoutVideo(workout.id, true))} />
  ) : (
    <WorkoutTrackerPreview {...preview} />
  );
}

interface ScheduleProps {
  visible: boolean;
  id: number;
  planId: number;
  onPicked: () => void;
  onClose: () => void;
}
/** The days of the workout. A trainer changes only those of the phase that is shown. */
function Schedule({ visible, id, planId, onPicked, onClose }: ScheduleProps) {
  const dispatch = useDispatch();
  const user = useAppSelector(User.openAccountId);
  const isTrainer = useAppSelector(User.isTrainer);
  const selectableDates = useSelectableDates();
  const { enabledDates, disabledDates } = useAppSelector(
    (state) => ScheduledDates.getScheduledDates(state, planId, id),
    isDeepEqual,
  );
  return (
    <DatePickerModal
      visible={visible}
      mode="pick"
      openCurrentDate
      requireDate={false}
      isTrainer={isTrainer}
      dates={enabledDates}
      disabledDates={disabledDates}
      selectableDates={selectableDates}
      onDatesPicked={(dates) => {
        onPicked();
        dispatch(scheduleDailyWorkouts(id, dates, user, planId));
      }}
      onRequestClose={onClose}
    />
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
});
