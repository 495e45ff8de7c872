import { map, mergeMap } from 'rxjs';
import { whileBusy } from '@/base/busy/whileBusy';
import { combineEpics, ofAction, type Action } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { toSaved } from '@/base/saving/saveAtService';
import { replyToMessage, sendMassMessage, sendMessageSeparately } from '@/feature/messenger/actions';
import { SendType } from '@/feature/messenger/model';
import { getRecipients, getSendType } from '@/feature/messenger/threadKinds';
import { navigateTo } from '@/navigation/actions';
import type { AppEpic } from '@/root/types';
import * as actions from './actions';
import { COUPONS, filterOutInvalidCoupons, PRODUCTS } from './model';

const open: AppEpic = (action$) =>
  action$.pipe(
    ofAction(actions.openProductShareScreen),
    map(({ payload }) => navigateTo('ProductShare', { ...payload, transition: { type: 'slideVertical' } })),
  );

const openPurchases: AppEpic = (action$) =>
  action$.pipe(
    ofAction(actions.openViewProductScreen),
    map(() => navigateTo('ViewProduct', { transition: { type: 'slideHorizontal' } })),
  );

const loadProducts: AppEpic = (action$, _store, { StoreService }) =>
  action$.pipe(
    ofAction(actions.storeGetPlanList),
    mergeMap(() =>
      whileBusy(
        PRODUCTS,
        StoreService.getPlanList$().pipe(
          map(({ data }) => actions.storeGetPlanListSuccess(data.plans)),
          orFail(),
        ),
      ),
    ),
  );

const loadCoupons: AppEpic = (action$, _store, { StoreService }) =>
  action$.pipe(
    ofAction(actions.storeGetCouponList),
    mergeMap(() =>
      whileBusy(
        COUPONS,
        StoreService.getCouponList$().pipe(
          map(({ data }) => actions.storeGetCouponListSuccess(filterOutInvalidCoupons(data.coupons))),
          orFail(),
        ),
      ),
    ),
  );

/**
 * Into the thread from which it was begun, where it waits until the service has it. Without one it goes to those who were
 * chosen, to each alone or to all together, and its form stays open until then.
 */
const share: AppEpic = (action$) =>
  action$.pipe(
    ofAction(actions.shareProductMessage),
    mergeMap((action): Action[] => {
      const { senderID, threadInfo, selectedClients, message, productInfo, ...target } = action.payload.messageObject;
      const { messageSendType = 'single' } = target;
      const sendType = getSendType({ threadInfo, messageSendType, recipientsCount: selectedClients.length });
      if (sendType === SendType.reply && threadInfo.threadID)
        return [replyToMessage(threadInfo.threadID, message, 'text', undefined, productInfo), ...toSaved(action)];
      const recipients = getRecipients(threadInfo, selectedClients);
      const toMessage = sendType === SendType.sendSeparately ? sendMessageSeparately : sendMassMessage;
      return [{ ...action, ...toMessage(senderID, recipients, message, messageSendType, productInfo) }];
    }),
  );

export const productStoreEpic = combineEpics(open, openPurchases, loadProducts, loadCoupons, share);
