import type { PaymentAccount, PaymentCard, Purchase } from '@/feature/payment/model';
import type { Coupon, Product } from '@/feature/products/model';
import { answersOf } from './answers';
import { listOf, number, or, record, text } from './forms';
import type { RequestService } from './requestService';

const purchases = record<{ plans: Purchase[] }>({
  plans: listOf(record<Purchase>({ planID: number, name: or<string>(text, '') })),
});
const cards = record<{ cards: PaymentCard[] }>({ cards: listOf(record<PaymentCard>({})) });

const products = record<{ plans: Product[] }>({
  plans: listOf(
    record<Product>({
      planID: number,
      name: or<string>(text, ''),
      planType: or<string>(text, ''),
      amount: number,
      currency: text,
    }),
  ),
});
const coupons = record<{ coupons: Coupon[] }>({ coupons: listOf(record<Coupon>({ couponID: text })) });

/** What the business sells. */
export function createStoreService(request: RequestService) {
  const { answer$ } = answersOf(request);
  return {
    getCouponList$: (start?: number, count?: number) => answer$('/store/getCouponList', { start, count }, coupons),
    getPlanList$: (start?: number, count?: number) => answer$('/store/getPlanList', { start, count }, products),
  };
}

/** How the business is paid. */
export function createPaymentInfoService(request: RequestService) {
  const { data$ } = answersOf(request);
  return {
    getAccount: () => data$('/store/getAccount', {}, record<PaymentAccount>({})),
    getCard: (userID: number) => data$('/store/getCardList', { userID }, cards),
    getPlanList$: () => data$('/store/getPlanList', {}, purchases),
  };
}
