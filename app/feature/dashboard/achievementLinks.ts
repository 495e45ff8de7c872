import type { Action } from '@/base/effects/epic';
import { EVENT_FROM } from '@/lifecycle/usageModel';
import { clientDashboard } from '@/ui/texts/dashboard';
import { showInfo } from '@/base/alerts/actions';
import { openCardio } from '@/feature/cardio/actions';
import { openExerciseDetails } from '@/feature/exercises/actions';
import { openBodystatsGraphByType } from '@/feature/graphs/actions';
import { openProgressCalendarForHabit } from '@/feature/habits/actions';
import { openDailyWorkout } from '@/feature/workout/actions';
import type { Achievement } from './achievements';

const { textGoalAlertTitle, textGoalAlertText } = clientDashboard;

/** Opens what was achieved; null for what cannot be opened. */
export function openAchievement({ type, itemID, date }: Achievement): Action | null {
  if (type === 'hitTextGoal') return showInfo(textGoalAlertTitle, textGoalAlertText);
  if (type === 'hitWeightGoal') return openBodystatsGraphByType('bodyweight');
  if (!itemID) return null;
  switch (type) {
    case 'brokenRecords':
      return openExerciseDetails(itemID);
    case 'firstDailyWorkout':
      return openDailyWorkout({ id: itemID, qdUsageInfo: { from: EVENT_FROM.CLIENT_DASHBOARD } });
    case 'firstDailyCardio':
      return openCardio(itemID);
    case 'habit':
      return openProgressCalendarForHabit(itemID, date);
    default:
      return null;
  }
}
