import { memo, useImperativeHandle, useRef, useState, type ComponentType, type RefObject } from 'react';
import { StyleSheet, View } from 'react-native';
import { isDeepEqual } from '@/core/isDeepEqual';
import { Pressable } from '@/platform/pressable';
import { APIFormat, dayjs, type Dayjs } from '../../format/day';
import { colors } from '../../theme/colors';
import { Label } from '../Label';
import { buildMonth, countWeeks, type DayMark, type MarkedDates } from './months';
import { FlatList } from '../scrolling';
import { Weekdays } from './Weekdays';
import { useToday } from '../useToday';

export interface CalendarDayProps {
  /** As "YYYY-MM-DD". */
  day: string;
  mark: DayMark | undefined;
  isToday: boolean;
  isDimmed: boolean;
  onPress: () => void;
}

interface Props {
  markedDates: MarkedDates;
  onDayPress: (day: { dateString: string }) => void;
  /** Any day of the month that shows first. */
  current: string;
  /** Dims the days that have no colour of their own. */
  isSelectable?: boolean;
  dayComponent?: ComponentType<CalendarDayProps>;
}

/** Far enough for any plan; the list draws only what is near. */
const YEARS = 10;
const TITLE_HEIGHT = 42;
const WEEK_HEIGHT = 46;
const CELL = 32;

const heightOf = (first: Dayjs) => TITLE_HEIGHT + countWeeks(first) * WEEK_HEIGHT;

/** The months around one, and where each begins in the list. */
function monthsAround(day: string) {
  const start = dayjs(day).startOf('month').subtract(YEARS, 'year');
  const months = Array.from({ length: YEARS * 24 + 1 }, (_, index) => start.add(index, 'month'));
  const offsets = [0];
  months.forEach((first, index) => offsets.push((offsets[index] ?? 0) + heightOf(first)));
  return { months, offsets };
}

/** Months one below the other, whose days can be touched. */
export function PickerCalendar({ markedDates, onDayPress, current, isSelectable = false, dayComponent }: Props) {
  const [{ months, offsets }] = useState(() => monthsAround(current));
  const press = useRef<Props['onDayPress']>(null);
  useImperativeHandle(press, () => onDayPress);
  return (
    <View style={styles.page}>
      <View style={styles.weekdays}>
        <Weekdays />
      </View>
      <FlatList
        data={months}
        extraData={markedDates}
        keyExtractor={(first) => first.format(APIFormat)}
        initialScrollIndex={YEARS * 12}
        initialNumToRender={2}
        maxToRenderPerBatch={1}
        windowSize={2}
        getItemLayout={(_, index) => {
          const offset = offsets[index] ?? 0;
          return { index, offset, length: (offsets[index + 1] ?? offset) - offset };
        }}
        renderItem={({ item }) => (
          <MonthView
            first={item}
            markedDates={markedDates}
            isDimmed={isSelectable}
            press={press}
            Day={dayComponent ?? CalendarDay}
          />
        )}
      />
    </View>
  );
}

interface MonthProps extends Pick<Props, 'markedDates'> {
  first: Dayjs;
  isDimmed: boolean;
  /** The same in all drawings. */
  press: RefObject<Props['onDayPress'] | null>;
  Day: ComponentType<CalendarDayProps>;
}

function MonthView({ first, markedDates, isDimmed, press, Day }: MonthProps) {
  const { title, weeks } = buildMonth(first);
  const today = useToday();
  return (
    <View role="group" aria-label={title}>
      <Label role="heading" style={styles.title}>
        {title}
      </Label>
      {weeks.map((days, week) => (
        <View key={week} style={styles.week}>
          {days.map((day, index) =>
            day === null ? (
              <View key={index} style={styles.day} />
            ) : (
              <DayCell
                key={index}
                day={day}
                mark={markedDates[day]}
                isToday={day === today}
                isDimmed={isDimmed}
                press={press}
                Day={Day}
              />
            ),
          )}
        </View>
      ))}
    </View>
  );
}

type CellProps = Omit<CalendarDayProps, 'onPress'> & Pick<MonthProps, 'press' | 'Day'>;

/** Drawn again only when something of its own has changed: every tap makes all marks anew. */
const DayCell = memo(
  ({ press, Day, ...props }: CellProps) => (
    <Day {...props} onPress={() => press.current?.({ dateString: props.day })} />
  ),
  isDeepEqual,
);

function CalendarDay({ day, mark = {}, isToday, isDimmed, onPress }: CalendarDayProps) {
  const { selected = false, color: backgroundColor, startingDay, endingDay, textColor } = mark;
  const ownColor = textColor ?? (backgroundColor ? colors.white : undefined);
  const color = ownColor ?? (isDimmed ? colors.datePickerDisable : colors.dark);
  return (
    <Pressable
      role="checkbox"
      aria-checked={selected}
      aria-disabled={!selected && (backgroundColor !== undefined || (isDimmed && !ownColor))}
      aria-label={`${isToday ? 'Today, ' : ''}${dayjs(day).format('dddd, D MMMM YYYY')}`}
      onPress={onPress}
      style={styles.day}
    >
      {backgroundColor && !startingDay && <View style={[styles.band, styles.before, { backgroundColor }]} />}
      {backgroundColor && !endingDay && <View style={[styles.band, styles.after, { backgroundColor }]} />}
      <View style={[styles.number, { backgroundColor }]}>
        <Label fontWeight={isToday ? 'bold' : 'regular'} style={[styles.numberText, { color }]}>
          {String(Number(day.slice(-2)))}
        </Label>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  weekdays: {
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.listSeparatorColor,
  },
  title: {
    height: TITLE_HEIGHT - 20,
    margin: 10,
    fontSize: 17,
    lineHeight: 22,
    textAlign: 'center',
    color: colors.dark,
  },
  week: { flexDirection: 'row', height: WEEK_HEIGHT },
  day: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  band: { position: 'absolute', top: (WEEK_HEIGHT - CELL) / 2, height: CELL },
  before: { left: 0, right: '50%' },
  after: { left: '50%', right: 0 },
  number: { width: CELL, height: CELL, borderRadius: CELL / 2 },
  numberText: { marginTop: 7, fontSize: 15, lineHeight: 18, textAlign: 'center' },
});
