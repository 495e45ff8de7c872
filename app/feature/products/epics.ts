import { map, mergeMap } from 'rxjs';
import { combineEpics, ofAction, type Action } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { startWithEndWith } from '@/base/effects/request';
import { replyToMessage, sendMassMessage, sendMessageSeparately } from '@/feature/messenger/actions';
import { getRecipients } from '@/feature/messenger/threadKinds';
import { backTo, navigateBack, navigateTo } from '@/navigation/actions';
import type { AppEpic } from '@/root/types';
import * as actions from './actions';
import { filterOutInvalidCoupons } from './model';

const open: AppEpic = (action$) =>
  action$.pipe(
    ofAction(actions.openProductShareScreen),
    mergeMap(({ payload }) => [
      navigateTo('ProductShare', { ...payload, transition: { type: 'slideVertical' } }),
      actions.storeGetPlanList(),
      actions.storeGetCouponList(),
    ]),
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
      StoreService.getPlanList$().pipe(
        map(({ data }) => actions.storeGetPlanListSuccess(data.plans)),
        orFail(),
        startWithEndWith(actions.showActivityIndicatorPlanList(true), actions.showActivityIndicatorPlanList(false)),
      ),
    ),
  );

const loadCoupons: AppEpic = (action$, _store, { StoreService }) =>
  action$.pipe(
    ofAction(actions.storeGetCouponList),
    mergeMap(() =>
      StoreService.getCouponList$().pipe(
        map(({ data }) => actions.storeGetCouponListSuccess(filterOutInvalidCoupons(data.coupons))),
        orFail(),
        startWithEndWith(actions.showActivityIndicatorCouponList(true), actions.showActivityIndicatorCouponList(false)),
      ),
    ),
  );

/** Into the thread from which it was begun; a new message may go to all together, or to each alone. */
function send({ message, productInfo, ...target }: actions.ProductMessage): Action[] {
  const { senderID, threadInfo, messageSendType, selectedClients } = target;
  const { threadID } = threadInfo;
  if (threadID && threadID > 0)
    return [replyToMessage(threadID, message, 'text', undefined, productInfo), navigateBack()];
  const recipients = getRecipients(threadInfo, selectedClients);
  if (!messageSendType || recipients.length === 0) return [navigateBack()];
  const isToEach = messageSendType === 'single' && recipients.length > 1;
  const toMessage = isToEach ? sendMessageSeparately : sendMassMessage;
  return [
    toMessage(senderID, recipients, message, messageSendType, productInfo),
    isToEach ? backTo('TrainerMain') : navigateBack(),
  ];
}

const share: AppEpic = (action$) =>
  action$.pipe(
    ofAction(actions.shareProductMessage),
    mergeMap(({ payload }) => send(payload.messageObject)),
  );

export const productStoreEpic = combineEpics(open, openPurchases, loadProducts, loadCoupons, share);
