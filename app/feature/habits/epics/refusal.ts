import { showInfo } from '@/base/alerts/actions';
import type { Action } from '@/base/effects/epic';
import type { Refusal } from '@/base/effects/request';
import { dialogs } from '@/ui/texts/dialogs';
import { habit } from '@/ui/texts/goals';

/** The same habit runs already in those weeks. */
const ALREADY_SCHEDULED = 2200;

export function tellNotSaved(refusal: Refusal): Action[] {
  const { alreadyScheduledTitle, alreadyScheduledDescription } = habit.error;
  const isTwin = refusal?.code === ALREADY_SCHEDULED;
  return [
    isTwin
      ? showInfo(alreadyScheduledTitle, alreadyScheduledDescription)
      : showInfo(dialogs.errorAdd, refusal?.message),
  ];
}
