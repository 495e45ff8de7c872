import { of } from 'rxjs';
import { showInfo } from '@/base/alerts/actions';
import type { Action } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { dialogs } from '@/ui/texts/dialogs';

/** Nothing of the message is shown yet, so its failure has to be told. */
export const orTell = orFail<Action, Action>(() => of(showInfo('', dialogs.errorNoConnection)));
