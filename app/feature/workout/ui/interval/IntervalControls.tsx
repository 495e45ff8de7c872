import { useEffect } from 'react';
import { Animated, Easing, Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { timerImages } from '@/feature/timer/ui/timerImages';
import { timing, useAnimatedValue } from '@/ui/components/animate';
import { Label } from '@/ui/components/Label';
import ProgressRing from '@/ui/components/progress/ProgressRing';
import { NumberLabel } from '@/ui/components/texts';
import { Touchable } from '@/ui/components/Touchable';
import { useFingerWay } from '@/ui/components/useFingerWay';
import { workoutInterval as texts } from '@/ui/texts/tracking';
import { colors } from '@/ui/theme/colors';
import { prepareRemainingTime } from '@/ui/format/seconds';
import { intervalProgress } from '../../groups';

type Dimming = ReturnType<typeof useDimming>;
interface ButtonProps {
  label: string;
  icon: ImageSourcePropType;
  disabled?: boolean;
  /** There is nothing that it could do. */
  isUseless?: boolean;
  dimming?: Dimming;
  onPress: () => void;
}
const ControlButton = ({ label, icon, disabled = false, isUseless = false, dimming, onPress }: ButtonProps) => (
  <Touchable accessibilityLabel={label} disabled={disabled || isUseless} onPress={onPress} style={styles.button}>
    <Animated.Image source={icon} style={isUseless ? styles.useless : dimming} />
  </Touchable>
);

interface Props {
  total: number;
  /** Seconds. */
  done: number;
  isPaused: boolean;
  isLocked: boolean;
  isFirst: boolean;
  isLast: boolean;
  onPrev: () => void;
  onNext: () => void;
  onPause: () => void;
  onResume: () => void;
  onStop: () => void;
  onLock: (isLocked: boolean) => void;
}

const SWIPE = 40;
const DIMMED = 0.4;

/** Of what rests while the workout is paused. */
function useDimming(isPaused: boolean) {
  const light = useAnimatedValue(isPaused ? DIMMED : 1);
  useEffect(() => timing(light, isPaused ? DIMMED : 1, 300, Easing.linear).start(), [isPaused, light]);
  return { opacity: light };
}

/** How much of the workout is done, and all that steers it. Locked, it only lets itself be unlocked. */
export function IntervalControls(props: Props) {
  const { total, done, isPaused, isLocked, isFirst, isLast, onPrev, onNext, onPause, onResume, onStop, onLock } = props;
  const { begin, wayOf } = useFingerWay();
  const dimming = useDimming(isPaused);
  return (
    <View style={styles.bar}>
      <View style={styles.row}>
        <Animated.View style={[styles.figure, dimming]}>
          <Label style={styles.title}>{texts.remaining}</Label>
          <NumberLabel style={styles.number}>{prepareRemainingTime(total - done)}</NumberLabel>
        </Animated.View>
        <View style={styles.ring}>
          <ProgressRing
            progress={total > 0 ? done / total : 0}
            size={70}
            thickness={3}
            color={isPaused ? colors.orange1 : colors.lightBlue}
            trackColor={colors.targetInputBackground}
          />
          <View style={styles.lock}>
            <ControlButton
              label="Lock"
              icon={timerImages.lock}
              disabled={isPaused}
              dimming={dimming}
              onPress={() => onLock(true)}
            />
          </View>
        </View>
        <Animated.View style={[styles.figure, dimming]}>
          <Label style={styles.title}>{texts.completed}</Label>
          <NumberLabel style={styles.number}>{`${intervalProgress(done, total)}%`}</NumberLabel>
        </Animated.View>
      </View>
      {isLocked ? (
        <View
          onStartShouldSetResponder={() => true}
          onStartShouldSetResponderCapture={begin}
          onResponderRelease={(event) => {
            const { x, y } = wayOf(event);
            if (x >= SWIPE && x > Math.abs(y)) onLock(false);
          }}
          // Assistive tools cannot swipe; a finger has to.
          accessible
          role="button"
          aria-label={texts.swipeToUnlock}
          accessibilityActions={[{ name: 'activate' }]}
          onAccessibilityAction={() => onLock(false)}
          style={[styles.controls, styles.strip]}
        >
          <Image source={timerImages.swipe} />
          <Label style={styles.unlock}>{texts.swipeToUnlock}</Label>
        </View>
      ) : (
        <View style={styles.controls}>
          <ControlButton
            label="Previous"
            icon={timerImages.previous}
            disabled={isPaused}
            isUseless={isFirst}
            onPress={onPrev}
            dimming={dimming}
          />
          <ControlButton label="Stop" icon={timerImages.stop} onPress={onStop} />
          {isPaused ? (
            <ControlButton label="Resume" icon={timerImages.resume} onPress={onResume} />
          ) : (
            <ControlButton label="Pause" icon={timerImages.pause} onPress={onPause} />
          )}
          <ControlButton
            label="Next"
            icon={timerImages.next}
            disabled={isPaused}
            isUseless={isLast}
            onPress={onNext}
            dimming={dimming}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { height: 176, backgroundColor: colors.workoutTimerBackground },
  row: {
    height: 92,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 16,
  },
  figure: { width: 110, alignItems: 'center' },
  title: { fontSize: 12, color: colors.lightGray },
  number: { fontSize: 28, color: colors.white },
  ring: { width: 70, height: 70 },
  lock: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  controls: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-evenly' },
  strip: { justifyContent: 'center', gap: 16 },
  button: { width: 56, height: 56, alignItems: 'center', justifyContent: 'center' },
  useless: { opacity: DIMMED },
  unlock: { fontSize: 17, color: colors.white },
});
