import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { TalkingHeadSpacer } from '@/feature/messenger/ui/TalkingHeadHold';
import { navbarImages } from '@/navigation/bar/barImages';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { CloseButton, NavbarItem } from '@/navigation/bar/items';
import type { ScreenProps } from '@/navigation/model';
import { ListDivider } from '@/ui/components/list/ListParts';
import { PaginationControl } from '@/ui/components/pagination/PaginationControl';
import { ScrollView } from '@/ui/components/scrolling';
import { getFormattedMonthYear } from '@/ui/format/datetime';
import { dayjs } from '@/ui/format/day';
import { useAppSelector } from '@/ui/store';
import { colors } from '@/ui/theme/colors';
import { getHabitCalendarByStartDate } from '../actions';
import * as months from '../months';
import { getHabitCalendarState, selectCurrentHabitByID } from '../selectors';
import { HabitMonthCalendar } from './progress/HabitMonthCalendar';
import { ProgressFigures } from './progress/ProgressFigures';

/** How a habit has gone, month by month. */
export default function ProgressCalendar({ params }: ScreenProps<'ProgressCalendar'>) {
  const { date, type, name, id, userID } = params;
  const dispatch = useDispatch();
  const [startDate, setStartDate] = useState(() => months.getStartDate(date));
  const held = useAppSelector(getHabitCalendarState);
  const known = useAppSelector((state) => selectCurrentHabitByID(state, id));
  const now = dayjs();
  const { endDate } = months.getStartAndEndDate(startDate);
  const shown = months.generateMonthsFromStartEnd(startDate, endDate);
  const hasOne = shown.length === 1;
  const daysOf = (month: string) => months.getHabitCalendarByDate(held, month, now);

  const load = (month: string) =>
    dispatch(getHabitCalendarByStartDate({ ...months.getStartAndEndDate(month), type, name, userID }));
  const loadFirst = useEffectEvent(() => load(startDate));
  useEffect(() => void loadFirst(), []);
  /** Also asks again for a month that did not come. */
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
            <NavbarItem icon={navbarImages.today} label="Today" onPress={() => show(months.getStartDate(dayjs()))} />
          ),
        })}
      />
      <ScrollView>
        <PaginationControl
          title={hasOne ? getFormattedMonthYear(startDate) : 'Date'}
          disableInteractionRight={months.areMonthsLast(endDate, now)}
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
            />
          ))}
        </View>
        <ListDivider />
        <ProgressFigures
          month={startDate}
          percentage={months.getCompletion(daysOf(startDate))}
          habit={params.habit ?? known}
        />
        <TalkingHeadSpacer />
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  months: { flexDirection: 'row' },
});
