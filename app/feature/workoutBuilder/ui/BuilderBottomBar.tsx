import { StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch } from 'react-redux';
import { navigateTo } from '@/navigation/actions';
import { Icon } from '@/platform/icon';
import { Label } from '@/ui/components/Label';
import { Touchable } from '@/ui/components/Touchable';
import { colors } from '@/ui/theme/colors';
import { useTheme } from '@/ui/theme/theme';
import { addRest, deleteSelectedExercises, groupSelectedExercises } from '../actions';
import { isSet, type GroupType } from '../model';
import type { BuiltWorkout } from '../reducer';
import { barImages } from './builderImages';

interface ButtonProps {
  icon: ImageSourcePropType;
  text: string;
  label: string;
  disabled?: boolean;
  onPress: () => void;
}
function BarButton({ icon, text, label, disabled = false, onPress }: ButtonProps) {
  const { color, disabledColor } = useTheme().bottomBar.button.text;
  const own = disabled ? disabledColor : color;
  return (
    <Touchable accessibilityLabel={label} disabled={disabled} onPress={onPress} style={styles.button}>
      <Icon source={icon} color={own} style={styles.icon} />
      <Label style={[styles.text, { color: own }]}>{text}</Label>
    </Touchable>
  );
}

/** Opens the search for more exercises. */
export const toExerciseSearch = () => navigateTo('SearchBuilderExercises', { transition: { type: 'slideVertical' } });

/** A group takes in only rows, and groups of its own kind. */
const mayGroup = ({ data, selected }: BuiltWorkout, type: GroupType) =>
  selected.length > 1 &&
  data.every((item) => !isSet(item) || item.supersetType === type || !selected.includes(item.listTrackingId));

/** What can be done with the selected rows, and what can be added. */
export function BuilderBottomBar({ workout }: { workout: BuiltWorkout }) {
  const dispatch = useDispatch();
  const { bottom } = useSafeAreaInsets();
  const { backgroundColor } = useTheme().bottomBar;
  const { type, selected, restRowTime } = workout;
  const grouping = (kind: GroupType) => ({
    icon: barImages[kind],
    disabled: !mayGroup(workout, kind),
    onPress: () => dispatch(groupSelectedExercises(kind)),
  });
  return (
    <View style={[styles.bar, { backgroundColor, paddingBottom: bottom }]}>
      <View style={styles.side}>
        {type !== 'workoutCircuit' && (
          <BarButton {...grouping('superset')} text="Superset" label="Group as a superset" />
        )}
        {type === 'workoutRegular' && <BarButton {...grouping('circuit')} text="Circuit" label="Group as a circuit" />}
        <BarButton
          icon={barImages.delete}
          text="Delete"
          label="Delete selected"
          disabled={selected.length === 0}
          onPress={() => dispatch(deleteSelectedExercises())}
        />
      </View>
      <View style={styles.side}>
        <BarButton
          icon={barImages.addRest}
          text="+ Rest"
          label="Add rest"
          onPress={() => dispatch(addRest(restRowTime))}
        />
        <BarButton
          icon={barImages.addExercise}
          text="+ Exercise"
          label="Add exercise"
          onPress={() => dispatch(toExerciseSearch())}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: 4,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.listSeparatorColor,
  },
  side: { flexDirection: 'row' },
  button: { height: 54, minWidth: 56, paddingHorizontal: 4, alignItems: 'center', justifyContent: 'center', gap: 2 },
  icon: { width: 24, height: 24 },
  text: { fontSize: 12, lineHeight: 16 },
});
