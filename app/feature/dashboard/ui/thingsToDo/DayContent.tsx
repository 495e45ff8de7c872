import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { getCurrentDate } from '@/ui/format/dateHelper';
import { useAppSelector } from '@/ui/store';
import { colors } from '@/ui/theme/colors';
import { toDayRows } from '@/feature/calendar/rows';
import { isDayAwaited } from '@/feature/calendar/selectors';
import { openNullNutrition, openNutrition } from '@/feature/nutrition/actions';
import { buildDailyNutritionGoal, isMealIsSet } from '@/feature/nutrition/model';
import { units as unitsOf } from '@/base/settings/units';
import { EmptySection } from '../EmptySection';
import { useHasLoaded } from '../useHasLoaded';
import { DailyNutritionGoal } from './DailyNutritionGoal';
import { DayItems } from './DayItems';

interface Props {
  /** "YYYY-MM-DD" */
  date: string;
  /** Whether the dashboard's tab shows. */
  isFocused: boolean;
}

/** The food goal of a day, and what stands in the calendar. */
export function DayContent({ date, isFocused }: Props) {
  const dispatch = useDispatch();
  const days = useAppSelector((state) => state.calendar.data);
  const isAwaited = useAppSelector((state) => isDayAwaited(state, date));
  const units = useAppSelector(unitsOf);
  const goal = useAppSelector((state) => state.clientDashboard.todo.goal);
  const nutrition = useAppSelector((state) => state.clientDashboard.todo.nutrition);
  const hasLoaded = useHasLoaded(useAppSelector((state) => state.clientDashboard.todo.inProgress));

  const isGoalKnown = goal !== undefined || hasLoaded;
  // A food goal stands in place of the day's food.
  const withFood = isGoalKnown && !goal;
  const items = days.find((day) => day.date === date)?.items.filter(({ type }) => withFood || type !== 'nutrition');
  const rows = toDayRows({ date, items: items ?? [] }, getCurrentDate(), units);
  const eaten = nutrition.find((one) => one.date === date);
  const macros = goal && buildDailyNutritionGoal(goal, eaten);
  const openFood = () => {
    const open = macros && isMealIsSet(macros) ? openNutrition : openNullNutrition;
    dispatch(open({ date, openVertical: true }));
  };

  if (!macros && rows.length === 0) return <EmptySection type="thingsToDo" isLoading={!isGoalKnown || isAwaited} />;
  return (
    <>
      {macros && <DailyNutritionGoal data={macros} onPress={openFood} />}
      {macros && rows.length > 0 && <View style={styles.divider} />}
      {rows.length > 0 && (
        <View style={styles.fullWidth}>
          <DayItems key={date} rows={rows} isSettled={isFocused && isGoalKnown} />
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  divider: { height: 1, backgroundColor: colors.listSeparatorColor },
  fullWidth: { marginHorizontal: -16 },
});
