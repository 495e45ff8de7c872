import type { Discount, OfferedProduct } from './model';
import { describeOffer, paymentLinkOf } from './offer';

const plan: OfferedProduct = {
  name: 'Race',
  planType: 'plan',
  currency: 'usd',
  amount: 9999,
  interval: 1,
  intervalType: 'month',
  paymentLink: 'https://pay.example.com/?plan=3',
};

test.each<[Partial<OfferedProduct>, Discount | undefined, string, string | null]>([
  [{}, undefined, 'Price: 99.99 USD / month', null],
  [{ interval: 3 }, undefined, 'Price: 99.99 USD / 3 months', null],
  [{ planType: 'product' }, undefined, 'Price: 99.99 USD / one time', null],
  [{}, { amountOff: 1000 }, 'Price: 89.99 USD / month', '($10.00 discount)'],
  [{}, { amountOff: 0, percentOff: 50 }, 'Price: 99.99 USD / month', '($0.00 discount)'],
  [{ currency: 'eur' }, { amountOff: 20_000 }, 'Price: 0.00 EUR / month', '(€200.00 discount)'],
  [{ amount: 1000 }, { amountOff: null, percentOff: 25 }, 'Price: 7.50 USD / month', '(25% discount)'],
  [{}, { percentOff: 0 }, 'Price: 99.99 USD / month', null],
])('%j with %j', (change, couponDetail, price, discount) => {
  const detail = { planDetail: { ...plan, ...change }, ...(couponDetail && { couponDetail }) };
  expect(describeOffer({ detail })).toEqual({ price, discount });
});

test('the code of the discount cannot change the rest of the link', () => {
  const detail = { planDetail: plan };
  expect(paymentLinkOf({ planID: 3, couponID: 'A&B=1', detail })).toBe(`${plan.paymentLink}&code=A%26B%3D1`);
  expect(paymentLinkOf({ planID: 3, couponID: null, detail })).toBe(plan.paymentLink);
});
