import { StyleSheet, View } from 'react-native';
import { GoalEditorHeader } from '@/feature/goals/ui/GoalEditorHeader';
import type { ScreenProps } from '@/navigation/model';
import { ListSection } from '@/ui/components/list/ListSection';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { PickerModal } from '@/ui/components/picker/PickerModal';
import { ScrollView } from '@/ui/components/scrolling';
import { SettingsListItem } from '@/ui/components/settingsList/SettingsListItem';
import { habit } from '@/ui/texts/goals';
import { colors } from '@/ui/theme/colors';
import { addPortionGuides, setPortionGuides } from '../actions';
import { displayNumberOfMeals, numberOfMealsList } from '../display';
import * as habitHelpers from '../habitHelpers';
import { getHabitByType } from '../library';
import type { NutritionPortion } from '../model';
import { HabitTypeHeader } from './editor/HabitTypeHeader';
import { HandPortionGuide } from './editor/HandPortionGuide';
import { PortionRows } from './editor/PortionRows';
import { PracticeSchedule } from './editor/PracticeSchedule';
import { OptionDivider, TitledOptionRow } from './editor/TitledOptionRow';
import { useHabitEditor } from './editor/useHabitEditor';

const texts = habit.nutrtionPortionGuides;

/** Schedules a habit that counts portions by the measure of a hand. */
export default function AddPortionGuides({ params }: ScreenProps<'AddPortionGuides'>) {
  const { plan, change, save, isSaving, close } = useHabitEditor(() => params.habit);
  const { id, type, habitsDetail } = plan;
  const { title, description } = getHabitByType(type);
  const portions = habitsDetail.nutritionPortion;
  const changePortions = (more: Partial<NutritionPortion>) =>
    portions && change({ habitsDetail: { nutritionPortion: { ...portions, ...more } } });
  const submit = () => {
    const complete = habitHelpers.format(plan);
    save(id ? setPortionGuides({ ...complete, id }) : addPortionGuides(complete));
  };
  return (
    <View style={styles.page}>
      <GoalEditorHeader isNew={!id} isSaving={isSaving} onSave={submit} onBack={close} />
      <View style={styles.page}>
        <ScrollView>
          <HabitTypeHeader title={title} description={description} />
          {portions && (
            <>
              <PickerModal
                data={numberOfMealsList}
                defaultValue={portions.numberOfMeals}
                touchable={false}
                onSave={(numberOfMeals) => changePortions({ numberOfMeals })}
              >
                <TitledOptionRow title={texts.numberOfMeals} value={displayNumberOfMeals(portions.numberOfMeals)} />
              </PickerModal>
              <OptionDivider />
              <ListSection title={texts.handFistPortionGuide.toUpperCase()} />
              <SettingsListItem
                switchType
                title={texts.showHandFistPortionGuide}
                value={portions.showHandPortionGuide}
                onToggleSwitch={(showHandPortionGuide) => changePortions({ showHandPortionGuide })}
              />
              <OptionDivider />
              {portions.showHandPortionGuide && (
                <>
                  <HandPortionGuide type={type} />
                  <PortionRows
                    type={type}
                    portions={portions}
                    onChange={(kind, count) => changePortions({ [kind]: count })}
                  />
                </>
              )}
            </>
          )}
          <PracticeSchedule schedule={plan} onChange={change} />
        </ScrollView>
        <LoadingOverlay inProgress={isSaving} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white } });
