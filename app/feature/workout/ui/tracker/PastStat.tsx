import { Keyboard, StyleSheet, View } from 'react-native';
import { Label } from '@/ui/components/Label';
import { MeasureView } from '@/ui/components/measure';
import { Touchable } from '@/ui/components/Touchable';
import { colors } from '@/ui/theme/colors';
import { useTrackerForm } from './form';

interface Props {
  text: string;
  exerciseID: number;
  /** The hints point at it. */
  isHinted?: boolean;
  /** It could not be loaded. */
  isFailed?: boolean;
}

/** At the right of a set: what was done the last time. */
export function PastStat({ text, exerciseID, isHinted = false, isFailed = false }: Props) {
  const { openDetails, retryPast, measurePast } = useTrackerForm();
  if (isFailed)
    return (
      <View style={styles.past}>
        <Touchable accessibilityLabel="Load the last results again" hitSlop={14} onPress={retryPast}>
          <Label style={styles.text}>Retry</Label>
        </Touchable>
      </View>
    );
  if (text === '') return null;
  const link = (
    <Touchable
      accessibilityLabel={`Last time: ${text}`}
      hitSlop={14}
      onPress={() => {
        Keyboard.dismiss();
        openDetails(exerciseID);
      }}
    >
      <Label style={styles.text}>{text}</Label>
    </Touchable>
  );
  return <View style={styles.past}>{isHinted ? <MeasureView onMeasure={measurePast}>{link}</MeasureView> : link}</View>;
}

const styles = StyleSheet.create({
  past: { flex: 1, alignItems: 'flex-end' },
  text: { fontSize: 14, textAlign: 'right', color: colors.lightBlue },
});
