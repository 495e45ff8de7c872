import { mergeMap } from 'rxjs';
import { changeAtService } from '@/base/effects/change';
import { ofAction } from '@/base/effects/epic';
import { qdUsageThrowEvent } from '@/lifecycle/usageActions';
import { EVENT_ACTION } from '@/lifecycle/usageModel';
import type { AppEpic } from '@/root/types';
import { InfoBlock } from '@/ui/components/overlay/infoBlock';
import { dialogs } from '@/ui/texts/dialogs';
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
    mergeMap(({ payload: { userID, type } }) =>
      changeAtService(
        () => autoMessageService.send$(userID, type),
        () => {
          InfoBlock.showSentBlock();
          return [qdUsageThrowEvent(EVENTS[type], { type })];
        },
        dialogs.errorSend,
      ),
    ),
  );
