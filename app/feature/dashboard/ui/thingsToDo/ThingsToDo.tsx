import { useEffectEvent, useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { useIsBusy } from '@/base/busy/useIsBusy';
import { PureSectionTitle } from '@/ui/components/texts';
import { useToday } from '@/ui/components/useToday';
import { APIFormat, dayjs, type Dayjs } from '@/ui/format/day';
import { useAppSelector } from '@/ui/store';
import { useTheme } from '@/ui/theme/theme';
import * as User from '@/base/account/selectors';
import { refreshCalendar, refreshDownCalendar, refreshUpCalendar } from '@/feature/calendar/actions';
import { refreshDailyNutritionDown, refreshDailyNutritionUp } from '../../actions';
import { isNearEnd, isNearStart, toDateText, toHeading } from '../../day';
import { busyFood } from '../../model';
import { DayContent } from './DayContent';
import { DayNavigator } from './DayNavigator';
import { Spinner } from '@/ui/components/loading/Spinner';

/** One day, today at first: its food goal, and what stands in the calendar. */
export function ThingsToDo({ isFocused }: { isFocused: boolean }) {
  const dispatch = useDispatch();
  const startDate = useAppSelector((state) => state.calendar.startDate);
  const endDate = useAppSelector((state) => state.calendar.endDate);
  const goal = useAppSelector((state) => state.clientDashboard.todo.goal);
  const isLoading = useIsBusy(busyFood(useAppSelector(User.openAccountId)));
  const session = useAppSelector((state) => state.sessionCount[User.signedInId(state)]);
  const { barColor } = useTheme().progressBar;
  const today = useToday();

  const [shown, setShown] = useState(() => ({ day: dayjs(), session }));
  // A new session begins with today again.
  if (shown.session !== session) setShown({ day: dayjs(today), session });
  const { day } = shown;
  const show = (next: Dayjs) => setShown({ day: next, session });

  const date = day.format(APIFormat);
  const isBefore = startDate !== undefined && date < startDate;
  const isAfter = endDate !== undefined && date > endDate;
  const loadEarlier = () => {
    dispatch(refreshUpCalendar());
    if (goal) dispatch(refreshDailyNutritionUp());
  };
  const loadLater = () => {
    dispatch(refreshDownCalendar());
    if (goal) dispatch(refreshDailyNutritionDown());
  };
  const goBack = () => {
    show(day.subtract(1, 'day'));
    if (isNearStart(day, { startDate })) loadEarlier();
  };
  const goOn = () => {
    show(day.add(1, 'day'));
    if (isNearEnd(day, { endDate })) loadLater();
  };
  /** One week has come. Who went on faster than that needs the next one, too. */
  const followUser = useEffectEvent(() => {
    if (isBefore) loadEarlier();
    if (isAfter) loadLater();
  });
  useLayoutEffect(() => followUser(), [startDate, endDate]);
  const retry = () => {
    if (isBefore) loadEarlier();
    else if (isAfter) loadLater();
    else dispatch(refreshCalendar());
  };
  return (
    <View style={styles.section}>
      <View style={styles.heading}>
        <PureSectionTitle>{toHeading(day, today)}</PureSectionTitle>
        {isLoading && goal !== undefined && <Spinner size="small" color={barColor} />}
      </View>
      <DayNavigator date={toDateText(day)} onToday={() => show(dayjs())} onBack={goBack} onForward={goOn} />
      <DayContent date={date} today={today} isFocused={isFocused} onRetry={retry} />
    </View>
  );
}

const styles = StyleSheet.create({
  section: { paddingVertical: 16 },
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 22 },
});
