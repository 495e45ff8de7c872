import type { Action } from '@/base/effects/epic';
import { openBodyStats } from '@/feature/bodyStats/actions';
import { openCardio } from '@/feature/cardio/actions';
import { openAllGoals } from '@/feature/goals/actions';
import { openPreviewHabit } from '@/feature/habits/actions';
import { openNutrition } from '@/feature/nutrition/actions';
import { openPhoto } from '@/feature/photos/actions';
import { openProfile } from '@/feature/profile/actions';
import { openDailyWorkout } from '@/feature/workout/actions';
import type { Link } from './sentences';

/** Opens what a sentence names, with the client whose it is. */
export function toLinkAction({ type, id, date }: Link, clientID: number): Action | null {
  switch (type) {
    case 'bodyStats':
      return openBodyStats({ id, date, userID: clientID });
    case 'user':
      return openProfile(id, 'slideVertical', undefined, 'timeline');
    case 'cardio':
      return openCardio(id, clientID);
    case 'workout':
      return openDailyWorkout({ id, clientID, qdUsageInfo: { from: 'timeline' } });
    case 'commentPhoto':
      return openPhoto(id, date ?? '', 'photo', clientID);
    case 'goal':
      return openAllGoals(clientID);
    case 'nutrition':
      return openNutrition({ id, userID: clientID, openVertical: true });
    case 'habit':
      return openPreviewHabit(id, undefined, clientID);
    default:
      return null;
  }
}
