import { act, fireEvent, screen } from '@testing-library/react-native';
import { showBusy } from '@/base/busy/actions';
import { alerts, pressAlertButton } from '@/platform/alert/index.scripted';
import { renderWithStore } from '@/testing/render';
import { trainerAccount } from '@/testing/state';
import { PortalHost } from '@/ui/components/overlay/portal';
import { openProductShareScreen, shareProductMessage, storeGetCouponList, storeGetPlanList } from '../actions';
import { PRODUCTS, type Coupon, type Product } from '../model';
import type { ProductsState } from '../reducer';
import ProductShare from './ProductShare';

const product = (planID: number, name: string): Product => ({
  planID,
  name,
  planType: 'session',
  amount: 1999,
  currency: 'usd',
});
const plans = [product(7, 'Gold'), product(8, 'Silver')];
const coupons: Coupon[] = [{ couponID: 'ONLY-GOLD', percentOff: 15, planList: [{ planID: 7 }] }];

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const open = (loaded: Partial<ProductsState>) =>
  renderWithStore(
    <>
      <ProductShare routeKey="ProductShare" params={openProductShareScreen(102, { threadID: 3 }).payload} />
      <PortalHost />
    </>,
    { user: trainerAccount, productReducer: loaded },
  );
function press(name: string) {
  fireEvent.press(screen.getByRole('button', { name }));
  // A sheet slides in or away.
  act(() => jest.advanceTimersByTime(500));
}
function choose(row: string, choice: string) {
  press(row);
  fireEvent.press(screen.getByText(choice));
  press('Save');
}

test('a code that the chosen product does not take is cleared, and said so', () => {
  const { actions } = open({ plans, coupons });
  choose('Apply discount code, Select', 'ONLY-GOLD');
  choose('Product, Select', 'Silver');
  expect(alerts.at(-1)?.title).toBe('This coupon cannot be applied with the product you selected.');
  pressAlertButton('OK');
  press('Apply discount code, Select');
  expect(screen.queryByText('ONLY-GOLD')).toBeNull();
  press('Cancel');
  press('Post');
  const posted = actions.filter(shareProductMessage.match).map(({ payload }) => payload.messageObject.productInfo);
  expect(posted).toEqual([{ planID: 8, couponID: null, detail: { planDetail: { ...plans[1], imageID: null } } }]);
});

test('only who has no products is told so', () => {
  const { store, actions } = open({});
  [true, false].forEach((isBusy) => act(() => void store.dispatch(showBusy(PRODUCTS, 1, isBusy))));
  expect(screen.queryByText('No products built')).toBeNull();
  actions.length = 0;
  press('RETRY');
  expect(actions).toEqual([storeGetPlanList(), storeGetCouponList()]);
  screen.unmount();
  open({ arePlansKnown: true });
  expect(screen.getByText('No products built')).toBeOnTheScreen();
});
