import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { LoadingOverlay } from '../../../../ui/components/loading/LoadingOverlay';
import { NullScreen } from '../../../../ui/components/nullscreen/NullScreen';
import { PureSectionTitle } from '../../../../ui/components/texts';
import { getCurrentDate } from '../../../../ui/format/dateHelper';
import { APIFormat, dayjs, type Dayjs } from '../../../../ui/format/day';
import { useAppSelector } from '../../../../ui/store';
import { colors } from '../../../../ui/theme/colors';
import * as User from '../../../account/selectors';
import { refreshDownCalendar, refreshUpCalendar } from '../../../calendar/actions';
import { buildDayRows } from '../../../calendar/rows';
import { openNullNutrition, openNutrition } from '../../../nutrition/actions';
import { buildDailyNutritionGoal, isMealIsSet } from '../../../nutrition/model';
import { units as unitsOf } from '../../../settings/units';
import { refreshDailyNutritionDown, refreshDailyNutritionUp } from '../../actions';
import { isNearEnd, isNearStart, toDateText, toHeading } from '../../day';
import { DailyNutritionGoal } from './DailyNutritionGoal';
import { DayItems } from './DayItems';
import { DayNavigator } from './DayNavigator';

/** One day, today at first: its food goal, and what stands in the calendar. */
export function ThingsToDo({ isFocused }: { isFocused: boolean }) {
  const dispatch = useDispatch();
  const days = useAppSelector((state) => state.calendar.data);
  const startDate = useAppSelector((state) => state.calendar.startDate);
  const endDate = useAppSelector((state) => state.calendar.endDate);
  const units = useAppSelector(unitsOf);
  const goal = useAppSelector((state) => state.clientDashboard.todo.goal);
  const nutrition = useAppSelector((state) => state.clientDashboard.todo.nutrition);
  const inProgress = useAppSelector((state) => state.clientDashboard.todo.inProgress);
  const session = useAppSelector((state) => state.sessionCount[User.id(state, true)]);

  const [shown, setShown] = useState(() => ({ day: dayjs(), session }));
  // A new session begins with today again.
  if (shown.session !== session) setShown({ day: dayjs(), session });
  const { day } = shown;
  const show = (next: Dayjs) => setShown({ day: next, session });

  const date = day.format(APIFormat);
  const rows = buildDayRows(days, date, getCurrentDate(), units, ({ type }) => !goal || type !== 'nutrition');
  const macros =
    goal &&
    buildDailyNutritionGoal(
      goal,
      nutrition.find((one) => one.date === date),
    );

  const goBack = () => {
    show(day.subtract(1, 'day'));
    if (!isNearStart(day, { startDate })) return;
    dispatch(refreshUpCalendar());
    if (goal) dispatch(refreshDailyNutritionUp());
  };
  const goOn = () => {
    show(day.add(1, 'day'));
    if (!isNearEnd(day, { endDate })) return;
    dispatch(refreshDownCalendar());
    if (goal) dispatch(refreshDailyNutritionDown());
  };
  return (
    <View style={styles.section}>
      <PureSectionTitle>{toHeading(day)}</PureSectionTitle>
      <DayNavigator date={toDateText(day)} onToday={() => show(dayjs())} onBack={goBack} onForward={goOn} />
      <View>
        {macros && (
          <DailyNutritionGoal
            data={macros}
            onPress={() =>
              dispatch((isMealIsSet(macros) ? openNutrition : openNullNutrition)({ date, openVertical: true }))
            }
          />
        )}
        {macros && rows.length > 0 && <View style={styles.divider} />}
        {rows.length > 0 && (
          <View style={styles.fullWidth}>
            <DayItems key={date} rows={rows} isFocused={isFocused} />
          </View>
        )}
        {!macros && rows.length === 0 && (
          <View style={styles.empty}>
            <NullScreen type="thingsToDo" size="medium" />
          </View>
        )}
        <LoadingOverlay inProgress={inProgress && goal === undefined} overlayColor={colors.white} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { paddingVertical: 16 },
  divider: { height: 1, backgroundColor: colors.listSeparatorColor },
  fullWidth: { marginHorizontal: -16 },
  empty: { paddingTop: 8 },
});
