import { dayjs } from '@/ui/format/day';

/** What is waited for while the lists are loaded. */
export const PRODUCTS = 'products';
export const COUPONS = 'coupons';

/** The product that a message offers. Messages keep a copy of it, as it was then. */
export interface ProductInfo {
  /** Null without a discount code. */
  couponID?: number | string | null;
  planID: number;
  detail: { planDetail: OfferedProduct; couponDetail?: Discount };
}

export interface OfferedProduct {
  name: string;
  /** "plan" is charged again and again. */
  planType: string;
  description?: string;
  imageID?: number | null;
  currency: string;
  /** In cents. */
  amount: number;
  /** Charged every so many … */
  interval?: number;
  /** … "day", "week", "month". */
  intervalType?: string;
  paymentLink?: string;
  isActive?: boolean;
}

/** Holds one of the two. */
export interface Discount {
  /** In cents. */
  amountOff?: number | null;
  percentOff?: number | null;
  /** Of the amount. */
  currency?: string | null;
  code?: string;
}

/** What the business sells, as the service lists it. */
export interface Product extends Omit<OfferedProduct, 'imageID'> {
  planID: number;
  image?: { id?: number } | null;
}

export interface Coupon extends Discount {
  /** The code itself, as users type it. */
  couponID: string;
  /** Those that it is good for; without a list all are. */
  planList?: { planID: number }[] | null;
  /** 0 or nothing: any number of times. */
  maxRedemptions?: number | null;
  timesRedeemed?: number | null;
  /** UTC; without it there is no end. */
  redeemBy?: string | null;
}

/** "month", "3 months" */
export const constructProductIntervalText = (count: number, unit: string) => (count > 1 ? `${count} ${unit}s` : unit);

const isCouponValid = ({ maxRedemptions, timesRedeemed = 0, redeemBy }: Coupon) =>
  (!maxRedemptions || maxRedemptions > (timesRedeemed ?? 0)) &&
  (!redeemBy || dayjs.utc().isBefore(dayjs.utc(redeemBy)));
export const filterOutInvalidCoupons = (coupons: readonly Coupon[]) => coupons.filter(isCouponValid);

/** While no product is chosen, every code is good. */
export const covers = ({ planList }: Coupon, planID: number | null) =>
  planID === null || !planList || planList.some((plan) => plan.planID === planID);

export const toMoney = (cents: number) => (cents / 100).toFixed(2);
/** "19.99/month" */
export const toPriceText = ({ amount, planType, interval = 1, intervalType = '' }: Product) =>
  `${toMoney(amount)}/${planType === 'plan' ? constructProductIntervalText(interval, intervalType) : 'one time'}`;
const SIGNS: Partial<Record<string, string>> = { usd: '$', gbp: '£', eur: '€' };
/** "$5.00", "5.00 CHF" */
export function toSum(cents: number, currency = 'usd'): string {
  const sign = SIGNS[currency.toLowerCase()];
  return sign ? `${sign}${toMoney(cents)}` : `${toMoney(cents)} ${currency.toUpperCase()}`;
}
/** "-15%", "-$5.00" */
export const toDiscountText = ({ percentOff, amountOff, currency }: Coupon) =>
  percentOff ? `-${percentOff}%` : `-${toSum(amountOff ?? 0, currency ?? undefined)}`;

/** What a message keeps of the choice. A product that is no longer sold shows there as deleted. */
export function toProductInfo(
  [planID, product]: readonly [number, Product?],
  [couponID, couponDetail]: readonly [string | null, Coupon?],
): ProductInfo {
  const planDetail = { ...product, imageID: product?.image?.id ?? null } as OfferedProduct;
  return { planID, couponID, detail: { planDetail, ...(couponDetail && { couponDetail }) } };
}
