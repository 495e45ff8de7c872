import { createAction } from '@reduxjs/toolkit';
import type { SendMode, ThreadInfo } from '@/feature/messenger/model';
import type { Coupon, Product, ProductInfo } from './model';

/** Opens the page on which a trainer offers products in a thread, or in a message that is still to be sent. */
export const openProductShareScreen = createAction(
  'OPEN_PRODUCT_SHARE_SCREEN',
  (
    senderID?: number,
    threadInfo?: ThreadInfo,
    messageSendType?: SendMode,
    selectedClients?: { id: number }[],
    mentionsAvailable?: boolean,
    isGroupAdmin?: boolean,
  ) => ({ payload: { senderID, threadInfo, messageSendType, selectedClients, mentionsAvailable, isGroupAdmin } }),
);

/** Opens what the signed-in client has bought. */
export const openViewProductScreen = createAction('OPEN_VIEW_PRODUCT_SCREEN');

export const storeGetPlanList = createAction('STORE_GET_PLAN_LIST');
export const storeGetCouponList = createAction('STORE_GET_COUPON_LIST');

/** A product with a few words to it, and where it goes. */
export interface ProductMessage {
  message: string;
  productInfo: ProductInfo;
  senderID: number;
  /** Without a `threadID` while a new message is written. */
  threadInfo: ThreadInfo;
  messageSendType?: SendMode | undefined;
  /** Of a new message. */
  selectedClients: readonly { id: number }[];
}
/** Closes the page on which it was written. */
export const shareProductMessage = createAction('SHARE_PRODUCT_MESSAGE', (messageObject: ProductMessage) => ({
  payload: { messageObject },
}));

export const storeGetPlanListSuccess = createAction('STORE_GET_PLAN_LIST_SUCCESS', (plans: Product[]) => ({
  payload: { plans },
}));
export const storeGetCouponListSuccess = createAction('STORE_GET_COUPON_LIST_SUCCESS', (coupons: Coupon[]) => ({
  payload: { coupons },
}));
