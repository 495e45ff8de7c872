import { StyleSheet, View } from 'react-native';
import { Label } from '@/ui/components/Label';
import { ListDivider } from '@/ui/components/list/ListParts';
import { NumberLabel } from '@/ui/components/texts';
import { getFormattedDayMonth, getFormattedMonth } from '@/ui/format/datetime';
import { habit as texts } from '@/ui/texts/goals';
import { colors } from '@/ui/theme/colors';
import type { Habit } from '../../model';

interface Props {
  month: string;
  /** Of the month; null when it had no days yet. */
  percentage: number | null;
  habit: Habit;
}

/** How well a habit is kept. */
export function ProgressFigures({ month, percentage, habit }: Props) {
  const { longestStreak, longestStreakStartDate: start, longestStreakEndDate: end, totalCompletedAllTime } = habit;
  const streakDays = start ? [start, end ?? start].map(getFormattedDayMonth).join(' - ') : '';
  return (
    <>
      <Figure
        label={texts.progress.percentage}
        detail={getFormattedMonth(month)}
        value={percentage ?? '-'}
        unit={percentage === null ? '' : '%'}
      />
      <Figure
        label={texts.progress.longestStreak}
        detail={streakDays}
        value={longestStreak}
        unit={texts.progress.days}
      />
      <Figure label={texts.progress.totalCompleted} value={totalCompletedAllTime} unit={texts.progress.days} />
    </>
  );
}

interface FigureProps {
  label: string;
  detail?: string;
  value: number | string | undefined;
  unit: string;
}

const Figure = ({ label, detail = '', value = '', unit }: FigureProps) => (
  <>
    <View style={styles.row}>
      <View style={styles.texts}>
        <Label style={styles.label}>{label}</Label>
        {detail !== '' && <Label style={styles.detail}>{detail}</Label>}
      </View>
      <NumberLabel style={styles.value}>
        {value}
        {unit !== '' && <Label style={styles.unit}>{` ${unit}`}</Label>}
      </NumberLabel>
    </View>
    <ListDivider />
  </>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 64, paddingHorizontal: 16, paddingVertical: 8 },
  texts: { flex: 1 },
  label: { fontSize: 17, lineHeight: 22, color: colors.dark },
  detail: { fontSize: 13, lineHeight: 18, color: colors.gray3 },
  value: { fontSize: 26, lineHeight: 32, color: colors.dark },
  unit: { fontSize: 13, color: colors.gray3 },
});
