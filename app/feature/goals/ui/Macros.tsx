import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useStore } from 'react-redux';
import { navigateBack } from '@/navigation/actions';
import { useClientID } from '@/navigation/useClientID';
import { useKept } from '@/navigation/workflow/useKept';
import type { RootState } from '@/root/types';
import { Label } from '@/ui/components/Label';
import { ListDivider } from '@/ui/components/list/ListParts';
import { ScrollView } from '@/ui/components/scrolling';
import { Slider } from '@/ui/components/sheet/Slider';
import { Touchable } from '@/ui/components/Touchable';
import { goals } from '@/ui/texts/goals';
import { colors } from '@/ui/theme/colors';
import { useTheme } from '@/ui/theme/theme';
import { updateGoalNutrition } from '../actions';
import { MACROS_OF, sumPercents, withGrams, withPercent } from '../macros';
import { editedNutritionGoal } from '../selectors';
import { MACRO_LABELS } from '../tileData';
import { GoalNumberRow } from './editor/GoalNumberRow';
import { GoalEditorHeader } from './GoalEditorHeader';

type Mode = 'percent' | 'grams';

/** Shown while nothing is entered. */
const USUAL_GRAMS = { protein: 240, carbs: 180, fat: 80 };

function ModeButtons({ mode, onPress }: { mode: Mode; onPress: () => void }) {
  const { button, backgroundColor } = useTheme().appBar;
  const { color } = button.text;
  return (
    <View role="tablist" style={[styles.modes, { borderColor: color }]}>
      {(['percent', 'grams'] as const).map((each) => (
        <Touchable
          key={each}
          role="tab"
          aria-selected={each === mode}
          hitSlop={{ top: 8, bottom: 8 }}
          onPress={onPress}
          style={[styles.mode, each === mode && { backgroundColor: color }]}
        >
          <Label fontWeight="medium" style={{ fontSize: 14, color: each === mode ? backgroundColor : color }}>
            {each === 'percent' ? '%' : 'Grams'}
          </Label>
        </Touchable>
      ))}
    </View>
  );
}

interface RowProps {
  label: string;
  grams: number;
  percent: number;
  onChange: (percent: number) => void;
}

const MacroPercentRow = ({ label, grams, percent, onChange }: RowProps) => (
  <View style={styles.row}>
    <View style={styles.line}>
      <Label style={styles.text}>{`${label} ${grams}g`}</Label>
      <Label fontWeight="medium" style={styles.text}>{`${percent}%`}</Label>
    </View>
    <Slider accessibilityLabel={label} valueText={`${percent}%`} value={percent} onValueChange={onChange} />
  </View>
);

/** How a day's calories are split. Nothing holds before "Apply". */
export default function Macros() {
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  const [mode, setMode] = useState<Mode>('percent');
  const userID = useClientID();
  const [{ id: _, goalType, trackingType: _tracking, ...fields }, setGoal] = useKept('goal', () =>
    editedNutritionGoal(store.getState(), userID),
  );
  const isFull = goalType === 'fullMacros';
  const total = sumPercents(fields);
  const apply = () => {
    dispatch(updateGoalNutrition(userID, fields));
    dispatch(navigateBack());
  };
  return (
    <View style={styles.page}>
      <GoalEditorHeader
        isNew
        title={<ModeButtons mode={mode} onPress={() => setMode(mode === 'percent' ? 'grams' : 'percent')} />}
        headerRightText="Apply"
        disabled={isFull && mode === 'percent' && total !== 100}
        onSave={apply}
        onBack={() => dispatch(navigateBack())}
      />
      <ScrollView keyboardShouldPersistTaps="handled">
        {MACROS_OF[goalType].map((macro) => {
          const label = MACRO_LABELS[macro];
          const grams = fields[`${macro}Grams`] ?? 0;
          const percent = fields[`${macro}Percent`] ?? 0;
          return (
            <View key={macro}>
              {mode === 'percent' ? (
                <MacroPercentRow
                  label={label}
                  grams={grams}
                  percent={percent}
                  onChange={(value) => setGoal((goal) => withPercent(goal, goalType, macro, value))}
                />
              ) : (
                <GoalNumberRow
                  title={`${label} ${percent}%`}
                  value={grams}
                  placeholder={USUAL_GRAMS[macro]}
                  onChange={(text) => setGoal((goal) => withGrams(goal, goalType, macro, Number(text)))}
                />
              )}
              <ListDivider offset={16} />
            </View>
          );
        })}
        {mode === 'grams' && <Label style={styles.sum}>{`${fields.caloricGoal} calories`}</Label>}
        {mode === 'percent' && isFull && <Label style={styles.sum}>{`Total: ${total}%`}</Label>}
        {mode === 'percent' && isFull && total !== 100 && (
          <Label style={styles.error}>{goals.macros.percent.error}</Label>
        )}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.settingsBackground },
  modes: { flexDirection: 'row', borderWidth: 1, borderRadius: 8, overflow: 'hidden' },
  mode: { width: 72, height: 30, alignItems: 'center', justifyContent: 'center' },
  row: { paddingHorizontal: 16, paddingTop: 12, backgroundColor: colors.white },
  line: { flexDirection: 'row', justifyContent: 'space-between' },
  text: { fontSize: 16, lineHeight: 22, color: colors.dark },
  sum: { paddingTop: 16, fontSize: 16, lineHeight: 22, textAlign: 'center', color: colors.dark },
  error: { paddingTop: 4, fontSize: 13, lineHeight: 18, textAlign: 'center', color: colors.inputError },
});
