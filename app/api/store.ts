import { answersOf } from './answers';
import type { RequestService } from './requestService';

interface Products {
  plans: object[];
}

/** What the business sells. */
export function createStoreService(request: RequestService) {
  const { answer$ } = answersOf(request);
  return {
    getCouponList$: (start?: number, count?: number) =>
      answer$<{ coupons: object[] }>('/store/getCouponList', { start, count }),
    getPlanList$: (start?: number, count?: number) => answer$<Products>('/store/getPlanList', { start, count }),
  };
}

/** How the business is paid. Code 999 can come in place of the data. */
export function createPaymentInfoService(request: RequestService) {
  const { answer$ } = answersOf(request);
  return {
    getAccount: () =>
      answer$<{ initialized?: boolean; gatewayStatus?: string; stripePublishKey?: string; code?: number }>(
        '/store/getAccount',
      ),
    getCard: (userID: number) =>
      answer$<{ cards?: { cardID: string; name: string; brand: string; last4: string }[]; code?: number }>(
        '/store/getCardList',
        { userID },
      ),
    getPlanList$: () => answer$<Products>('/store/getPlanList'),
  };
}
