import { Image, StyleSheet, View } from 'react-native';
import { buildMonth } from '@/ui/components/calendar/months';
import { Weekdays } from '@/ui/components/calendar/Weekdays';
import { Label } from '@/ui/components/Label';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { NullScreen } from '@/ui/components/nullscreen/NullScreen';
import { useHasFailed } from '@/ui/components/useHasFailed';
import { useToday } from '@/ui/components/useToday';
import { getFormattedMonth } from '@/ui/format/datetime';
import { dayjs } from '@/ui/format/day';
import { colors } from '@/ui/theme/colors';
import type { HabitDailyItem } from '../../model';

interface Props {
  /** The first day of the month. */
  month: string;
  /** The days of the habit that have begun, by their dates. Absent until they are loaded. */
  days: Record<string, HabitDailyItem> | undefined;
  /** For one of two months. */
  hasTitle: boolean;
  isLoading: boolean;
  onRetry: () => void;
}

/** A month of a habit: what was done, and what was missed. */
export function HabitMonthCalendar({ month, days, hasTitle, isLoading, onRetry }: Props) {
  const today = useToday();
  const hasFailed = useHasFailed(days !== undefined, isLoading);
  return (
    <View style={[styles.month, hasTitle && styles.besideAnother]}>
      {hasTitle && (
        <Label role="heading" style={styles.title}>
          {getFormattedMonth(month)}
        </Label>
      )}
      {hasFailed ? (
        <NullScreen size="medium" onRetry={onRetry} />
      ) : (
        <>
          <Weekdays />
          {buildMonth(dayjs(month)).weeks.map((week, index) => (
            <View key={index} style={styles.week}>
              {week.map((day, column) => (
                <View key={column} style={styles.day}>
                  {day && <Day day={day} isToday={day === today} status={days?.[day]?.status} />}
                </View>
              ))}
            </View>
          ))}
          <LoadingOverlay inProgress={!days} overlayColor={colors.activityOverlayColor} />
        </>
      )}
    </View>
  );
}

function Day({
  day,
  isToday,
  status,
}: {
  day: string;
  isToday: boolean;
  status: HabitDailyItem['status'] | undefined;
}) {
  const spoken = status === 'tracked' ? ', completed' : isToday ? ', to do' : ', missed';
  const name = `${dayjs(day).format('D MMMM')}${status ? spoken : ''}`;
  if (status === 'tracked')
    return (
      <Image accessible accessibilityLabel={name} source={require('../images/other-tracked.png')} style={styles.done} />
    );
  return (
    <View accessible aria-label={name} role="img" style={[styles.number, status && styles.missed]}>
      <Label fontWeight={isToday ? 'bold' : 'regular'} style={styles.text}>
        {String(Number(day.slice(-2)))}
      </Label>
    </View>
  );
}

const styles = StyleSheet.create({
  month: { flex: 1, height: 310, paddingHorizontal: 8 },
  besideAnother: { height: 350 },
  title: { paddingTop: 12, paddingHorizontal: 12, fontSize: 17, lineHeight: 22, color: colors.dark },
  week: { flexDirection: 'row', height: 45 },
  day: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  done: { width: 30, height: 30 },
  number: { width: 32, height: 32, justifyContent: 'center' },
  missed: { borderWidth: 1, borderRadius: 16, borderColor: colors.inputBorder },
  text: { fontSize: 15, lineHeight: 18, textAlign: 'center', color: colors.dark },
});
