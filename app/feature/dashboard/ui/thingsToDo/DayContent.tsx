import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { useIsBusy } from '@/base/busy/useIsBusy';
import { useAppSelector } from '@/ui/store';
import { colors } from '@/ui/theme/colors';
import { toDayRows } from '@/feature/calendar/rows';
import { isCalendarLoading, isDayLoaded } from '@/feature/calendar/selectors';
import { openNullNutrition, openNutrition } from '@/feature/nutrition/actions';
import { buildDailyNutritionGoal, isMealIsSet } from '@/feature/nutrition/model';
import { units as unitsOf } from '@/base/settings/units';
import { busyFood } from '../../model';
import { EmptySection } from '../EmptySection';
import { useHasLoaded } from '../useHasLoaded';
import { DailyNutritionGoal } from './DailyNutritionGoal';
import { DayItems } from './DayItems';

interface Props {
  /** Both "YYYY-MM-DD". */
  date: string;
  today: string;
  /** Whether the dashboard's tab shows. */
  isFocused: boolean;
  /** Loads the day once more. */
  onRetry: () => void;
}

/** So long a load may take to begin, in milliseconds. */
const PATIENCE = 3000;

/** The food goal of a day, and what stands in the calendar. */
export function DayContent({ date, today, isFocused, onRetry }: Props) {
  const dispatch = useDispatch();
  const days = useAppSelector((state) => state.calendar.data);
  const isDayKnown = useAppSelector((state) => isDayLoaded(state, date));
  const isCalendarBusy = useAppSelector(isCalendarLoading);
  const hasCalendarLoaded = useHasLoaded(isCalendarBusy);
  const isOnline = useAppSelector((state) => state.connectivityState.connectivityInfo);
  const units = useAppSelector(unitsOf);
  const goal = useAppSelector((state) => state.clientDashboard.todo.goal);
  const nutrition = useAppSelector((state) => state.clientDashboard.todo.nutrition);
  const isLoading = useIsBusy(busyFood(useAppSelector(User.openAccountId)));
  const hasLoaded = useHasLoaded(isLoading);

  const isGoalKnown = goal !== undefined || hasLoaded;
  // A food goal stands in place of the day's food.
  const items = days.find((day) => day.date === date)?.items.filter(({ type }) => !goal || type !== 'nutrition');
  const rows = toDayRows({ date, items: items ?? [] }, today, units);
  const eaten = nutrition?.find((one) => one.date === date);
  const macros = goal && buildDailyNutritionGoal(goal, eaten);
  const openFood = () => {
    // Until the days of food have come, nobody knows that there is none.
    const isEmpty = nutrition !== undefined && !isLoading && !(macros && isMealIsSet(macros));
    const open = isEmpty ? openNullNutrition : openNutrition;
    dispatch(open({ date, openVertical: true }));
  };

  const isDayAwaited = !isDayKnown && isOnline && (isCalendarBusy || !hasCalendarLoaded);
  // A start loads the calendar right after this was drawn, a sign-in before: that may have failed, and none follows.
  const isNobodyLoading = isDayAwaited && !isCalendarBusy;
  const load = useEffectEvent(onRetry);
  useEffect(() => {
    if (!isNobodyLoading) return;
    const timer = setTimeout(() => load(), PATIENCE);
    return () => clearTimeout(timer);
  }, [isNobodyLoading]);

  const nothing = (
    <EmptySection
      type="thingsToDo"
      isLoading={!isGoalKnown || isDayAwaited}
      onRetry={isDayKnown ? undefined : onRetry}
    />
  );
  // A goal that came later would move the rows from under the finger.
  if (!isGoalKnown || (!macros && rows.length === 0)) return nothing;
  return (
    <>
      {macros && <DailyNutritionGoal data={macros} onPress={openFood} />}
      {macros && rows.length > 0 && <View style={styles.divider} />}
      {rows.length > 0 ? (
        <View style={styles.fullWidth}>
          <DayItems key={date} rows={rows} isSettled={isFocused} />
        </View>
      ) : (
        // Below a food goal only a failure is told. A spinner would move the page at each start on a free day.
        !isDayKnown && !isDayAwaited && nothing
      )}
    </>
  );
}

const styles = StyleSheet.create({
  divider: { height: 1, backgroundColor: colors.listSeparatorColor },
  fullWidth: { marginHorizontal: -16 },
});
