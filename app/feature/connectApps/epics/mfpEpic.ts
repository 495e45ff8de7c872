import { concat, mergeMap, of, takeUntil } from 'rxjs';
import { RESPONSE_CODES } from '@/api/answers';
import { showInfo } from '@/base/alerts/actions';
import { whileBusy } from '@/base/busy/whileBusy';
import { changeAtService, sendChange } from '@/base/effects/change';
import { combineEpics, ofAction } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { storeMfpStatus } from '@/feature/nutrition/actions';
import type { AppEpic } from '@/root/types';
import { connectApps as texts } from '@/ui/texts/connectedApps';
import { dialogs } from '@/ui/texts/dialogs';
import { enableMfpDiaryShare, mfpGetStatus, syncMfp } from '../actions';
import { busySharing } from '../model';

/** The switch shows at once what was chosen, and turns back when that fails. */
const share: AppEpic = (action$, _store, { MfpService }) =>
  action$.pipe(
    ofAction(enableMfpDiaryShare),
    mergeMap(({ payload: { diaryShare } }) =>
      concat(
        of(storeMfpStatus({ diaryShare })),
        whileBusy(
          busySharing,
          sendChange(
            () => MfpService.enableDiaryShare$({ diaryShare }),
            ({ code }) =>
              code === 0
                ? [
                    mfpGetStatus(),
                    diaryShare
                      ? showInfo(texts.mfpShareSuccessTitle, texts.mfpShareSuccessText)
                      : showInfo(texts.mfpShareDisableTitle, texts.mfpShareDisableText),
                  ]
                : [],
            (refusal) => [
              storeMfpStatus({ diaryShare: !diaryShare }),
              // The diary is not public.
              refusal?.code === RESPONSE_CODES.refused
                ? showInfo(texts.mfpShareFailedTitle, texts.mfpShareFailedTxt)
                : showInfo('', dialogs.errorSave),
            ],
          ),
        ),
      ),
    ),
  );

const sync: AppEpic = (action$, store, { MfpService }) =>
  action$.pipe(
    ofAction(syncMfp),
    mergeMap(() =>
      changeAtService(
        () => MfpService.sync$(),
        ({ code }) => [
          ...(code === '0' ? [showInfo(texts.mfpSyncTitle, texts.mfpSyncTxt(store.getState().mfp.diaryShare))] : []),
          mfpGetStatus(),
        ],
        dialogs.errorSync,
      ),
    ),
  );

const status: AppEpic = (action$, _store, { MfpService }) =>
  action$.pipe(
    ofAction(mfpGetStatus),
    mergeMap(() =>
      MfpService.getStatus$().pipe(
        mergeMap(({ connected, diaryShare, lastSyncedAt = null }) => [
          storeMfpStatus({ connected, diaryShare, lastSyncedAt }),
        ]),
        // What was asked before the switch was turned doesn't know of it.
        takeUntil(action$.pipe(ofAction(enableMfpDiaryShare))),
        orFail(),
      ),
    ),
  );

export const mfpEpic = combineEpics(share, sync, status);
