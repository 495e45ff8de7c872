import { concat, mergeMap, of, takeUntil } from 'rxjs';
import { showInfo } from '@/base/alerts/actions';
import { combineEpics, ofAction, type Action } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { getErrorResponseData } from '@/base/effects/request';
import { storeMfpEnableInProgress, storeMfpStatus } from '@/feature/nutrition/actions';
import type { AppEpic } from '@/root/types';
import { connectApps as texts } from '@/ui/texts/connectedApps';
import { enableMfpDiaryShare, mfpGetStatus, syncMfp } from '../actions';

/** The diary is not public. */
const REFUSED = 999;

/** The switch shows at once what was chosen, and turns back when the diary refuses. */
const mfpEnableShareEpic: AppEpic = (action$, _store, { MfpService }) =>
  action$.pipe(
    ofAction(enableMfpDiaryShare),
    mergeMap(({ payload: { diaryShare } }) => {
      const tell = (code: unknown): Action[] => {
        if (code === 0)
          return [
            mfpGetStatus(),
            diaryShare
              ? showInfo(texts.mfpShareSuccessTitle, texts.mfpShareSuccessText)
              : showInfo(texts.mfpShareDisableTitle, texts.mfpShareDisableText),
          ];
        if (code === REFUSED)
          return [
            storeMfpStatus({ diaryShare: !diaryShare }),
            showInfo(texts.mfpShareFailedTitle, texts.mfpShareFailedTxt),
          ];
        return [];
      };
      return concat(
        of(storeMfpEnableInProgress(true), storeMfpStatus({ diaryShare })),
        MfpService.enableDiaryShare$({ diaryShare }).pipe(
          mergeMap(({ code }) => tell(code)),
          orFail((error) => tell(getErrorResponseData(error)?.code)),
        ),
        of(storeMfpEnableInProgress(false)),
      );
    }),
  );

const sync: AppEpic = (action$, store, { MfpService }) =>
  action$.pipe(
    ofAction(syncMfp),
    mergeMap(() =>
      MfpService.sync$().pipe(
        mergeMap(({ code }) => [
          ...(code === '0' ? [showInfo(texts.mfpSyncTitle, texts.mfpSyncTxt(store.getState().mfp.diaryShare))] : []),
          mfpGetStatus(),
        ]),
        orFail(),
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

export const mfpEpic = combineEpics(mfpEnableShareEpic, sync, status);
