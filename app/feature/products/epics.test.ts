import { of } from 'rxjs';
import type { Action } from '@/base/effects/epic';
import { replyToMessage, sendMassMessage, sendMessageSeparately } from '@/feature/messenger/actions';
import type { SendMode, ThreadInfo } from '@/feature/messenger/model';
import { runEpics } from '@/testing/epics';
import { shareProductMessage, storeGetCouponList, storeGetPlanList } from './actions';
import { productStoreEpic } from './epics';
import { covers, toDiscountText, toPriceText, toProductInfo, type Coupon, type Product } from './model';

const gold: Product = {
  planID: 7,
  name: 'Gold',
  planType: 'plan',
  amount: 1999,
  currency: 'usd',
  interval: 1,
  intervalType: 'month',
  image: { id: 5 },
  isActive: true,
};
const settle = () => new Promise(setImmediate);

describe('a product goes to', () => {
  const productInfo = toProductInfo([7, gold], [null]);
  const compose: ThreadInfo = { type: 'newMessageCompose' };
  const first = [1, [21, 22] as number[], 'Hi'] as const;

  test.each<[string, ThreadInfo, SendMode, number[], Action]>([
    ['the thread that is open', { threadID: 3 }, 'single', [], replyToMessage(3, 'Hi', 'text', undefined, productInfo)],
    ['each alone', compose, 'single', [21, 22], sendMessageSeparately(...first, 'single', productInfo)],
    [
      'each alone, also when they share a thread',
      { ...compose, threadID: 3 },
      'single',
      [21, 22],
      sendMessageSeparately(...first, 'single', productInfo),
    ],
    ['all together', compose, 'group', [21, 22], sendMassMessage(...first, 'group', productInfo)],
    [
      'the person of a thread to come',
      { ccUsers: [{ id: 21 }] } as ThreadInfo,
      'single',
      [],
      sendMassMessage(1, [21], 'Hi', 'single', productInfo),
    ],
  ])('%s', (_name, threadInfo, messageSendType, chosen, expected) => {
    const { dispatch, actions } = runEpics([productStoreEpic]);
    const selectedClients = chosen.map((id) => ({ id }));
    dispatch(
      shareProductMessage({ message: 'Hi', productInfo, senderID: 1, threadInfo, messageSendType, selectedClients }),
    );
    expect(actions.slice(1)).toEqual([expected]);
  });
});

test('the page offers only codes that can still be used', async () => {
  jest.useFakeTimers({ now: new Date('2026-05-04T10:00:00Z'), doNotFake: ['setImmediate'] });
  const coupons: Coupon[] = [
    { couponID: 'open' },
    { couponID: 'used up', maxRedemptions: 5, timesRedeemed: 5 },
    { couponID: 'without a limit', maxRedemptions: 0, timesRedeemed: 9 },
    { couponID: 'ends now', redeemBy: '2026-05-04 10:00:00' },
    { couponID: 'ends soon', redeemBy: '2026-05-04 10:00:01' },
  ];
  const { dispatch, getState } = runEpics([productStoreEpic], {
    services: {
      StoreService: {
        getPlanList$: () => of({ data: { plans: [gold] } }),
        getCouponList$: () => of({ data: { coupons } }),
      } as never,
    },
  });
  dispatch(storeGetPlanList());
  dispatch(storeGetCouponList());
  await settle();
  jest.useRealTimers();
  const { busy, productReducer } = getState();
  expect([productReducer.plans, busy]).toEqual([[gold], {}]);
  expect(productReducer.coupons.map(({ couponID }) => couponID)).toEqual(['open', 'without a limit', 'ends soon']);
});

test('prices, discounts, and which code a product takes', () => {
  expect(toPriceText(gold)).toBe('19.99/month');
  expect(toPriceText({ ...gold, amount: 5000, planType: 'session' })).toBe('50.00/one time');
  expect(toDiscountText({ couponID: 'A', percentOff: 15, amountOff: 500 })).toBe('-15%');
  const off = [null, 'gbp', 'chf'].map((currency) => toDiscountText({ couponID: 'A', amountOff: 500, currency }));
  expect(off).toEqual(['-$5.00', '-£5.00', '-5.00 CHF']);
  const coupon = { couponID: 'A', planList: [{ planID: 7 }] };
  expect([null, 7, 8].map((id) => covers(coupon, id))).toEqual([true, true, false]);
  expect(covers({ couponID: 'B', planList: null }, 8)).toBe(true);
});
