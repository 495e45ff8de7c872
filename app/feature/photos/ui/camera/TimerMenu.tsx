import { StyleSheet, View } from 'react-native';
import { Label } from '@/ui/components/Label';
import { FINGER, Touchable } from '@/ui/components/Touchable';
import { colors } from '@/ui/theme/colors';
import { TIMERS } from '../../cameraSettings';

export const toTimerText = (seconds: number) => (seconds === 0 ? 'Off' : `${seconds}s`);

/** Chooses after how many seconds the picture is taken. */
export const TimerMenu = ({ time, onSelect }: { time: number; onSelect: (seconds: number) => void }) => (
  <View role="radiogroup" aria-label="Timer" style={styles.row}>
    {TIMERS.map((seconds) => (
      <Touchable
        key={seconds}
        role="radio"
        aria-checked={seconds === time}
        onPress={() => onSelect(seconds)}
        style={styles.choice}
      >
        <Label style={[styles.text, seconds === time && styles.chosen]}>{toTimerText(seconds)}</Label>
      </Touchable>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  choice: { minWidth: FINGER, height: FINGER, alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: 20, color: colors.white },
  chosen: { color: colors.red },
});
