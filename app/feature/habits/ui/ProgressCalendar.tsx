import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { useIsBusy } from '@/base/busy/useIsBusy';
import { TalkingHeadSpacer } from '@/base/talkingHead/TalkingHeadHold';
import { navbarImages } from '@/navigation/bar/barImages';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { CloseButton, NavbarItem } from '@/navigation/bar/items';
import { useIsOnTop } from '@/navigation/focusEvents';
import type { ScreenProps } from '@/navigation/model';
import { ListDivider } from '@/ui/components/list/ListParts';
import { PaginationControl } from '@/ui/components/pagination/PaginationControl';
import { ScrollView } from '@/ui/components/scrolling';
import { useToday } from '@/ui/components/useToday';
import { getFormattedMonthYear } from '@/ui/format/datetime';
import { useAppSelector } from '@/ui/store';
import { colors } from '@/ui/theme/colors';
import { getHabitCalendarByStartDate, resetHabitCalendar } from '../actions';
import { busyMonths } from '../model';
import * as months from '../months';
import { getHabitCalendarState } from '../selectors';
import { HabitMonthCalendar } from './progress/HabitMonthCalendar';
import { ProgressFigures } from './progress/ProgressFigures';

/** How a habit has gone, month by month. */
export default function ProgressCalendar({ params: { habit, date } }: ScreenProps<'ProgressCalendar'>) {
  const { userID, type, name } = habit;
  const dispatch = useDispatch();
  const [startDate, setStartDate] = useState(() => months.getStartDate(date));
  const held = useAppSelector(getHabitCalendarState);
  const isLoading = useIsBusy(busyMonths(startDate));
  const today = useToday();
  const { endDate } = months.getStartAndEndDate(startDate);
  const shown = months.generateMonthsFromStartEnd(startDate, endDate);
  const hasOne = shown.length === 1;
  const daysOf = (month: string) => months.getHabitCalendarByDate(held, month, today);

  const load = (month: string) =>
    dispatch(getHabitCalendarByStartDate({ userID, type, name, ...months.getStartAndEndDate(month) }));
  const isOnTop = useIsOnTop();
  const loadShown = useEffectEvent(() => {
    // That of another habit may have been opened above.
    dispatch(resetHabitCalendar());
    load(startDate);
  });
  useEffect(() => {
    if (isOnTop) loadShown();
  }, [isOnTop]);
  const show = (month: string) => {
    setStartDate(month);
    load(month);
  };

  return (
    <View style={styles.page}>
      <Header
        {...buildHeaderProps({
          headerTitle: name,
          headerLeft: <CloseButton />,
          headerRight: (
            <NavbarItem icon={navbarImages.today} label="Today" onPress={() => show(months.getStartDate(today))} />
          ),
        })}
      />
      <ScrollView>
        <PaginationControl
          title={hasOne ? getFormattedMonthYear(startDate) : 'Date'}
          disableInteractionRight={endDate > today}
          onPressLeft={() => show(months.getPreviousStartDate(startDate))}
          onPressRight={() => show(months.getNextStartDate(startDate))}
        />
        <ListDivider />
        <View style={styles.months}>
          {shown.map((month) => (
            <HabitMonthCalendar
              key={month}
              month={month}
              days={months.convertToCalenderArray(daysOf(month))}
              hasTitle={!hasOne}
              isLoading={isLoading}
              onRetry={() => load(startDate)}
            />
          ))}
        </View>
        <ListDivider />
        <ProgressFigures month={startDate} percentage={months.getCompletion(daysOf(startDate))} habit={habit} />
        <TalkingHeadSpacer />
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  months: { flexDirection: 'row' },
});
