import { useEffect } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { isDeepEqual } from '@/core/isDeepEqual';
import { navigateTo } from '@/navigation/actions';
import { useWorkflowRoute } from '@/navigation/workflow/useWorkflowRoute';
import { Label } from '@/ui/components/Label';
import { ListDivider } from '@/ui/components/list/ListParts';
import { ListSection } from '@/ui/components/list/ListSection';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { ScrollView } from '@/ui/components/scrolling';
import { SettingsListItem } from '@/ui/components/settingsList/SettingsListItem';
import { useAppSelector } from '@/ui/store';
import { goals } from '@/ui/texts/goals';
import { colors } from '@/ui/theme/colors';
import { resetGoalNutrition, saveNutritionGoal, updateGoalNutrition } from '../actions';
import { mealTrackingTypes } from '../model';
import { MACROS_OF, withCalories } from '../macros';
import { newNutritionGoal, toEditedGoal } from '../nutritionGoal';
import { editedNutritionGoal, findNutritionGoal } from '../selectors';
import { MACRO_LABELS } from '../tileData';
import { GoalNumberRow } from './editor/GoalNumberRow';
import { useGoalEditor } from './editor/useGoalEditor';
import { GoalEditorHeader } from './GoalEditorHeader';

const texts = goals.nutrition;

/** What a client is to eat in a day. Its parts have screens of their own. */
export default function NutritionGoal() {
  const dispatch = useDispatch();
  const { userID, save, isSaving, close } = useGoalEditor();
  const edited = useAppSelector((state) => editedNutritionGoal(state, userID));
  const known = useAppSelector((state) => findNutritionGoal(state, userID));
  useWorkflowRoute(!isDeepEqual(edited, known ? toEditedGoal(known) : newNutritionGoal));
  const { id, goalType, ...data } = edited;
  // However the editor is left, the next one begins anew.
  useEffect(() => () => void dispatch(resetGoalNutrition(userID)), [dispatch, userID]);
  const submit = () => {
    Keyboard.dismiss();
    save(saveNutritionGoal(id, userID, data));
  };
  const { caloricGoal } = data;
  // The service may know more trackers than the app.
  const tracking = Object.values(mealTrackingTypes).find((type) => type === data.trackingType);
  return (
    <View style={styles.page}>
      <GoalEditorHeader
        title={texts.title}
        isNew={id === null}
        disabled={!Number(caloricGoal)}
        isSaving={isSaving}
        onSave={submit}
        onBack={close}
      />
      <View style={styles.page}>
        <ScrollView keyboardShouldPersistTaps="handled">
          <ListSection title={texts.nutritionHeader} />
          <SettingsListItem
            title="Type"
            value={goals.goalType[goalType]}
            onPress={() => dispatch(navigateTo('NutritionGoalType'))}
          />
          <ListDivider offset={16} />
          <GoalNumberRow
            title="Calories"
            placeholder={2400}
            value={caloricGoal}
            onChange={(text) => dispatch(updateGoalNutrition(userID, withCalories(data, goalType, text)))}
          />
          {MACROS_OF[goalType].map((macro) => (
            <View key={macro}>
              <ListDivider offset={16} />
              <SettingsListItem
                title={MACRO_LABELS[macro]}
                value={`${data[`${macro}Grams`] ?? 0}g\u00A0\u00A0\u00A0${data[`${macro}Percent`] ?? 0}%`}
                onPress={() => dispatch(navigateTo('Macros'))}
              />
            </View>
          ))}
          <ListDivider />
          <ListSection title={texts.mealTrackingHeader} />
          <SettingsListItem
            title="Track"
            value={tracking ? goals.mealTrackingType[tracking].short : ''}
            onPress={() => dispatch(navigateTo('MealTracking'))}
          />
          <ListDivider />
          {tracking && <Label style={styles.explanation}>{texts[tracking]}</Label>}
        </ScrollView>
        <LoadingOverlay inProgress={isSaving} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.settingsBackground },
  explanation: { padding: 16, fontSize: 13, lineHeight: 18, color: colors.gray3 },
});
