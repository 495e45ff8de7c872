import { useContext, useEffect, useRef, useState } from 'react';
import { Image, StatusBar, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch } from 'react-redux';
import { Pressable } from '@/platform/pressable';
import { isTablet } from '@/core/appState';
import { LiveWorkoutStatus } from '@/feature/messenger/ui/LiveWorkoutStatus';
import { HideTalkingHead } from '@/base/talkingHead/TalkingHeadHold';
import { navigateBack } from '@/navigation/actions';
import { LandscapeLock } from '@/navigation/LandscapeLock';
import type { ScreenProps } from '@/navigation/model';
import { CastButton, Video } from '@/platform/video';
import type { VideoHandle } from '@/platform/video/types';
import { Label } from '@/ui/components/Label';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { AnimatedVisibility, fade } from '@/ui/components/motion/AnimatedVisibility';
import { ScreenContext } from '@/ui/components/screenContext';
import { buildActionSheet } from '@/ui/components/sheet/actionSheet';
import { useActionSheet } from '@/ui/components/sheet/ActionSheetProvider';
import { Slider } from '@/ui/components/sheet/Slider';
import { NumberLabel } from '@/ui/components/texts';
import { Touchable } from '@/ui/components/Touchable';
import { useBackButton } from '@/ui/components/useBackButton';
import { imageTable } from '@/ui/media/imageTable';
import { useVideoQuality } from '@/feature/videos/useVideoQuality';
import { VideoQuality } from '@/ui/media/videoQuality';
import { useAppSelector } from '@/ui/store';
import { videoWorkout as texts } from '@/ui/texts/tracking';
import { colors } from '@/ui/theme/colors';
import { useTheme } from '@/ui/theme/theme';
import { prepareRemainingTime } from '@/ui/format/seconds';
import { dialogs } from '@/ui/texts/dialogs';
import { discardDailyWorkoutFromWOD, saveDailyWorkoutWithRpe } from '../actions';
import { END_NAME } from '../player';
import { selectWorkout } from '../selectors';
import { workoutIntervalImages } from './interval/intervalImages';

const images = imageTable({
  airplay: require('./images/video/airplay.png'),
  pause: require('./images/video/pause.png'),
  play: require('./images/video/play.png'),
  stop: require('./images/video/stop.png'),
  skipAhead: require('./images/video/skipAhead.png'),
  skipBack: require('./images/video/skipBack.png'),
  circle: require('./images/video/circle.png'),
});

/** Seconds. */
const SKIP = 15;
/** Milliseconds in which the controls hide, and in which the end is shown. */
const CONTROLS_TIME = 3000;
const END_TIME = 2000;

/** Plays a video workout on its side. Its end completes the workout. */
export default function WorkoutVideo({ params: { id, viewOnly = false, messageID } }: ScreenProps<'WorkoutVideo'>) {
  const dispatch = useDispatch();
  const showSheet = useActionSheet();
  const daily = useAppSelector((state) => selectWorkout(state, id).stored);
  const definition = useAppSelector(({ workoutDef }) => workoutDef.data[id]?.workoutData[0]);
  const quality = useVideoQuality();
  const media = (viewOnly ? definition : daily)?.media ?? {};
  const complete = () => {
    if (viewOnly || !daily) dispatch(navigateBack());
    else dispatch(saveDailyWorkoutWithRpe({ dailyWorkouts: [daily] }, 'tracked', null));
  };
  const stop = buildActionSheet(
    [
      { option: texts.endWorkout, action: complete, hide: viewOnly },
      {
        option: 'Discard',
        destructive: true,
        action: () =>
          dispatch(
            viewOnly || !daily ? navigateBack() : discardDailyWorkoutFromWOD(id, messageID ?? null, daily.status),
          ),
      },
      { option: dialogs.cancel },
    ],
    showSheet,
  );
  return (
    <LandscapeLock>
      <HideTalkingHead />
      <StatusBar hidden />
      <Player
        uri={VideoQuality.extractVideoUri(quality, media)}
        duration={media.duration ?? 0}
        hasEnd={!viewOnly}
        onStop={stop}
        onComplete={complete}
        messageID={messageID}
      />
    </LandscapeLock>
  );
}

interface ButtonProps {
  label: string;
  icon: ImageSourcePropType;
  onPress: () => void;
}
const Control = ({ label, icon, onPress }: ButtonProps) => (
  <Touchable accessibilityLabel={label} onPress={onPress} style={styles.button}>
    <Image source={icon} />
  </Touchable>
);

interface PlayerProps {
  uri: string | undefined;
  /** Seconds. */
  duration: number;
  /** Its end is shown before it is told. */
  hasEnd: boolean;
  onStop: () => void;
  onComplete: () => void;
  /** The post that it was started from. */
  messageID: number | null | undefined;
}
function Player({ uri, duration, hasEnd, onStop, onComplete, messageID }: PlayerProps) {
  const insets = useSafeAreaInsets();
  const { accentColor } = useTheme();
  const video = useRef<VideoHandle>(null);
  const [second, setSecond] = useState(0);
  const { isCovered } = useContext(ScreenContext);
  // It plays at once, but not when a restart has brought back the rating above it.
  const [isPaused, setPaused] = useState(isCovered);
  const [isLoading, setLoading] = useState(true);
  const [hasEnded, setEnded] = useState(false);
  const [isOnTV, setOnTV] = useState(false);
  const [hasControls, setControls] = useState(true);
  const [touches, setTouches] = useState(0);
  useBackButton(() => undefined);
  const [isSliding, setSliding] = useState(false);
  /** Where the thumb was moved to. */
  const aim = useRef(0);
  useEffect(() => {
    if (!hasControls || isSliding) return;
    const hide = setTimeout(() => setControls(false), CONTROLS_TIME);
    return () => clearTimeout(hide);
  }, [hasControls, isSliding, touches]);

  /** Every touch of a control lets them stay. */
  const touch = () => setTouches(touches + 1);
  const seek = (to: number) => {
    touch();
    // Not every video comes with its length.
    const target = Math.min(Math.max(to, 0), duration || Infinity);
    aim.current = target;
    if (!isSliding) video.current?.seek(target);
    setSecond(Math.floor(target));
  };
  /** The video waits for the finger, and goes on from where that lets go. */
  const slide = (begins: boolean) => {
    setSliding(begins);
    if (begins) {
      aim.current = second;
      return;
    }
    video.current?.seek(aim.current);
    setPaused(false);
  };
  const end = () => {
    setPaused(true);
    setOnTV(false);
    setEnded(true);
    const leave = () => {
      onComplete();
      // Whoever could not save, or did not rate, is back at the start.
      setEnded(false);
      setSecond(0);
      setControls(true);
    };
    setTimeout(leave, hasEnd ? END_TIME : 0);
  };
  const inset = { left: insets.left + 16, right: insets.right + 16 };
  return (
    <View style={styles.page}>
      {!hasEnded && (
        <Pressable accessible={false} onPress={() => setControls(!hasControls)} style={StyleSheet.absoluteFill}>
          {uri !== undefined && (
            <Video
              ref={video}
              uri={uri}
              // Nobody is to hear it below a message, nor be taken from there by its end.
              paused={isPaused || isSliding || isCovered}
              isCropped={isTablet()}
              onLoad={() => setLoading(false)}
              onWaiting={setLoading}
              onProgress={(seconds) => setSecond(Math.floor(seconds))}
              onEnd={end}
              onCast={setOnTV}
              style={StyleSheet.absoluteFill}
            />
          )}
          {isOnTV && (
            <View style={styles.onTV}>
              <Image source={images.airplay} />
              <Label style={styles.onTVText}>{texts.airPlaying}</Label>
            </View>
          )}
        </Pressable>
      )}
      <LoadingOverlay inProgress={isLoading && !hasEnded} type="media" overlayColor={colors.shadowWithOpacity} />
      <View style={[styles.ground, styles.remaining, { top: insets.top + 16, left: inset.left }]}>
        <Label fontWeight="bold" style={[styles.shadowed, styles.title]}>
          {texts.remainingTime}
        </Label>
        <NumberLabel role="timer" style={[styles.shadowed, styles.time]}>
          {prepareRemainingTime(Math.max(duration - second, 0))}
        </NumberLabel>
      </View>
      {Boolean(messageID) && (
        <View style={[styles.ground, styles.status, { top: insets.top + 16, right: inset.right }]}>
          <LiveWorkoutStatus messageID={messageID ?? 0} isDuringVideo fetchEvery30Sec textStyle={styles.shadowed} />
        </View>
      )}
      <AnimatedVisibility
        // What cannot be played can still be left.
        visible={(hasControls || isLoading) && !hasEnded}
        styleBuilder={fade}
        style={[styles.controls, inset, { bottom: insets.bottom + 16 }]}
      >
        <Control label="Back 15 seconds" icon={images.skipBack} onPress={() => seek(second - SKIP)} />
        <Control
          label="Stop"
          icon={images.stop}
          onPress={() => {
            touch();
            setPaused(true);
            onStop();
          }}
        />
        <Control
          label={isPaused ? 'Play' : 'Pause'}
          icon={isPaused ? images.play : images.pause}
          onPress={() => {
            touch();
            setPaused(!isPaused);
          }}
        />
        <Control label="Ahead 15 seconds" icon={images.skipAhead} onPress={() => seek(second + SKIP)} />
        <Slider
          accessibilityLabel="Position"
          value={Math.min(second, duration)}
          minimumValue={0}
          maximumValue={Math.max(Math.round(duration), 1)}
          maximumTrackTintColor={colors.grayAluminium}
          thumbImage={images.circle}
          onValueChange={seek}
          onSlide={slide}
          style={styles.slider}
        />
        <CastButton color={colors.white} style={styles.button} />
      </AnimatedVisibility>
      <AnimatedVisibility
        visible={hasEnded && hasEnd}
        styleBuilder={fade}
        style={[styles.end, { backgroundColor: accentColor }]}
      >
        <Image source={workoutIntervalImages.end} />
        <Label role="heading" fontWeight="bold" style={styles.endText}>
          {END_NAME}
        </Label>
      </AnimatedVisibility>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.black },
  /** Videos are often as light as the texts. */
  ground: { position: 'absolute', paddingHorizontal: 12, borderRadius: 8, backgroundColor: colors.photoWithOpacity },
  onTV: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 16,
    backgroundColor: colors.black,
  },
  onTVText: { fontSize: 16, lineHeight: 22, textAlign: 'center', color: colors.white },
  remaining: { paddingVertical: 4, pointerEvents: 'none' },
  status: { maxWidth: '60%' },
  shadowed: {
    color: colors.white,
    textShadowColor: 'rgba(0, 0, 0, 0.4)',
    textShadowOffset: { width: 1, height: 0 },
    textShadowRadius: 3,
  },
  title: { fontSize: 13 },
  time: { fontSize: 29 },
  controls: {
    position: 'absolute',
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 8,
    borderRadius: 16,
    backgroundColor: 'rgba(0, 0, 0, 0.7)',
    pointerEvents: 'auto',
  },
  button: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  slider: { flex: 1, marginHorizontal: 8 },
  end: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', gap: 16 },
  endText: { fontSize: 31, color: colors.white },
});
