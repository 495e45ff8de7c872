import { defer, mergeMap, tap } from 'rxjs';
import { checkConnectionBefore } from '@/base/effects/checkConnection';
import { ofAction } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { qdUsageThrowEvent } from '@/lifecycle/usageActions';
import { EVENT_ACTION } from '@/lifecycle/usageModel';
import type { AppEpic } from '@/root/types';
import { InfoBlock } from '@/ui/components/overlay/infoBlock';
import { sendAutoMessage } from '../actions';

const EVENTS = {
  mfpInstruction: EVENT_ACTION.MFP_ASK_TO_CONNECT,
  fitbitInstruction: EVENT_ACTION.FITBIT_ASK_TO_CONNECT,
  withingsInstruction: EVENT_ACTION.WITHINGS_ASK_TO_CONNECT,
  healthKitInstruction: EVENT_ACTION.APPLE_WATCH_ASK_TO_CONNECT,
};

/** The service writes to the client how an outside app is connected. */
export const autoMessageEpic: AppEpic = (action$, _store, { autoMessageService }) =>
  action$.pipe(
    ofAction(sendAutoMessage),
    checkConnectionBefore(({ payload: { userID, type } }) =>
      defer(() => autoMessageService.send$(userID, type)).pipe(
        tap(InfoBlock.showSentBlock),
        mergeMap(() => [qdUsageThrowEvent(EVENTS[type], { type })]),
        orFail(),
      ),
    ),
  );
