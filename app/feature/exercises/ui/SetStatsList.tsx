import { StyleSheet, View } from 'react-native';
import type { ExerciseStat, SupersetType, WorkoutType } from '@/api/workoutRecord';
import { unitsShort, units as longUnits } from '@/base/settings/units';
import type { UserUnits } from '@/core/units';
import { buildStatItems, type CardioStats } from '@/feature/cardio/stats';
import { circuit } from '@/feature/workout/groups';
import { Label } from '@/ui/components/Label';
import { valuesToString } from '@/ui/format/numbers';
import { useAppSelector } from '@/ui/store';
import { colors } from '@/ui/theme/colors';

const Line = ({ label, text, width }: { label: string; text: string; width: number }) => (
  <View style={styles.line}>
    <Label style={[styles.label, { minWidth: width }]}>{label}</Label>
    <Label style={styles.text}>{text}</Label>
  </View>
);

interface SetProps {
  sets?: readonly ExerciseStat[] | null | undefined;
  /** Gets the figures as texts, "-" for what is missing. */
  buildText: (figures: Partial<Record<string, string>>, units: UserUnits) => string;
  type?: WorkoutType;
  supersetType?: SupersetType | undefined;
  /** Leaves out the sets without a text. */
  availableOnly?: boolean;
}
/** One line for each set, or for each round of a circuit. */
export function SetStatsList({ sets, buildText, type, supersetType, availableOnly = false }: SetProps) {
  const units = useAppSelector((state) => longUnits(state));
  const isCircuit = circuit(type, supersetType);
  return (sets ?? []).map(({ id: _id, setID, ...figures }, i) => {
    const text = buildText(valuesToString(figures as Record<string, number | string | null>, '-'), units);
    if (availableOnly && text === '') return null;
    return (
      <Line key={i} label={`${isCircuit ? 'Round' : 'Set'} ${setID || ''}`} text={text} width={isCircuit ? 70 : 44} />
    );
  });
}

/** What a cardio exercise tells of itself. */
export function CardioStatsList({ stats }: { stats: CardioStats }) {
  const short = useAppSelector(unitsShort);
  const items = buildStatItems(stats, short);
  return items.map(({ name, title, value, rawValue, specialUnit }) => (
    // A rower's pace for one metre would read 0.
    <Line key={name} label={title} text={specialUnit ? `${rawValue} ${specialUnit}` : value} width={80} />
  ));
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: 12, paddingVertical: 2 },
  label: { fontSize: 14, lineHeight: 20, color: colors.gray3 },
  text: { flex: 1, fontSize: 14, lineHeight: 20, color: colors.dark },
});
