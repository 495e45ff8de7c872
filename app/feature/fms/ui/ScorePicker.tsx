import { StyleSheet, View } from 'react-native';
import { CloseArea } from '@/ui/components/overlay/CloseArea';
import { Layer } from '@/ui/components/overlay/Layer';
import { Portal } from '@/ui/components/overlay/portal';
import { NumberLabel } from '@/ui/components/texts';
import { Touchable } from '@/ui/components/Touchable';
import { useBackButton } from '@/ui/components/useBackButton';
import { colors } from '@/ui/theme/colors';
import type { FmsInput } from '../testTable';
import { passText } from './values';

export type ScoreInput = Exclude<FmsInput, 'length'>;

const CHOICES: Record<ScoreInput, { value: number; text: string; label: string }[]> = {
  int: [3, 2, 1, 0].map((value) => ({ value, text: String(value), label: String(value) })),
  pass: [
    { value: 1, text: passText(1), label: 'Plus' },
    { value: 0, text: passText(0), label: 'Minus' },
  ],
};

interface Props {
  input: ScoreInput;
  onPick: (value: number) => void;
  onClose: () => void;
}

/** Large scores over the whole screen: they are chosen while somebody moves. */
export function ScorePicker({ input, onPick, onClose }: Props) {
  useBackButton(onClose, true);
  return (
    <Portal>
      <Layer aria-label="Score" style={StyleSheet.absoluteFill}>
        <CloseArea onPress={onClose} style={styles.ground} />
        <View style={styles.choices}>
          {CHOICES[input].map(({ value, text, label }) => (
            <Touchable key={value} accessibilityLabel={label} onPress={() => onPick(value)} style={styles.choice}>
              <NumberLabel style={styles.text}>{text}</NumberLabel>
            </Touchable>
          ))}
        </View>
      </Layer>
    </Portal>
  );
}

const SIZE = 104;

const styles = StyleSheet.create({
  ground: { backgroundColor: colors.black, opacity: 0.9 },
  choices: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 24, pointerEvents: 'box-none' },
  choice: {
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.lightBlue,
    overflow: 'hidden',
  },
  text: { fontSize: 62, lineHeight: 70, color: colors.white },
});
