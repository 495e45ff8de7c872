import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import type { DailyWorkout } from '@/api/workoutRecord';
import { useAge } from '@/feature/profile/ui/useProfileOf';
import { CountdownOverlay } from '@/feature/timer/ui/CountdownOverlay';
import { VideoInline, type VideoInlineHandle } from '@/feature/videos/ui/VideoInline';
import { EVENT_FROM } from '@/lifecycle/usageModel';
import { navigateBack } from '@/navigation/actions';
import type { ScreenProps } from '@/navigation/model';
import { showAlert } from '@/platform/alert';
import { SafeAreaContainer } from '@/ui/components/SafeAreaContainer';
import { buildActionSheet } from '@/ui/components/sheet/actionSheet';
import { useActionSheet } from '@/ui/components/sheet/ActionSheetProvider';
import { useBackButton } from '@/ui/components/useBackButton';
import { useVideoQuality } from '@/feature/videos/useVideoQuality';
import { VideoQuality } from '@/ui/media/videoQuality';
import { useAppSelector } from '@/ui/store';
import { workoutInterval as texts } from '@/ui/texts/tracking';
import { colors } from '@/ui/theme/colors';
import { discardDailyWorkoutFromWOD, forceRpe, workoutStartEdit } from '../actions';
import { composeExercises } from '../composition';
import { markAsComplete } from '../editing';
import { targetText } from '../exerciseTexts';
import { modifyExercise, type IntervalRow } from '../player';
import { selectWorkout } from '../selectors';
import { IntervalControls } from './interval/IntervalControls';
import { IntervalSlide } from './interval/IntervalSlide';
import { NextInterval } from './interval/NextInterval';
import { Slides } from '@/ui/components/Slides';
import { dialogs } from '@/ui/texts/dialogs';
import { useIntervals } from './interval/useIntervals';

/** Plays an interval workout: each exercise and rest for its time. */
export default function WorkoutInterval(props: ScreenProps<'WorkoutInterval'>) {
  const workout = useAppSelector((state) => selectWorkout(state, props.params.id).stored);
  return workout ? <Player {...props} workout={workout} /> : null;
}

function Player({ workout, params }: ScreenProps<'WorkoutInterval'> & { workout: DailyWorkout }) {
  const { id, startOver = false, messageID } = params;
  const dispatch = useDispatch();
  const showSheet = useActionSheet();
  const userAge = useAge();
  const quality = useVideoQuality();
  const [isLocked, setLocked] = useState(false);
  const [isVideoPaused, setVideoPaused] = useState(true);
  const [rows] = useState(() => modifyExercise(composeExercises(workout)));
  const video = useRef<VideoInlineHandle>(null);
  const player = useIntervals({
    rows,
    progress: startOver ? 0 : (workout.intervalProgress ?? 0),
    onFinish: (progress) => {
      dispatch(workoutStartEdit(id, [markAsComplete(workout, progress)]));
      // What was done anew is rated anew.
      if (startOver) dispatch(forceRpe(id, true));
      dispatch(navigateBack());
    },
  });
  const { index, status, goTo } = player;
  useBackButton(() => undefined);

  const discard = () =>
    dispatch(
      messageID && workout.status === 'scheduled'
        ? discardDailyWorkoutFromWOD(id, messageID, workout.status)
        : navigateBack(),
    );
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
              { text: dialogs.cancel, style: 'cancel' },
              { text: 'Discard', style: 'destructive', onPress: discard },
            ]),
        },
        { option: dialogs.cancel },
      ],
      showSheet,
    )();
  };

  const row = rows[index];
  if (!row) return <View style={styles.page} />;
  if (status === 'prepare')
    return (
      <View style={styles.page}>
        <CountdownOverlay duration={10} startText={texts.start} handleCloseOverlay={player.begin} />
      </View>
    );
  const isVideoPlaying = status === 'playVideo' && !isVideoPaused;
  const renderVideo = (slide: number, { media }: IntervalRow['def']) => (
    <VideoInline
      ref={slide === index ? video : undefined}
      videoType={media?.type}
      uri={VideoQuality.extractVideoUri(quality, media ?? {})}
      media={media ?? undefined}
      playInBackground
      preventYoutubeRender
      paused={slide !== index || !isVideoPlaying}
      eventFrom={EVENT_FROM.EXERCISE}
      onChangeState={({ paused, fullScreen }) => {
        if (paused !== undefined) setVideoPaused(paused);
        if (paused === false || fullScreen) player.waitForVideo();
      }}
      style={styles.video}
    />
  );
  const renderSlide = (slide: number, isLeaving: boolean) => {
    const def = rows[slide]?.def;
    if (!def) return null;
    const { recordType } = def;
    return (
      <IntervalSlide
        def={def}
        target={recordType === 'workoutEnd' ? '' : targetText(workout.type, { ...def, recordType }, userAge)}
        time={slide === index ? player.left : (def.intervalTime ?? 0)}
        isLeaving={isLeaving}
        video={renderVideo(slide, def)}
      />
    );
  };
  return (
    <SafeAreaContainer styles={[styles.page, status === 'completed' && styles.untouchable]}>
      <View style={[styles.slides, isLocked && styles.untouchable]}>
        <Slides
          index={index}
          count={rows.length}
          isFixed={isLocked || isVideoPlaying}
          onTurn={goTo}
          renderSlide={renderSlide}
        />
      </View>
      <NextInterval rows={rows} index={index} />
      <IntervalControls
        total={player.total}
        done={player.done}
        isPaused={status === 'paused' || status === 'playVideo'}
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
  page: { flex: 1, backgroundColor: colors.workoutTimerBackground },
  slides: { flex: 3, backgroundColor: colors.white },
  untouchable: { pointerEvents: 'none' },
  video: { width: '100%', height: '100%' },
});
