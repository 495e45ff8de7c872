import { KeyboardAvoidingView, StyleSheet, View } from 'react-native';
import { useKept } from '@/navigation/workflow/useKept';
import { os } from '@/platform/os';
import { Label } from '@/ui/components/Label';
import { ScrollView } from '@/ui/components/scrolling';
import { Slider } from '@/ui/components/sheet/Slider';
import { Touchable } from '@/ui/components/Touchable';
import { useBackButton } from '@/ui/components/useBackButton';
import { colors } from '@/ui/theme/colors';
import { TargetModal, TargetPickerHeader } from './TargetModal';
import { OwnTextTarget } from './TargetFields';

// Pickers for the rows of a workout. None hides itself: the caller does, on either answer.

interface Props<Applied> {
  visible?: boolean;
  onApply: (applied: Applied) => void;
  onClose: () => void;
}

const MAX_SETS = 30;

interface SetProps extends Props<{ sets: number }> {
  value?: number;
  /** Of a circuit there are rounds. */
  type?: 'round' | 'set';
}
function SetPage({ value = 3, type = 'set', onApply, onClose }: SetProps) {
  const [sets, setSets] = useKept('sets', value);
  useBackButton(onClose);
  return (
    <>
      <TargetPickerHeader onClose={onClose} onApply={() => onApply({ sets })} />
      <View style={styles.centered}>
        <Label style={styles.count}>{`${sets} ${type}${sets === 1 ? '' : 's'}`}</Label>
        <Slider
          accessibilityLabel={type === 'round' ? 'Rounds' : 'Sets'}
          value={sets}
          minimumValue={1}
          maximumValue={MAX_SETS}
          minimumTrackTintColor={colors.lightBlue5}
          onValueChange={(position) => setSets(Math.floor(position))}
          style={styles.slider}
        />
      </View>
    </>
  );
}
export const SetPicker = ({ visible = false, ...page }: SetProps) => (
  <TargetModal visible={visible}>
    <SetPage {...page} />
  </TargetModal>
);

/** Seconds, in two columns. */
const INTERVALS = [5, 10, 15, 20, 25, 30, 35, 40, 45, 50, 55].map((left, i) => [
  left,
  [60, 90, 120, 180, 240, 300, 600, 900, 1200, 1500, 1800][i] ?? 0,
]);
const toText = (seconds: number) => (seconds < 120 ? `${seconds} s` : `${seconds / 60} m`);

const Cell = ({ children, onPress }: { children: string; onPress: () => void }) => (
  <Touchable onPress={onPress} style={styles.cell}>
    <Label style={styles.cellText}>{children}</Label>
  </Touchable>
);

type Interval = { intervalTime: number } | { restTime: number | null };
interface IntervalProps extends Props<Interval> {
  /** A time to rest, which can be none. */
  rest?: boolean;
}
function IntervalPage({ rest = false, onApply, onClose }: IntervalProps) {
  useBackButton(onClose);
  return (
    <>
      <TargetPickerHeader onClose={onClose} />
      <ScrollView style={styles.page} contentContainerStyle={styles.grid}>
        {INTERVALS.map((row) => (
          <View key={row[0]} style={styles.row}>
            {row.map((seconds) => (
              <Cell key={seconds} onPress={() => onApply(rest ? { restTime: seconds } : { intervalTime: seconds })}>
                {toText(seconds)}
              </Cell>
            ))}
          </View>
        ))}
        {rest && <Cell onPress={() => onApply({ restTime: null })}>None</Cell>}
      </ScrollView>
    </>
  );
}
export const IntervalPicker = ({ visible = false, ...page }: IntervalProps) => (
  <TargetModal visible={visible}>
    <IntervalPage {...page} />
  </TargetModal>
);

interface TextProps extends Props<{ target: string }> {
  text?: string;
  /** Help under the field. */
  instructions?: string;
}
function TextPage({ text: initial = '', instructions = '', onApply, onClose }: TextProps) {
  const [text, setText] = useKept('target', initial);
  useBackButton(onClose);
  return (
    <>
      <TargetPickerHeader onClose={onClose} onApply={() => onApply({ target: text })} />
      <KeyboardAvoidingView behavior="padding" enabled={os === 'ios'} style={styles.centered}>
        <OwnTextTarget text={text} onChange={(changed) => setText(changed.text)} />
        <Label style={styles.instructions}>{instructions}</Label>
      </KeyboardAvoidingView>
    </>
  );
}
export const TextTarget = ({ visible = false, ...page }: TextProps) => (
  <TargetModal visible={visible}>
    <TextPage {...page} />
  </TargetModal>
);

const styles = StyleSheet.create({
  centered: { flex: 1, justifyContent: 'center', alignItems: 'center' },
  count: { marginBottom: 16, fontSize: 18, textAlign: 'center', color: colors.white },
  slider: { width: '80%' },
  page: { flex: 1 },
  grid: { flexGrow: 1, alignSelf: 'center', width: '60%', paddingVertical: '12%' },
  row: { flexDirection: 'row' },
  cell: { flexGrow: 1, flexBasis: 0, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  cellText: { fontSize: 22, textAlign: 'center', color: colors.white },
  instructions: { width: 300, marginVertical: 8, fontSize: 14, color: colors.lightGray },
});
