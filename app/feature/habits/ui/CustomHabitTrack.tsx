import type { ScreenProps } from '@/navigation/model';
import { HABIT_TYPES } from '../library';
import type { HabitDailyItem } from '../model';
import { DailyItemStatus } from './day/DailyItemStatus';
import { MainContainer } from './day/MainContainer';

/** A day of a habit that a trainer has made up: it has neither a lesson nor portions. */
export const CustomHabitTrack = ({ habit, status }: Pick<HabitDailyItem, 'habit' | 'status'>) => (
  <MainContainer>
    <DailyItemStatus type={HABIT_TYPES.customHabit} title={habit.name} tracked={status !== 'scheduled'} />
  </MainContainer>
);

export default ({ params }: ScreenProps<'CustomHabitTrack'>) => <CustomHabitTrack {...params} />;
