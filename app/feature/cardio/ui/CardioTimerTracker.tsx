import { useEffect, useEffectEvent, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useDispatch, useStore } from 'react-redux';
import { useAge } from '@/feature/profile/ui/useProfileOf';
import { units as longUnits } from '@/base/settings/units';
import { CountdownOverlay } from '@/feature/timer/ui/CountdownOverlay';
import { timerImages } from '@/feature/timer/ui/timerImages';
import { useTimer } from '@/feature/timer/useTimer';
import { useToday } from '@/ui/components/useToday';
import { getDayLabel } from '@/ui/format/datetime';
import { prepareTimeForRender } from '@/ui/format/seconds';
import { navigateBack, replaceTo } from '@/navigation/actions';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import type { ScreenProps } from '@/navigation/model';
import { useKept } from '@/navigation/workflow/useKept';
import { useWorkflowRoute } from '@/navigation/workflow/useWorkflowRoute';
import { showAlert } from '@/platform/alert';
import { keepAwake } from '@/platform/keepAwake';
import type { RootState } from '@/root/types';
import { IconButton } from '@/ui/components/IconButton';
import { Label } from '@/ui/components/Label';
import { AnimatedVisibility, fade } from '@/ui/components/motion/AnimatedVisibility';
import { ScrollView } from '@/ui/components/scrolling';
import { buildActionSheet } from '@/ui/components/sheet/actionSheet';
import { useActionSheet } from '@/ui/components/sheet/ActionSheetProvider';
import { NumberLabel } from '@/ui/components/texts';
import { useBackButton } from '@/ui/components/useBackButton';
import { useFingerWay } from '@/ui/components/useFingerWay';
import { cardioImages } from '@/ui/media/cardioImages';
import { textToSpeech } from '@/ui/media/textToSpeech';
import { useAppSelector } from '@/ui/store';
import { dialogs } from '@/ui/texts/dialogs';
import { cardio as texts } from '@/ui/texts/tracking';
import { colors } from '@/ui/theme/colors';
import type { CardioEntry } from '../model';
import { getTargetDetailData } from '../targets';
import { CardioInfo } from './CardioInfo';

const DAY = 24 * 3600;
/** "0:05:09", as a clock would say it. */
function toClock(milliseconds: number): string {
  const seconds = Math.floor(milliseconds / 1000) % DAY;
  return `${Math.floor(seconds / 3600)}:${prepareTimeForRender(seconds)}`;
}

/** Times a cardio session. It runs on while the app is away, and can only be left by ending or discarding it. */
export default function CardioTimerTracker({ params: { id } }: ScreenProps<'CardioTimerTracker'>) {
  const dispatch = useDispatch();
  const today = useToday();
  const entry = useAppSelector(({ cardio }) => cardio.cardioById[id]);
  const before = useAppSelector(({ timer }) => timer.cardioTimer?.elapsedTime ?? 0);
  const [isCounting, setCounting] = useState(before === 0);
  useBackButton(() => undefined);
  useEffect(() => textToSpeech.initTts(), []);
  const end = (seconds: number) =>
    dispatch(
      replaceTo('CardioInputsData', {
        id,
        time: seconds,
        transition: { type: 'none' },
      }),
    );
  return (
    <View style={styles.page}>
      <Header
        {...buildHeaderProps({ headerTitle: entry ? getDayLabel(entry.date, today) : 'Cardio', headerLeft: null })}
      />
      {isCounting ? (
        <CountdownOverlay duration={3} startText={texts.start} handleCloseOverlay={() => setCounting(false)} />
      ) : (
        <Tracker entry={entry} onEnd={end} />
      )}
    </View>
  );
}

function Tracker({ entry, onEnd }: { entry: CardioEntry | undefined; onEnd: (seconds: number) => void }) {
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  const showSheet = useActionSheet();
  const userAge = useAge();
  const { unitDistance } = useAppSelector(longUnits);
  useWorkflowRoute();
  /** Held by the user, or about to be ended: so it comes back after a restart. */
  const [isHeld, setHeld] = useKept('isPaused', false);
  const [isPaused, setPaused] = useState(isHeld);
  const [isLocked, setLocked] = useState(false);
  const [ticked, setTicked] = useState<number | null>(null);
  const { stored, startStopwatch, resumeStopwatch, pause, stop } = useTimer('cardioTimer', { watch: setTicked });
  const elapsed = ticked ?? stored?.elapsedTime ?? 0;

  /** Where it stood when the screen was left. */
  const start = useEffectEvent(() => {
    if (isPaused) return;
    const { elapsedTime = 0, timestamp = Date.now() } = stored ?? {};
    if (elapsedTime > 0) resumeStopwatch(Date.now() - timestamp + elapsedTime);
    else startStopwatch();
  });
  useEffect(() => start(), []);
  useEffect(() => keepAwake(), []);
  // However the screen is left, the next session starts from nothing.
  useEffect(() => stop, [stop]);

  const hold = (next: boolean) => {
    setPaused(next);
    setHeld(next);
    textToSpeech.readText(next ? texts.workoutPaused : texts.workoutResume);
    if (next) pause();
    else resumeStopwatch();
  };
  const leave = () => void dispatch(navigateBack());
  const goOn = () => setHeld(false);
  const discard = () => {
    pause();
    showAlert(texts.discardText, '', [
      {
        text: dialogs.cancel,
        style: 'cancel',
        onPress: () => {
          goOn();
          resumeStopwatch();
        },
      },
      { text: 'Discard', style: 'destructive', onPress: leave },
    ]);
  };
  const showMenu = buildActionSheet(
    [
      {
        option: texts.endWorkout,
        // The time ran on while the sheet was open.
        action: () => onEnd(Math.round((store.getState().timer.cardioTimer?.elapsedTime ?? 0) / 1000)),
      },
      { option: 'Discard', destructive: true, action: discard },
      { option: dialogs.cancel, action: goOn },
    ],
    showSheet,
  );
  const askToEnd = () => {
    setHeld(true);
    showMenu();
  };

  const { begin, wayOf } = useFingerWay();
  const { exerciseID = 0, name, status, targetDetail } = entry ?? {};
  const target = (targetDetail?.time ?? 0) * 1000;
  // The second that has begun still counts.
  const left = target - elapsed + (ticked === null ? 0 : 1000);
  return (
    <>
      <ScrollView contentContainerStyle={styles.info}>
        <CardioInfo
          title={name}
          exerciseImage={cardioImages[exerciseID]}
          {...(status !== 'tracked' &&
            targetDetail && {
              targetDetail: getTargetDetailData({ stats: targetDetail, unitDistance, exerciseID, userAge }),
            })}
        />
      </ScrollView>
      <View
        onStartShouldSetResponderCapture={begin}
        onMoveShouldSetResponder={(event) => isLocked && wayOf(event).x > 40}
        onResponderGrant={() => setLocked(false)}
        style={styles.panel}
      >
        <NumberLabel aria-label={`Time ${toClock(elapsed)}`} style={styles.time}>
          {elapsed === 0 && ticked === null ? '00:00' : toClock(elapsed)}
        </NumberLabel>
        {target > 0 && (
          <Label style={styles.left}>
            {elapsed > target ? texts.targetReached : `${texts.timeLeft} ${toClock(left)}`}
          </Label>
        )}
        {isLocked ? (
          <View
            // Assistive tools cannot swipe; a finger has to.
            accessible
            role="button"
            aria-label={texts.swipeToUnlock}
            accessibilityActions={[{ name: 'activate' }]}
            onAccessibilityAction={() => setLocked(false)}
            style={[styles.buttons, styles.locked]}
          >
            <Image source={timerImages.unlock} />
            <Label style={styles.unlock}>{texts.swipeToUnlock}</Label>
          </View>
        ) : (
          <View style={styles.buttons}>
            <IconButton label="Stop" icon={timerImages.stop} onPress={askToEnd} />
            <IconButton label="Lock" icon={timerImages.lock} onPress={() => setLocked(true)} />
            <IconButton label="Pause" icon={timerImages.pause} onPress={() => hold(true)} />
          </View>
        )}
      </View>
      <AnimatedVisibility visible={isPaused} styleBuilder={fade} style={styles.paused}>
        <Label role="heading" fontWeight="bold" style={styles.pausedText}>
          {texts.workoutPaused}
        </Label>
        <IconButton label="Resume" icon={require('./images/icPlay.png')} onPress={() => hold(false)} />
      </AnimatedVisibility>
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  info: { flexGrow: 1, justifyContent: 'center', paddingVertical: 24 },
  panel: { alignItems: 'center', paddingTop: 24, paddingBottom: 32, backgroundColor: colors.dark },
  time: { fontSize: 72, color: colors.white },
  left: { fontSize: 17, color: colors.white },
  buttons: {
    minHeight: 64,
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-evenly',
    marginTop: 16,
  },
  locked: { justifyContent: 'center', gap: 16 },
  unlock: { fontSize: 17, color: colors.white },
  paused: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 32,
    backgroundColor: colors.countDownOverlayColor,
    pointerEvents: 'auto',
  },
  pausedText: { fontSize: 28, color: colors.white },
});
