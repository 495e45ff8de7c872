import { of } from 'rxjs';
import { showInfo } from '@/base/alerts/actions';
import type { Action } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { dialogs } from '@/ui/texts/dialogs';

export const noConnection = showInfo('', dialogs.errorNoConnection);

/** For what the user asked for, and nothing on screen shows the failure of. */
export const orTell = orFail<Action, Action>(() => of(noConnection));
