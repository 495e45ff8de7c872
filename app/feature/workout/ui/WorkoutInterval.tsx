import { useRef, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import type { DailyWorkout } from '@/api/workoutRecord';
import * as User from '@/base/account/selectors';
import { CountdownOverlay } from '@/feature/timer/ui/CountdownOverlay';
import { VideoInline, type VideoInlineHandle } from '@/feature/videos/ui/VideoInline';
import { EVENT_FROM } from '@/lifecycle/usageModel';
import { navigateBack } from '@/navigation/actions';
import type { ScreenProps } from '@/navigation/model';
import { finishWorkflow } from '@/navigation/workflow/actions';
import { showAlert } from '@/platform/alert';
import { Label } from '@/ui/components/Label';
import { SafeAreaContainer } from '@/ui/components/SafeAreaContainer';
import { buildActionSheet } from '@/ui/components/sheet/actionSheet';
import { useActionSheet } from '@/ui/components/sheet/ActionSheetProvider';
import { NumberLabel } from '@/ui/components/texts';
import { useBackButton } from '@/ui/components/useBackButton';
import { useFingerWay } from '@/ui/components/useFingerWay';
import { CachedImage } from '@/ui/media/CachedImage';
import { cardioDetailIcons } from '@/ui/media/cardioImages';
import { buildSource } from '@/ui/media/thumbnail';
import { VideoQuality } from '@/ui/media/videoQuality';
import { useAppSelector } from '@/ui/store';
import { workoutInterval as texts } from '@/ui/texts/tracking';
import { colors } from '@/ui/theme/colors';
import { discardDailyWorkoutFromWOD, forceRpe, workoutStartEdit } from '../actions';
import { composeExercises } from '../composition';
import { markAsComplete } from '../editing';
import { targetText } from '../exerciseTexts';
import { END_NAME, modifyExercise, prepareTimeForRender, type IntervalRow } from '../player';
import { selectWorkout } from '../selectors';
import { IntervalControls } from './interval/IntervalControls';
import { workoutIntervalImages } from './interval/intervalImages';
import { useIntervals } from './interval/useIntervals';

/** Plays an interval workout: each exercise and rest for its time. */
export default function WorkoutInterval(props: ScreenProps<'WorkoutInterval'>) {
  const workout = useAppSelector((state) => selectWorkout(state, props.params.id).stored);
  return workout ? <Player {...props} workout={workout} /> : null;
}

/** Of what has no video. */
function iconOf({ recordType, id }: IntervalRow['def']) {
  if (recordType === 'rest') return workoutIntervalImages.rest;
  if (recordType === 'workoutEnd') return workoutIntervalImages.end;
  return recordType === 'cardio' ? cardioDetailIcons[id] : undefined;
}

const SWIPE = 60;

function Player({ workout, params }: ScreenProps<'WorkoutInterval'> & { workout: DailyWorkout }) {
  const { id, startOver = false, messageID } = params;
  const dispatch = useDispatch();
  const showSheet = useActionSheet();
  const userAge = useAppSelector(User.age);
  const quality = useAppSelector((state) =>
    VideoQuality.defineQuality(User.mobileVideoQuality(state), state.connectionType),
  );
  const [isLocked, setLocked] = useState(false);
  const [rows] = useState(() => modifyExercise(composeExercises(workout)));
  const video = useRef<VideoInlineHandle>(null);
  const player = useIntervals({
    rows,
    progress: startOver ? 0 : (workout.intervalProgress ?? 0),
    onFinish: (progress) => {
      dispatch(workoutStartEdit(id, [markAsComplete(workout, progress)]));
      // What was done anew is rated anew.
      if (startOver) dispatch(forceRpe(id, true));
      dispatch(finishWorkflow());
      dispatch(navigateBack());
    },
  });
  const { index, status, goTo } = player;
  useBackButton(() => undefined);

  const discard = () => {
    dispatch(finishWorkflow());
    dispatch(
      messageID && workout.status === 'scheduled'
        ? discardDailyWorkoutFromWOD(id, messageID, workout.status)
        : navigateBack(),
    );
  };
  const stop = () => {
    player.pause();
    buildActionSheet(
      [
        { option: texts.endWorkout, action: player.finish },
        {
          option: 'Discard',
          destructive: true,
          action: () =>
            showAlert(texts.discardText, '', [
              { text: 'Cancel', style: 'cancel' },
              { text: 'Discard', style: 'destructive', onPress: discard },
            ]),
        },
        { option: 'Cancel' },
      ],
      showSheet,
    )();
  };

  const { begin, wayOf } = useFingerWay();
  const row = rows[index];
  const next = rows[index + 1];
  const isVideoPlaying = status === 'playVideo';
  const maySwipe = !isLocked && !isVideoPlaying;
  if (!row || status === 'completed') return <View style={styles.page} />;
  if (status === 'prepare')
    return (
      <View style={styles.page}>
        <CountdownOverlay duration={10} startText={texts.start} handleCloseOverlay={player.begin} />
      </View>
    );
  const { def } = row;
  const icon = iconOf(def);
  const target =
    def.recordType === 'workoutEnd' ? '' : targetText(workout.type, { ...def, recordType: def.recordType }, userAge);
  return (
    <SafeAreaContainer styles={styles.page}>
      <View
        onStartShouldSetResponderCapture={begin}
        onMoveShouldSetResponder={(event) => maySwipe && Math.abs(wayOf(event).x) > SWIPE}
        onResponderRelease={(event) => {
          const { x } = wayOf(event);
          if (x < 0) goTo(index + 1);
          else if (index > 0) goTo(index - 1);
        }}
        style={[styles.slide, isLocked && styles.untouchable]}
      >
        <View style={[styles.picture, icon !== undefined && styles.drawn]}>
          {icon === undefined ? (
            <VideoInline
              key={index}
              ref={video}
              videoType={def.media?.type}
              uri={VideoQuality.extractVideoUri(quality, def.media ?? {})}
              media={def.media ?? undefined}
              playInBackground
              preventYoutubeRender
              paused={!isVideoPlaying}
              eventFrom={EVENT_FROM.EXERCISE}
              onChangeState={({ paused, fullScreen }) => {
                if (paused === false || fullScreen) player.waitForVideo();
              }}
              style={styles.video}
            />
          ) : (
            <Image source={icon} style={def.recordType === 'cardio' && styles.cardio} />
          )}
        </View>
        <View style={styles.info}>
          <Label role="heading" fontWeight="bold" numberOfLines={1} style={styles.name}>
            {def.name}
          </Label>
          {target !== '' && (
            <Label numberOfLines={1} style={styles.target}>
              {target}
            </Label>
          )}
          <NumberLabel role="timer" style={styles.time}>
            {prepareTimeForRender(player.left)}
          </NumberLabel>
        </View>
      </View>
      {next && (
        <View style={styles.next}>
          <Label style={styles.upNext}>{next.def.name === END_NAME ? '' : texts.comingNext}</Label>
          <View style={styles.nextRow}>
            {iconOf(next.def) ? (
              <View style={[styles.nextPicture, styles.drawn]}>
                <Image source={iconOf(next.def)} style={styles.nextIcon} />
              </View>
            ) : (
              <CachedImage {...buildSource(next.def.media ?? {})} style={styles.nextPicture} />
            )}
            <Label numberOfLines={2} style={styles.nextName}>
              {next.def.name}
            </Label>
            {Boolean(next.def.intervalTime) && (
              <NumberLabel style={styles.nextTime}>{prepareTimeForRender(next.def.intervalTime ?? 0)}</NumberLabel>
            )}
          </View>
        </View>
      )}
      <IntervalControls
        total={player.total}
        done={player.done}
        isPaused={status !== 'inProgress'}
        isLocked={isLocked}
        isFirst={index === 0}
        isLast={index >= rows.length - 1}
        onPrev={() => goTo(index - 1)}
        onNext={() => goTo(index + 1)}
        onPause={player.pause}
        onResume={() => {
          video.current?.stop();
          player.resume();
        }}
        onStop={stop}
        onLock={setLocked}
      />
    </SafeAreaContainer>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  slide: { flex: 3 },
  untouchable: { pointerEvents: 'none' },
  picture: { flex: 2, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.gray7 },
  /** The drawings are white. */
  drawn: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.topBarBackgroundColor },
  video: { width: '100%', height: '100%' },
  cardio: { width: 84, height: 84 },
  info: { flex: 1, minHeight: 136, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 16 },
  name: { fontSize: 25, color: colors.dark },
  target: { fontSize: 19, color: colors.grayAluminium },
  time: { fontSize: 62, color: colors.orange1 },
  next: { flex: 1, borderTopWidth: 1, borderTopColor: colors.workoutIntervalDivider, paddingHorizontal: 16 },
  upNext: { paddingVertical: 6, fontSize: 14, textAlign: 'right', color: colors.orange1 },
  nextRow: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  nextPicture: { width: 96, height: 54, borderRadius: 4, opacity: 0.5 },
  nextIcon: { width: 42, height: 42, resizeMode: 'contain' },
  nextName: { flex: 1, fontSize: 16, color: colors.infoText },
  nextTime: { fontSize: 21, color: colors.grayAluminium },
});
