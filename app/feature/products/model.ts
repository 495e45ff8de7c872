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

/** Holds one of the two; the percentage counts first. */
export interface Discount {
  /** In cents. */
  amountOff?: number | null;
  percentOff?: number | null;
  currency?: string;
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
