import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { GoalEditorHeader } from '@/feature/goals/ui/GoalEditorHeader';
import type { ScreenProps } from '@/navigation/model';
import { TAKES_FOCUS_LATE } from '@/platform/textInput';
import { ListSection } from '@/ui/components/list/ListSection';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { MeasureView } from '@/ui/components/measure';
import { useAppSelector } from '@/ui/store';
import { colors } from '@/ui/theme/colors';
import { saveCustomHabit } from '../actions';
import * as habitHelpers from '../habitHelpers';
import { HABIT_TYPES } from '../library';
import { getCustomNames } from '../selectors';
import { AutocompleteInput } from './editor/AutocompleteInput';
import { PracticeSchedule } from './editor/PracticeSchedule';
import { useHabitEditor } from './editor/useHabitEditor';

const MAX_LENGTH = 30;
const TITLE = 'NAME OF HABIT';

/** Schedules a habit that the trainer names, or changes when it is practised. */
export default function AddCustomHabit({ params }: ScreenProps<'AddCustomHabit'>) {
  const { plan, change, save, isSaving, close } = useHabitEditor(() => ({
    ...params.habit,
    type: HABIT_TYPES.customHabit,
  }));
  const { id, userID, name } = plan;
  const names = useAppSelector((state) => getCustomNames(state, userID));
  const [nameBlockTop, setNameBlockTop] = useState(0);
  const submit = () => {
    Keyboard.dismiss();
    save(saveCustomHabit(id ?? null, habitHelpers.format(plan), userID));
  };
  return (
    <View style={styles.page}>
      <GoalEditorHeader isNew={!id} disabled={name.trim() === ''} isSaving={isSaving} onSave={submit} onBack={close} />
      <View style={styles.page}>
        <MeasureView onMeasure={({ pageY }) => setNameBlockTop(pageY)}>
          <ListSection title={TITLE} />
          <AutocompleteInput
            label="Name of habit"
            value={name}
            names={names.map((type) => type.name)}
            placeholder="E.g., Eat omega-3 oils"
            maxLength={MAX_LENGTH}
            editable={!id}
            heightBeforeDropdown={nameBlockTop}
            onChange={(text) => change({ name: text })}
          />
        </MeasureView>
        <View {...TAKES_FOCUS_LATE}>
          <PracticeSchedule schedule={plan} onChange={change} />
        </View>
        <LoadingOverlay inProgress={isSaving} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.settingsBackground } });
