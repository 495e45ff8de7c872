import type { PaymentAccount, PaymentCard, Purchase } from '@/feature/payment/model';
import { answersOf } from './answers';
import { listOf, number, or, record, text } from './forms';
import type { RequestService } from './requestService';

const purchases = record<{ plans: Purchase[] }>({
  plans: listOf(record<Purchase>({ planID: number, name: or<string>(text, '') })),
});
const cards = record<{ cards: PaymentCard[] }>({ cards: or(listOf(record<PaymentCard>({})), []) });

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

/** How the business is paid. */
export function createPaymentInfoService(request: RequestService) {
  const { data$ } = answersOf(request);
  return {
    getAccount: () => data$<PaymentAccount>('/store/getAccount'),
    getCard: (userID: number) => data$('/store/getCardList', { userID }, cards),
    getPlanList$: () => data$('/store/getPlanList', {}, purchases),
  };
}
