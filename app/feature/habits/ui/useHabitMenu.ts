import { useDispatch } from 'react-redux';
import { buildActionSheet } from '@/ui/components/sheet/actionSheet';
import { useActionSheet } from '@/ui/components/sheet/ActionSheetProvider';
import { commonAlerts } from '@/ui/components/dialog/commonAlerts';
import { useSteady } from '@/ui/components/useSteady';
import { habit as texts } from '@/ui/texts/goals';
import { moreMenu } from '@/ui/texts/moreMenu';
import { deleteHabit, openEditHabit, openProgressCalendar } from '../actions';
import type { Habit } from '../model';

interface Options {
  /** The day with whose month the calendar of a plan begins. */
  progressDate: (habit: Habit) => string;
  /** What is over cannot be edited. */
  isPast?: boolean;
}

/** What can be done with the tile of a habit: a tap shows its progress, the menu changes it. The same functions always. */
export function useHabitMenu({ progressDate, isPast = false }: Options) {
  const dispatch = useDispatch();
  const showSheet = useActionSheet();
  const openProgress = (habit: Habit) => dispatch(openProgressCalendar(habit, progressDate(habit)));
  const askToDelete = ({ id }: Habit) =>
    commonAlerts.showDeleteAlert(() => dispatch(deleteHabit(id)), texts.track.alertText, texts.track.alertSubText);
  const openMenu = (habit: Habit) =>
    buildActionSheet(
      [
        { option: moreMenu.edit, hide: isPast, action: () => dispatch(openEditHabit(habit)) },
        { option: 'View progress', action: () => openProgress(habit) },
        { option: moreMenu.delete, action: () => askToDelete(habit) },
        { option: moreMenu.cancel },
      ],
      showSheet,
    )();
  return useSteady({ openProgress, openMenu });
}
