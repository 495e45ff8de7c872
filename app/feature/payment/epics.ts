/*
 * Turns payment requests into service calls, and their answers into actions for the store. Loading
 * the account also leads to the card, but only if payments are enabled: it emits `getCard`, which
 * comes back through the action stream to `loadCard`. Opening the payment page emits the same
 * action without a look at the status.
 */
import { defer, map, mergeMap } from 'rxjs';
import * as User from '@/base/account/selectors';
import { whileBusy } from '@/base/busy/whileBusy';
import { checkConnectionBefore } from '@/base/effects/checkConnection';
import { combineEpics, ofAction } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { settingsSetupComplete } from '@/feature/loginSequence/actions';
import { navigateTo } from '@/navigation/actions';
import type { AppEpic } from '@/root/types';
import {
  deleteCardInfo,
  getCard,
  getPurchaseList,
  openPaymentInfo,
  refreshPaymentAccount,
  savePaymentSettings,
  savePurchaseList,
  updateCardInfo,
} from './actions';
import { BUSY_PURCHASES, paymentStatus } from './model';

const loadAccount: AppEpic = (action$, _store, { paymentInfoService }) =>
  action$.pipe(
    ofAction(settingsSetupComplete, refreshPaymentAccount),
    checkConnectionBefore(() =>
      paymentInfoService.getAccount().pipe(
        mergeMap((account) => {
          const status = paymentStatus(account);
          const save = savePaymentSettings(status, account.stripePublishKey);
          // The status is saved before the card is asked for. When payments are not enabled, a
          // card stored earlier stays as it is.
          return status === 'enabled' ? [save, getCard()] : [save];
        }),
        orFail(),
      ),
    ),
  );

/** The signed-in user's own one, also inside a client's account. */
const loadCard: AppEpic = (action$, store, { paymentInfoService }) =>
  action$.pipe(
    ofAction(getCard),
    checkConnectionBefore(() =>
      defer(() => paymentInfoService.getCard(User.signedInId(store.getState()))).pipe(
        map(({ cards: [card] }) => {
          // Only the first card counts. An empty list leaves it undefined, and then the stored
          // card is cleared.
          if (!card) return deleteCardInfo();
          // Picked field by field, so that nothing else the service sends along with a card gets
          // into the store.
          const { cardID, name, brand, last4 } = card;
          return updateCardInfo({ cardID, name, brand, last4 });
        }),
        orFail(),
      ),
    ),
  );

const open: AppEpic = (action$) =>
  action$.pipe(
    ofAction(openPaymentInfo),
    mergeMap(() => [navigateTo('PaymentInfo'), getCard()]),
  );

/**
 * Requests may overlap, and the answer that arrives last is the one kept.
 */
const loadPurchases: AppEpic = (action$, _store, { paymentInfoService }) =>
  action$.pipe(
    ofAction(getPurchaseList),
    mergeMap(() => whileBusy(BUSY_PURCHASES, paymentInfoService.getPlanList$().pipe(map(savePurchaseList), orFail()))),
  );

export const paymentInfoEpic = combineEpics(loadAccount, loadCard, open, loadPurchases);
