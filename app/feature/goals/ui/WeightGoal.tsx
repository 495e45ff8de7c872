import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useIsBusy } from '@/base/busy/useIsBusy';
import { convertMeasures } from '@/base/settings/convertMeasures';
import { units } from '@/base/settings/units';
import type { UnitsChange } from '@/core/units';
import { busyTotals } from '@/feature/summary/clientTotals';
import type { ScreenProps } from '@/navigation/model';
import { useKept } from '@/navigation/workflow/useKept';
import { Label } from '@/ui/components/Label';
import { ListDivider } from '@/ui/components/list/ListParts';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { ScrollView } from '@/ui/components/scrolling';
import { TextLinkButton } from '@/ui/components/TextLinkButton';
import { useToday } from '@/ui/components/useToday';
import { dayjs, relativeDay, type Today } from '@/ui/format/day';
import { useAppSelector } from '@/ui/store';
import { goals } from '@/ui/texts/goals';
import { colors } from '@/ui/theme/colors';
import { saveWeightGoal } from '../actions';
import { useGoalEditor } from './editor/useGoalEditor';
import { WeightInput } from './editor/WeightInput';
import { GoalEditorHeader } from './GoalEditorHeader';

const texts = goals.weight;

function describeDay(date: string | null | undefined, today: Today): string {
  if (!date) return '';
  const day = dayjs(date);
  return ` ${relativeDay(day, today)?.toLowerCase() ?? `on ${day.format('D MMM')}`}`;
}

/** One figure behind the point, as it is typed. */
const inUnitsOfNow = <Weight extends number | null | undefined>(weight: Weight, change: UnitsChange) =>
  weight ? Math.round(convertMeasures({ weight }, change).weight * 10) / 10 : weight;

/** The body weight to reach, and the one from which the client starts: the last known one, if there is any. */
export default function WeightGoal({ params: { id } }: ScreenProps<'WeightGoal'>) {
  const today = useToday();
  const { userID, goal, save, isSaving, close } = useGoalEditor(id);
  const summary = useAppSelector((state) => state.clientSummary.byClient[userID]);
  const isLooking = useIsBusy(busyTotals(userID));
  const lastWeight = summary?.lastWeight || null;

  const [goalWeight, setGoalWeight] = useKept('goalWeight', goal?.weightGoal ?? null, inUnitsOfNow);
  const [isEntering, setEntering] = useState(false);
  /** Undefined until somebody types, unless the goal has it. */
  const [entered, setEntered] = useKept<number | null | undefined>(
    'entered',
    goal?.currentWeight || undefined,
    inUnitsOfNow,
  );
  const weight = entered === undefined ? lastWeight : entered;
  const { unitWeight } = useAppSelector(units);
  const hasInput = isEntering || entered !== undefined || (!lastWeight && !isLooking);

  const submit = () => {
    Keyboard.dismiss();
    if (goalWeight && weight) save(saveWeightGoal(goal?.id, userID, goalWeight, weight));
  };
  return (
    <View style={styles.page}>
      <GoalEditorHeader
        title={texts.title}
        isNew={!goal}
        disabled={!goalWeight || !weight || isLooking}
        isSaving={isSaving}
        onSave={submit}
        onBack={close}
      />
      <View style={styles.page}>
        <ScrollView keyboardShouldPersistTaps="handled">
          <Label style={styles.text}>{texts.instructions}</Label>
          <ListDivider />
          <WeightInput
            autoFocus
            label={texts.goalLabel}
            value={goalWeight}
            units={unitWeight}
            onChange={setGoalWeight}
          />
          <ListDivider />
          {hasInput ? (
            <>
              <WeightInput label={texts.weightLabel} value={weight} units={unitWeight} onChange={setEntered} />
              <ListDivider />
            </>
          ) : (
            <View style={styles.lastWeight}>
              <Label style={styles.known}>
                {isLooking
                  ? texts.weightLoading
                  : `Last weight entry was ${weight}${unitWeight}${describeDay(summary?.lastWeightDate, today)}`}
              </Label>
              {!isLooking && (
                <TextLinkButton text={texts.addEntry} textStyle={styles.link} onPress={() => setEntering(true)} />
              )}
            </View>
          )}
        </ScrollView>
        <LoadingOverlay inProgress={isSaving || isLooking} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.settingsBackground },
  text: { padding: 16, fontSize: 13, lineHeight: 18, color: colors.gray3 },
  lastWeight: { alignItems: 'flex-start', paddingHorizontal: 16, paddingTop: 16 },
  known: { fontSize: 15, lineHeight: 20, color: colors.gray },
  link: { fontSize: 15, lineHeight: 44 },
});
