import { Image, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { navigateBack } from '@/navigation/actions';
import { useClientID } from '@/navigation/useClientID';
import { Label } from '@/ui/components/Label';
import { Height, ListItem } from '@/ui/components/list/ListItem';
import { ListDivider, ListTitle } from '@/ui/components/list/ListParts';
import { ListTouchable } from '@/ui/components/list/ListTouchable';
import { useAppSelector } from '@/ui/store';
import { goals } from '@/ui/texts/goals';
import { colors } from '@/ui/theme/colors';
import { useTheme } from '@/ui/theme/theme';
import { updateGoalMealTracking } from '../actions';
import { mealTrackingTypes } from '../model';
import { editedNutritionGoal } from '../selectors';
import { GoalEditorHeader } from './GoalEditorHeader';

interface Props {
  title: string;
  description: string;
  selected: boolean;
  onPress: () => void;
}

function MealTrackingRow({ title, description, selected, onPress }: Props) {
  const { accentColor } = useTheme();
  return (
    <ListTouchable role="radio" aria-checked={selected} onPress={onPress}>
      <ListItem size="dynamic">
        <View style={styles.row}>
          <View style={styles.texts}>
            <ListTitle lines={0}>{title}</ListTitle>
            <Label numberOfLines={1} style={styles.description}>
              {description}
            </Label>
          </View>
          {selected && (
            <Image
              source={require('@/ui/components/list/images/rectangle.png')}
              tintColor={accentColor}
              style={styles.mark}
            />
          )}
        </View>
      </ListItem>
    </ListTouchable>
  );
}

/** How the meals that count towards the goal are tracked. A tap holds at once. */
export default function MealTracking() {
  const dispatch = useDispatch();
  const userID = useClientID();
  const chosen = useAppSelector((state) => editedNutritionGoal(state, userID).trackingType);
  return (
    <View style={styles.page}>
      <GoalEditorHeader title={goals.goalType.title} hideHeaderRight onBack={() => dispatch(navigateBack())} />
      {Object.values(mealTrackingTypes).map((type) => (
        <View key={type}>
          <MealTrackingRow
            {...goals.mealTrackingType[type]}
            selected={type === chosen}
            onPress={() => dispatch(updateGoalMealTracking(userID, type))}
          />
          <ListDivider offset={16} />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.settingsBackground },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: Height.Large, paddingVertical: 8 },
  texts: { flex: 1, gap: 2 },
  description: { fontSize: 13, lineHeight: 18, color: colors.gray3 },
  mark: { width: 22, height: 22, resizeMode: 'contain' },
});
