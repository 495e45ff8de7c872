import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { GoalTitle } from '@/feature/goals/ui/GoalTitle';
import { TileIcon } from '@/feature/goals/ui/TileIcon';
import { TileOptionsButton } from '@/feature/goals/ui/TileOptionsButton';
import { Label } from '@/ui/components/Label';
import { FOCUS_INSIDE, Touchable } from '@/ui/components/Touchable';
import { useToday } from '@/ui/components/useToday';
import { getDayLabel } from '@/ui/format/datetime';
import { colors } from '@/ui/theme/colors';
import { displayDays } from '../../display';
import type { Habit } from '../../model';
import { getStreakFigures } from '../../streaks';
import { getHabitIcon } from '../habitImages';
import { HabitStreakStats } from './HabitStreakStats';
import { BANNER_HEIGHT, StreakBanner } from './StreakBanner';

interface Props {
  habit: Habit;
  /** A trainer looks at a client's plan, and may change it. */
  isTrainer?: boolean;
  isPast?: boolean;
  isUpcoming?: boolean;
  onPress: (habit: Habit) => void;
  onMenuPress: (habit: Habit) => void;
}

/** A habit plan, and how it goes. */
export const HabitTile = memo(
  ({ habit, isTrainer = true, isPast = false, isUpcoming = false, onPress, onMenuPress }: Props) => {
    const { type, name, startDate, endDate = startDate, repeatDetail, totalItems = 0, totalCompleted = 0 } = habit;
    const today = useToday();
    const dates = `${getDayLabel(startDate, today)} - ${getDayLabel(endDate, today)} (${displayDays(repeatDetail.dayOfWeeks)})`;
    const streaks = {
      currentStreak: habit.currentStreak,
      longestStreak: habit.longestStreak,
      completion: totalItems > 0 ? totalCompleted / totalItems : 0,
      isPast,
    };
    // A dash stands for none, and is not read aloud.
    const figures = getStreakFigures(streaks).map(
      ({ header, value, unit }) => `${header} ${value === '-' ? 0 : value} ${unit}`,
    );
    const hasBanner = !isPast && !isUpcoming;
    return (
      <View style={styles.tile}>
        <Touchable
          accessibilityLabel={[name, dates, ...figures].join(', ')}
          onPress={() => onPress(habit)}
          style={FOCUS_INSIDE}
        >
          {hasBanner && <StreakBanner {...habit} />}
          <View style={styles.main}>
            <TileIcon icon={getHabitIcon(type)} isAchieved={isPast} />
            <View style={styles.texts}>
              <View style={isTrainer && styles.besideMenu}>
                <GoalTitle title={name} />
              </View>
              <Label fontWeight={isPast ? 'medium' : 'regular'} style={[styles.dates, isPast && styles.past]}>
                {dates}
              </Label>
            </View>
          </View>
          <HabitStreakStats {...streaks} />
        </Touchable>
        {isTrainer && (
          <View style={[styles.menu, hasBanner && styles.belowBanner]}>
            <TileOptionsButton name={name} onPress={() => onMenuPress(habit)} />
          </View>
        )}
      </View>
    );
  },
);

const styles = StyleSheet.create({
  tile: { borderRadius: 10, backgroundColor: colors.dashboardBg },
  main: { flexDirection: 'row', gap: 12, padding: 16 },
  texts: { flex: 1, gap: 4 },
  besideMenu: { paddingRight: 32 },
  dates: { fontSize: 13, lineHeight: 18, color: colors.gray3 },
  past: { color: colors.green3 },
  menu: { position: 'absolute', top: 16, right: 12 },
  belowBanner: { top: 16 + BANNER_HEIGHT },
});
