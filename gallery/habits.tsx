import { useState } from 'react';
import * as habitHelpers from '@/feature/habits/habitHelpers';
import type { Habit } from '@/feature/habits/model';
import { HabitTile } from '@/feature/habits/ui/tile/HabitTile';
import { Label } from '@/ui/components/Label';

const habit = (id: number, type: string, more: Partial<Habit>): Habit => ({
  ...habitHelpers.format({ userID: 1, type, ...more }),
  endDate: '2027-01-12',
  ...more,
  id,
});

const CURRENT = [
  habit(1, 'eatProtein', { currentStreak: 0, longestStreak: 0 }),
  habit(2, 'celebrateAWin', { currentStreak: 1, longestStreak: 1 }),
  habit(3, 'eatVeggie', { currentStreak: 3, longestStreak: 5 }),
  habit(4, 'customHabit', {
    name: 'Walk for ten minutes after each lunch and dinner',
    currentStreak: 9,
    longestStreak: 9,
    streakBroken: true,
  }),
];
const PAST = habit(5, 'practiceBedtimeRitual', { totalItems: 21, totalCompleted: 14, longestStreak: 4 });

export default function Habits() {
  const [message, setMessage] = useState('Nothing yet');
  const events = {
    onPress: ({ name }: Habit) => setMessage(`Progress of ${name}`),
    onMenuPress: ({ name }: Habit) => setMessage(`Menu of ${name}`),
  };
  return (
    <>
      <Label>{message}</Label>
      {CURRENT.map((one) => (
        <HabitTile key={one.id} habit={one} {...events} />
      ))}
      <HabitTile isPast habit={PAST} {...events} />
      <HabitTile isUpcoming habit={PAST} isTrainer={false} {...events} />
    </>
  );
}
