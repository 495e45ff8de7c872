import { constructProductIntervalText, toMoney, toSum, type ProductInfo } from './model';

/** What a product costs with its discount, as a message says it. */
export function describeOffer({ detail: { planDetail, couponDetail } }: Pick<ProductInfo, 'detail'>) {
  const { amount, currency, planType, interval = 1, intervalType = '' } = planDetail;
  const { amountOff, percentOff } = couponDetail ?? {};
  const hasAmountOff = typeof amountOff === 'number';
  const price = hasAmountOff
    ? Math.max(amount - amountOff, 0)
    : percentOff
      ? (amount * (100 - percentOff)) / 100
      : amount;
  const period = planType === 'plan' ? constructProductIntervalText(interval, intervalType) : 'one time';
  return {
    price: `Price: ${toMoney(price)} ${currency.toUpperCase()} / ${period}`,
    discount: hasAmountOff
      ? `(${toSum(amountOff, currency)} discount)`
      : percentOff
        ? `(${percentOff}% discount)`
        : null,
  };
}

/** The page on which it is paid. It takes the discount's code from the link. */
export const paymentLinkOf = ({ couponID, detail: { planDetail } }: ProductInfo) =>
  planDetail.paymentLink && `${planDetail.paymentLink}${couponID ? `&code=${encodeURIComponent(couponID)}` : ''}`;
