import { useEffect } from 'react';
import { StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { useIsBusy } from '@/base/busy/useIsBusy';
import {
  getDailyWorkout,
  openDailyWorkout,
  quickResumeDailyWorkout,
  quickStartDailyWorkout,
} from '@/feature/workout/actions';
import { busyWorkout } from '@/feature/workout/selectors';
import { VideoNotReady } from '@/feature/workout/ui/preview/VideoWorkoutPreview';
import { MODES, type WorkoutDefMode } from '@/feature/workoutDef/model';
import { EVENT_FROM } from '@/lifecycle/usageModel';
import { Icon } from '@/platform/icon';
import { Pressable } from '@/platform/pressable';
import { Button } from '@/ui/components/Button';
import { Label } from '@/ui/components/Label';
import { ListDivider } from '@/ui/components/list/ListParts';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { TextLinkButton } from '@/ui/components/TextLinkButton';
import { CachedImage } from '@/ui/media/CachedImage';
import { trainingPlanImages } from '@/ui/media/trainingPlanImages';
import { wodImages } from '@/ui/media/wodImages';
import { useAppSelector } from '@/ui/store';
import { colors } from '@/ui/theme/colors';
import { fetchWorkoutItem } from '../../actions';
import { describePostedWorkout, isOnlyShown } from '../../postedWorkout';
import { LiveWorkoutStatus } from '../LiveWorkoutStatus';
import { MENU } from '../row/Holdable';
import { messengerThreadImages } from '../threadImages';
import { openWorkoutDef } from '@/feature/workoutDef/actions';

interface Props {
  /** Of the post. */
  messageID: number;
  workoutID: number;
  /** The reader's own workout, once it was started. */
  dailyWorkoutID?: number | null | undefined;
  /** As it will look: nothing in it can be opened. */
  previewMode?: boolean;
  onLongPress?: () => void;
  onPressIn?: () => void;
}

const Fact = ({ icon, text }: { icon: ImageSourcePropType; text: string }) => (
  <View style={styles.fact}>
    <Icon source={icon} color={colors.gray} style={styles.factIcon} />
    <Label style={styles.factText}>{text}</Label>
  </View>
);

/** A workout that a trainer has posted for all members of a group. */
export function WorkoutOfTheDayCard(props: Props) {
  const { messageID, workoutID, dailyWorkoutID, previewMode = false, onLongPress, onPressIn } = props;
  const dispatch = useDispatch();
  const isTrainer = useAppSelector(User.isTrainer);
  const workout = useAppSelector(({ workoutDef }) => workoutDef.data[workoutID]?.workoutData[0]);
  const status =
    useAppSelector((state) => dailyWorkoutID && state.workout.data[dailyWorkoutID]?.[0]?.status) || undefined;
  useEffect(() => void dispatch(fetchWorkoutItem(workoutID)), [dispatch, workoutID]);
  useEffect(() => {
    if (dailyWorkoutID) dispatch(getDailyWorkout(dailyWorkoutID, messageID));
  }, [dispatch, dailyWorkoutID, messageID]);

  const { name, videoStatus, picture, duration, exercises } = describePostedWorkout(workout);
  const isShown = isOnlyShown(isTrainer, { id: dailyWorkoutID, status }, videoStatus);
  const openDefinition = (mode: WorkoutDefMode, wod: boolean) =>
    openWorkoutDef({ id: workoutID, mode, messageID, qdUsageInfo: { from: EVENT_FROM.GROUP_MESSAGE, wod } });
  const buttonAction = () => {
    if (!dailyWorkoutID || isTrainer) {
      return isShown
        ? openDefinition(MODES.DISPLAY_ONLY, true)
        : quickStartDailyWorkout({ messageID, workoutID, closeForm: false });
    }
    return isShown
      ? openDailyWorkout({ id: dailyWorkoutID, messageID, qdUsageInfo: { from: EVENT_FROM.GROUP_MESSAGE, wod: true } })
      : quickResumeDailyWorkout({ dailyID: dailyWorkoutID, messageID });
  };
  const isStarting = useIsBusy(busyWorkout(workoutID));
  const press = () => dispatch(buttonAction());
  const pressName = () => {
    if (previewMode) return;
    if (dailyWorkoutID && !isTrainer) press();
    else dispatch(openDefinition(isTrainer ? MODES.DISPLAY_ONLY : MODES.START_ONLY, false));
  };
  return (
    <View style={styles.post}>
      <Pressable
        onLongPress={onLongPress}
        onPressIn={onPressIn}
        {...(onLongPress && { accessibilityActions: MENU, onAccessibilityAction: onLongPress })}
        style={styles.card}
      >
        <View style={styles.title}>
          <Icon source={wodImages.menuIcon} color={colors.orange1} style={styles.titleIcon} />
          <Label fontWeight="bold" style={styles.titleText}>
            WORKOUT OF THE DAY
          </Label>
        </View>
        {videoStatus === 'processing' || videoStatus === 'queued' ? (
          <View style={styles.video}>
            <VideoNotReady kind={videoStatus} />
          </View>
        ) : (
          <>
            <CachedImage source={picture === null ? null : { uri: picture }} style={styles.picture} />
            <View style={styles.facts}>
              {name !== '' && <TextLinkButton text={name} onPress={pressName} textStyle={styles.name} />}
              {(duration !== '' || exercises !== '') && (
                <View style={styles.line}>
                  {duration !== '' && (
                    <Fact
                      icon={messengerThreadImages[workout?.type === 'workoutRegular' ? 'general' : 'countUpStart']}
                      text={duration}
                    />
                  )}
                  {exercises !== '' && <Fact icon={trainingPlanImages.kettlebell} text={exercises} />}
                </View>
              )}
            </View>
          </>
        )}
        {!previewMode && (
          <>
            <ListDivider />
            <LiveWorkoutStatus messageID={messageID} showList={false} />
          </>
        )}
      </Pressable>
      {!previewMode && (
        <View>
          <Button
            text={isShown ? 'VIEW' : 'START'}
            onPress={press}
            textStyle={[styles.button, isStarting && styles.covered]}
          />
          <LoadingOverlay inProgress={isStarting} indicatorSize="small" overlayColor={colors.activityOverlayColor} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  post: { gap: 8, marginTop: 8 },
  card: { borderWidth: 1, borderRadius: 12, borderColor: colors.lightGrayBorder, overflow: 'hidden' },
  title: { height: 40, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16 },
  titleIcon: { width: 18, height: 18 },
  titleText: { fontSize: 13, letterSpacing: 0.2, color: colors.orange1 },
  video: { height: 160, justifyContent: 'center', backgroundColor: colors.gray7 },
  picture: { width: '100%', height: 160, backgroundColor: colors.lightGray2 },
  facts: { gap: 4, paddingHorizontal: 16, paddingVertical: 12 },
  name: { fontSize: 17, lineHeight: 26, fontWeight: 'bold' },
  line: { flexDirection: 'row', flexWrap: 'wrap', gap: 16 },
  fact: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  factIcon: { width: 16, height: 16 },
  factText: { fontSize: 13, lineHeight: 18, color: colors.gray },
  button: { fontWeight: 'bold' },
  /** The indicator stands in its place. */
  covered: { opacity: 0 },
});
