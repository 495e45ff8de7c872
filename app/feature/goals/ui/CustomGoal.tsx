import { Keyboard, StyleSheet, View } from 'react-native';
import type { ScreenProps } from '@/navigation/model';
import { useKept } from '@/navigation/workflow/useKept';
import { Label } from '@/ui/components/Label';
import { ListDivider } from '@/ui/components/list/ListParts';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { MultilineInput } from '@/ui/components/noteEditor/MultilineInput';
import { goals } from '@/ui/texts/goals';
import { colors } from '@/ui/theme/colors';
import { saveCustomGoal } from '../actions';
import { mayBecome } from '../goalText';
import { useGoalEditor } from './editor/useGoalEditor';
import { GoalEditorHeader } from './GoalEditorHeader';

const texts = goals.custom;

/** A goal in the trainer's own words. */
export default function CustomGoal({ params: { id } }: ScreenProps<'CustomGoal'>) {
  const { userID, goal, save, isSaving, close } = useGoalEditor(id);
  const [text, setText] = useKept('text', goal?.text ?? '');
  const submit = () => {
    Keyboard.dismiss();
    save(saveCustomGoal(goal?.id, text, userID));
  };
  return (
    <View style={styles.page}>
      <GoalEditorHeader
        title={texts.title}
        isNew={!goal}
        disabled={text.trim() === ''}
        isSaving={isSaving}
        onSave={submit}
        onBack={close}
      />
      <View style={styles.page}>
        <ListDivider />
        <MultilineInput
          autoFocus
          accessibilityLabel={texts.placeholder}
          placeholder={texts.placeholder}
          placeholderTextColor={colors.grayAluminium}
          value={text}
          onChangeText={(next) => mayBecome(text, next) && setText(next)}
          style={styles.input}
        />
        <ListDivider />
        <Label style={styles.instructions}>{texts.instructions}</Label>
        <LoadingOverlay inProgress={isSaving} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.settingsBackground },
  input: { minHeight: 72, fontSize: 17, color: colors.dark, backgroundColor: colors.white, textAlignVertical: 'top' },
  instructions: { padding: 16, fontSize: 13, lineHeight: 18, color: colors.gray3 },
});
