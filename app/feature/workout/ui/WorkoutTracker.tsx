import { useEffect, useEffectEvent, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { useToday } from '@/ui/components/useToday';
import { getDayLabel } from '@/ui/format/datetime';
import { useAppSelector } from '@/ui/store';
import * as User from '@/base/account/selectors';
import type { EntryError } from '@/base/effects/entryErrors';
import type { Action } from '@/base/effects/epic';
import { units as unitsOf } from '@/base/settings/units';
import { isDeepEqual } from '@/core/isDeepEqual';
import { DatePickerModal } from '@/feature/calendar/ui/datePicker/DatePickerModal';
import { titleOfItem } from '@/feature/calendar/selectors';
import { openComment } from '@/feature/comments/actions';
import { CommentButton } from '@/feature/comments/CommentButton';
import { numberOfComments } from '@/feature/comments/selectors';
import { openExerciseDetails } from '@/feature/exercises/actions';
import { openTrainerNote } from '@/feature/notes/actions';
import { useAge } from '@/feature/profile/ui/useProfileOf';
import { editDailyWorkout, workoutBuilderLocalClear } from '@/feature/workoutBuilder/actions';
import { qdUsageThrowEvent } from '@/lifecycle/usageActions';
import { navigateBack, setParams } from '@/navigation/actions';
import { navbarImages } from '@/navigation/bar/barImages';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { HeaderDropDownMenu } from '@/navigation/bar/HeaderDropDownMenu';
import { CloseButton, NavbarItem, NavbarText, PrimaryText } from '@/navigation/bar/items';
import { useIsOnTop } from '@/navigation/focusEvents';
import type { ScreenProps } from '@/navigation/model';
import { useClientID } from '@/navigation/useClientID';
import { useKept } from '@/navigation/workflow/useKept';
import { useWorkflowRoute } from '@/navigation/workflow/useWorkflowRoute';
import { Icon } from '@/platform/icon';
import { keepAwake } from '@/platform/keepAwake';
import { BottomBar } from '@/ui/components/BottomBar';
import { PrimaryButton } from '@/ui/components/Button';
import { commonAlerts } from '@/ui/components/dialog/commonAlerts';
import { DoubleTapGuard } from '@/ui/components/DoubleTapGuard';
import { KeyboardListener } from '@/ui/components/keyboard/keyboard';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { AnimatedVisibility, type StyleBuilder } from '@/ui/components/motion/AnimatedVisibility';
import { NullScreen } from '@/ui/components/nullscreen/NullScreen';
import { buildActionSheet } from '@/ui/components/sheet/actionSheet';
import { useActionSheet } from '@/ui/components/sheet/ActionSheetProvider';
import { useBackButton } from '@/ui/components/useBackButton';
import { trackerStrings as texts } from '@/ui/texts/tracking';
import { colors } from '@/ui/theme/colors';
import { useTheme } from '@/ui/theme/theme';
import { discardDailyWorkoutFromWOD, getDailyWorkout, updateFromBuilderAction } from '../actions';
import type { DailyExercise, DailyWorkout } from '@/api/workoutRecord';
import { dialogs } from '@/ui/texts/dialogs';
import { isUnfinished } from '../groups';
import { currentWorkoutMode, getPermissions } from '../permissions';
import { selectWorkout } from '../selectors';
import * as steps from '../trackerSteps';
import { LoadingWorkout } from './preview/LoadingWorkout';
import { VideoWorkoutPreview } from './preview/VideoWorkoutPreview';
import { WorkoutTrackerPreview } from './preview/WorkoutPreview';
import { TimerBar } from './tracker/TimerBar';
import { TrackerForm } from './tracker/TrackerForm';
import { timerMenu, useRestTimer } from './tracker/useRestTimer';
import { useExerciseSearch } from './tracker/useExerciseSearch';
import { useWorkoutMenu } from './tracker/useWorkoutMenu';

/** One workout of a day: read, started, tracked, corrected and completed here. */
export default function WorkoutTracker({ params, routeKey }: ScreenProps<'WorkoutTracker'>) {
  const { workoutId: id } = params;
  const workout = useAppSelector((state) => selectWorkout(state, id).workout);
  const error = useAppSelector((state) => selectWorkout(state, id).error);
  const inProgress = useAppSelector((state) => selectWorkout(state, id).inProgress);
  return workout && !error ? (
    <Tracker workout={workout} params={params} routeKey={routeKey} inProgress={inProgress} />
  ) : (
    <Missing params={params} workout={workout} error={error} inProgress={inProgress} />
  );
}

interface MissingProps extends Pick<ScreenProps<'WorkoutTracker'>, 'params'> {
  workout: DailyWorkout | undefined;
  error: EntryError | undefined;
  inProgress: boolean;
}
const isWorkout = (type: string) => type.startsWith('workout');
/** While it loads, and when that failed. */
function Missing({ params, workout, error, inProgress }: MissingProps) {
  const { workoutId: id, messageID, autoStartWorkout } = params;
  const dispatch = useDispatch();
  const today = useToday();
  const userID = useClientID();
  const title = useAppSelector((state) => titleOfItem(state, id, isWorkout));
  // One that was just made from a post, and never came, was not begun.
  const isNew = messageID && autoStartWorkout && !workout;
  const close = () => void dispatch(isNew ? discardDailyWorkoutFromWOD(id, messageID, 'scheduled') : navigateBack());
  useBackButton(close);
  return (
    <View style={styles.page}>
      <Header
        {...buildHeaderProps({
          headerTitle: workout ? getDayLabel(workout.date, today) : 'Workout',
          headerLeft: <CloseButton onPress={close} />,
        })}
      />
      {!inProgress &&
        (error === 'CONNECTION_ERROR' ? (
          <NullScreen type="connection" onRetry={() => dispatch(getDailyWorkout(id, messageID ?? undefined, userID))} />
        ) : (
          <NullScreen type="deletedEntry" title={texts.nullScrEntryDeletedTitle} />
        ))}
      {inProgress && <LoadingWorkout name={workout?.name ?? title} />}
    </View>
  );
}

type TrackerProps = ScreenProps<'WorkoutTracker'> & { workout: DailyWorkout; inProgress: boolean };

function Tracker({ workout, params, routeKey, inProgress }: TrackerProps) {
  const { workoutId: id, autoStartWorkout = false, qdUsageInfo } = params;
  const { type, status, date, messageID, userID, workoutID } = workout;
  const dispatch = useDispatch();
  const today = useToday();
  const isEdited = useAppSelector((state) => selectWorkout(state, id).isEdited);
  const comments = useAppSelector((state) => numberOfComments(state, id));
  const userAge = useAge();
  const isTrainer = useAppSelector(User.isTrainer);
  const units = useAppSelector((state) => `${unitsOf(state).unitWeight} ${unitsOf(state).unitDistance}`);
  /** Every exercise in its order, or only what there is to note. */
  const [isStrict, setStrict] = useKept('isStrict', false);
  const mode = currentWorkoutMode(workout, isEdited);
  const permissions = useAppSelector((state) => getPermissions(state, workout, mode), isDeepEqual);
  const [isMoving, setMoving] = useState(false);
  const [isTyping, setTyping] = useState(false);
  const timer = useRestTimer();
  const { color: barColor } = useTheme().appBar.button.text;

  const tell = (what: string) => dispatch(qdUsageThrowEvent(`workoutPreview.${what}`, { type, ...qdUsageInfo }));
  const isScheduled = status === 'scheduled';
  const isVideo = type === 'workoutVideo';
  const follow = (actions: Action[]) => actions.forEach((action) => dispatch(action));

  const start = () => {
    setStrict(type !== 'workoutInterval' && !isVideo);
    follow(steps.start(workout, isEdited, params.messageID));
    tell('startNow');
  };
  const save = () => {
    Keyboard.dismiss();
    follow(steps.save(workout, menu.inPlan));
  };
  const complete = () => {
    setStrict(false);
    follow(steps.complete(workout));
  };
  const close = () => {
    // It goes with its page only where that was opened from its post; the card of the post may have loaded it before.
    const left = { ...workout, messageID: params.messageID };
    if (!isEdited) return follow(steps.close(left));
    commonAlerts.showDiscardAlert(() => {
      timer.close();
      Keyboard.dismiss();
      follow(steps.discard(left));
    });
  };
  useBackButton(close);

  useWorkflowRoute(isEdited);
  const onEditChange = useEffectEvent(() => {
    if (!isEdited) setStrict(false);
    // It may still run from before.
    else if (timer.state === 'on') timer.close();
  });
  useEffect(() => onEditChange(), [isEdited]);
  const handedBack = useAppSelector(({ workoutBuilder }) => workoutBuilder.localState);
  // Another workout may be tracked below, which these are not for.
  const changes = useIsOnTop() ? handedBack : null;
  const onChanges = useEffectEvent(() => {
    if (!changes || !isEdited) return;
    dispatch(updateFromBuilderAction({ id, localStateWorkout: changes }));
    dispatch(workoutBuilderLocalClear());
  });
  useEffect(() => onChanges(), [changes]);
  const onOpen = useEffectEvent(() => {
    if (!isEdited) tell('open');
  });
  useEffect(() => onOpen(), []);
  const onAutoStart = useEffectEvent(() => {
    if (!autoStartWorkout) return;
    // A restart that brings the screen back must not start it once more.
    dispatch(setParams(routeKey, { autoStartWorkout: false }));
    start();
  });
  useEffect(() => onAutoStart(), [autoStartWorkout]);
  useEffect(() => keepAwake(), []);

  const menu = useWorkoutMenu({
    workout,
    isEdited,
    permissions,
    onEnterStats: () => {
      setStrict(true);
      follow(steps.track(workout, isEdited));
    },
    onMove: () => setMoving(true),
    onEdit: (inPlan) =>
      dispatch(
        editDailyWorkout({
          workoutId: id,
          editState: isEdited ? workout : null,
          mode: inPlan && workoutID !== -1 ? 'saveDailyAndDef' : 'saveDailyWorkout',
          qdUsageInfo,
        }),
      ),
    onDelete: () => tell('delete'),
  });
  const search = useExerciseSearch(id);
  const showSheet = useActionSheet();
  const showExerciseMenu = (exercise: DailyExercise) =>
    buildActionSheet(
      [{ option: 'Substitute', action: () => search.substitute(exercise) }, { option: dialogs.cancel }],
      showSheet,
    )();
  const openDetails = (exerciseID: number) => dispatch(openExerciseDetails(exerciseID));

  const items = (
    <>
      {isTrainer && (
        <NavbarItem icon={navbarImages.addNote} label="Notes" onPress={() => dispatch(openTrainerNote(userID, id))} />
      )}
      {(isEdited || !isScheduled) && (
        <CommentButton
          count={comments}
          onPress={() =>
            dispatch(openComment({ commentType: 'dailyWorkout', attachTo: id, attachToUser: userID, status }))
          }
        />
      )}
      <NavbarItem icon={navbarImages.more} label="More" onPress={menu.showMenu} />
    </>
  );
  const preview = {
    workout,
    messageID,
    userAge,
    action: { text: texts.markAsComplete, onPress: complete },
    onStartOver: complete,
    onOpenDetails: openDetails,
  };
  return (
    <View style={styles.page}>
      <KeyboardListener onShow={() => setTyping(true)} onHide={() => setTyping(false)} />
      <TimerBar text={timer.text} state={timer.state} onStop={timer.finish} onHidden={timer.hide}>
        <Header
          headerForceInset={{ top: 'never' }}
          {...buildHeaderProps(
            isEdited
              ? {
                  headerTitle: '',
                  headerLeft: <NavbarText text="CANCEL" disableInteraction={false} onPress={close} />,
                  headerRight: (
                    <AnimatedVisibility visible duration={300} styleBuilder={slideIn} style={styles.items}>
                      {timer.state === 'on' ? (
                        <NavbarItem icon={navbarImages.timerStop} label="Stop timer" onPress={timer.stopGeneral} />
                      ) : (
                        <HeaderDropDownMenu
                          label="Timer"
                          data={timerMenu(timer.recent)}
                          onPress={({ value }) => timer.startGeneral(value)}
                        >
                          <Icon source={navbarImages.timer} color={barColor} style={styles.timer} />
                        </HeaderDropDownMenu>
                      )}
                      {items}
                      <View style={styles.confirm}>
                        <PrimaryText
                          text={isTyping ? 'DONE' : 'SAVE'}
                          onPress={() => (isTyping ? Keyboard.dismiss() : save())}
                        />
                      </View>
                    </AnimatedVisibility>
                  ),
                  disabled: inProgress,
                }
              : {
                  headerTitle: getDayLabel(date, today),
                  headerLeft: <CloseButton onPress={close} />,
                  headerRight: items,
                  disabled: inProgress,
                },
          )}
        />
      </TimerBar>
      {isEdited ? (
        <TrackerForm
          // Its fields keep what was typed: in other units they begin anew.
          key={units}
          workout={workout}
          userAge={userAge}
          isStrict={isStrict}
          isTimerOn={timer.state === 'on'}
          onTimer={timer.toggleInline}
          onInsert={() => menu.callWithEditCheck(search.insert)}
          onMore={(exercise) => menu.callWithEditCheck(() => showExerciseMenu(exercise))}
          onOpenDetails={openDetails}
          onSave={save}
        />
      ) : isVideo ? (
        <VideoWorkoutPreview {...preview} />
      ) : (
        <WorkoutTrackerPreview {...preview} />
      )}
      {!isEdited && steps.mayStart(workout, isTrainer) && (
        <BottomBar>
          <PrimaryButton
            text={isUnfinished(workout) ? texts.resumeButton : texts.trackButton}
            onPress={start}
            buttonStyle={styles.start}
            textStyle={styles.startText}
          />
        </BottomBar>
      )}
      {/* Also when the keyboard goes: a second tap on "Done" is not meant for "Save", which takes its place. */}
      {isEdited && !isTyping && <DoubleTapGuard />}
      <DatePickerModal
        visible={isMoving}
        itemToMove={{ date, id, type }}
        saveMove={() => {
          // It is planned now, and no longer goes with its page.
          dispatch(setParams(routeKey, { messageID: undefined }));
          tell('move');
        }}
        onRequestClose={() => setMoving(false)}
      />
      {search.panel}
      <LoadingOverlay inProgress={inProgress} />
    </View>
  );
}

/** About as far as "SAVE" is wide, so that the icons start where they stood. */
const slideIn: StyleBuilder = (shown) => ({
  transform: [{ translateX: shown.interpolate({ inputRange: [0, 1], outputRange: [60, 0] }) }],
});

const styles = StyleSheet.create({
  // The touch areas of its icons lie side by side, and clear of the text's.
  items: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  confirm: { marginLeft: 6 },
  page: { flex: 1, backgroundColor: colors.white },
  start: { height: 48 },
  startText: { fontSize: 17 },
  timer: { width: 24, height: 24, margin: 6 },
});
