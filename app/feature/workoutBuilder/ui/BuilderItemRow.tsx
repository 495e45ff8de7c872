import { Image, StyleSheet, View } from 'react-native';
import { ExerciseImage } from '@/feature/exercises/ui/ExerciseImage';
import { previewImages } from '@/feature/workout/ui/preview/images';
import { useRowMoves } from '@/ui/components/draggableSectionList/DragRow';
import { Label } from '@/ui/components/Label';
import { LinkButton } from '@/ui/components/LinkButton';
import { FINGER, Touchable } from '@/ui/components/Touchable';
import { colors } from '@/ui/theme/colors';
import { choiceImages } from '@/ui/media/choiceImages';
import { isGroupRow, type BuilderListRow, type BuilderRowSlot, type ExerciseListRow, type SlotType } from '../rows';

export type OnItemClick = (what: SlotType | 'select' | 'ungroup' | 'openExercise', row: BuilderListRow) => void;

interface SlotProps {
  slot: BuilderRowSlot;
  /** What the value is, where its text does not say it. */
  meaning?: string;
  /** Of the row, whose ground is tinted then. */
  selected: boolean;
  onPress: (type: SlotType) => void;
}
function Slot({ slot: { text, type, hidden, disabled }, meaning = '', selected, onPress }: SlotProps) {
  if (hidden) return null;
  return (
    <Touchable
      disabled={disabled}
      accessibilityLabel={`${text}${meaning}`}
      hitSlop={{ top: 6, bottom: 6 }}
      onPress={() => onPress(type)}
      style={[
        styles.slot,
        selected && styles.slotOnTint,
        (type === 'target' || type === 'cardioTarget') && styles.wide,
      ]}
    >
      {type === 'restTime' && (
        <Image source={previewImages.inlineRest} tintColor={colors.lightBlue} style={styles.clock} />
      )}
      <Label style={styles.slotText}>{text}</Label>
    </Touchable>
  );
}

interface RowProps<Row> {
  row: Row;
  onPress: OnItemClick;
}

function SelectionMark({ row, name, onPress }: RowProps<BuilderListRow> & { name: string }) {
  const { selected } = row;
  return (
    <Touchable
      role="checkbox"
      aria-checked={selected}
      accessibilityLabel={`Select ${name}`}
      onPress={() => onPress('select', row)}
      style={[styles.mark, isGroupRow(row) && styles.inGroup]}
    >
      <Image source={selected ? choiceImages.selected : choiceImages.nonSelectedDot} tintColor={colors.lightBlue} />
    </Touchable>
  );
}

function ExerciseRow({ row, isInGroup = false, onPress }: RowProps<ExerciseListRow> & { isInGroup?: boolean }) {
  const { item, duration, target, rest } = row;
  const { exercise, type } = item;
  const moves = useRowMoves();
  const answers = { selected: row.selected, onPress: (slot: SlotType) => onPress(slot, row) };
  return (
    <View style={[styles.row, row.selected && styles.selected]}>
      {isInGroup ? <View style={styles.inGroup} /> : <SelectionMark row={row} name={exercise.name} onPress={onPress} />}
      <View style={styles.content}>
        <Touchable
          {...(!isInGroup && moves)}
          disabled={type === 'rest'}
          accessibilityLabel={exercise.name}
          onPress={() => onPress('openExercise', row)}
          style={styles.exercise}
        >
          <ExerciseImage def={exercise} />
          <Label numberOfLines={2} style={styles.name}>
            {exercise.name}
          </Label>
        </Touchable>
        <View style={styles.slots}>
          <Slot slot={duration} {...answers} />
          <Slot slot={target} {...answers} />
          <Slot slot={rest} meaning=" rest" {...answers} />
        </View>
      </View>
    </View>
  );
}

/** An exercise, a rest or a group, with all that can be changed in its place. */
export function BuilderItemRow({ row, onPress }: RowProps<BuilderListRow>) {
  const moves = useRowMoves();
  if (!isGroupRow(row)) return <ExerciseRow row={row} onPress={onPress} />;
  const name = row.item.supersetType === 'circuit' ? 'Circuit' : 'Superset';
  return (
    <View style={[styles.group, { borderLeftColor: row.dividerColor }]}>
      <View style={[styles.groupHeader, row.selected && styles.selected]}>
        <SelectionMark row={row} name={name} onPress={onPress} />
        <View {...moves} accessible={false} style={styles.groupTitle}>
          <Label role="heading" fontWeight="bold" style={styles.name}>
            {name}
          </Label>
          <Slot slot={row.duration} selected={row.selected} onPress={(type) => onPress(type, row)} />
        </View>
        <LinkButton text="Ungroup" onPress={() => onPress('ungroup', row)} />
      </View>
      {row.exercises.map((member) => (
        <ExerciseRow key={member.key} row={member} isInGroup onPress={onPress} />
      ))}
    </View>
  );
}

const MARK = 52;
const GROUP_LINE = 4;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    backgroundColor: colors.white,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.listSeparatorColor,
  },
  selected: { backgroundColor: colors.highlightColor },
  mark: { width: MARK, minHeight: MARK, alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center' },
  /** In line with the rows outside. */
  inGroup: { width: MARK - GROUP_LINE, paddingRight: GROUP_LINE },
  content: { flex: 1, paddingVertical: 8, paddingRight: 16, gap: 8 },
  exercise: { minHeight: FINGER, flexDirection: 'row', alignItems: 'center', gap: 12 },
  name: { flexShrink: 1, fontSize: 17, lineHeight: 22, color: colors.dark },
  slots: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  slot: {
    minHeight: 32,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 12,
    borderRadius: 16,
    backgroundColor: colors.accentTint,
  },
  slotOnTint: { backgroundColor: colors.white },
  /** A long one gets a line of its own. */
  wide: { maxWidth: '100%', paddingVertical: 6 },
  clock: { width: 16, height: 16 },
  slotText: { flexShrink: 1, fontSize: 15, lineHeight: 20, color: colors.lightBlue },
  group: { borderLeftWidth: GROUP_LINE },
  groupHeader: { flexDirection: 'row', alignItems: 'center', paddingRight: 16, backgroundColor: colors.white },
  groupTitle: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12 },
});
