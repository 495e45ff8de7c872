import { StyleSheet, View } from 'react-native';
import { useDispatch, useStore } from 'react-redux';
import { navigateBack } from '@/navigation/actions';
import { useClientID } from '@/navigation/useClientID';
import { useKept } from '@/navigation/workflow/useKept';
import type { RootState } from '@/root/types';
import { ListDivider } from '@/ui/components/list/ListParts';
import { SelectableItem } from '@/ui/components/list/SelectableItem';
import { goals } from '@/ui/texts/goals';
import { colors } from '@/ui/theme/colors';
import { updateGoalNutritionType } from '../actions';
import { nutritionGoalTypes } from '../model';
import { editedNutritionGoal } from '../selectors';
import { GoalEditorHeader } from './GoalEditorHeader';

const texts = goals.goalType;

/** What the nutrition goal covers. The cross takes the choice over, with the macros that belong to it. */
export default function NutritionGoalType() {
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  const userID = useClientID();
  const [choice, setChoice] = useKept('choice', () => editedNutritionGoal(store.getState(), userID).goalType);
  const apply = () => {
    dispatch(updateGoalNutritionType(userID, choice));
    dispatch(navigateBack());
  };
  return (
    <View style={styles.page}>
      <GoalEditorHeader title={texts.title} hideHeaderRight onBack={apply} />
      {Object.values(nutritionGoalTypes).map((type) => (
        <View key={type}>
          <SelectableItem
            size="settings"
            text={texts[type]}
            selected={type === choice}
            onPress={() => setChoice(type)}
          />
          <ListDivider offset={16} />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.settingsBackground } });
