/*
 * Checks how an account's fields turn into a payment status, and what the payment epics leave in
 * the store. The second test sends three refreshes through one store, so each stage starts from
 * the state that the one before it left.
 */
import { of, throwError } from 'rxjs';
import { runEpics } from '@/testing/epics';
import { clientAccount } from '@/testing/state';
import { refreshPaymentAccount } from './actions';
import { paymentInfoEpic } from './epics';
import { paymentStatus } from './model';

const card = { cardID: 'a', name: 'Ann Fox', brand: 'Visa', last4: '4242' };
const settle = () => new Promise(setImmediate);

// Both fields have to agree: a live gateway is not enough while `initialized` is missing, as that
// counts as false.
test.each([
  [{ initialized: true, gatewayStatus: 'live' }, 'enabled'],
  [{ initialized: true, gatewayStatus: 'notLive' }, 'notEnabled'],
  [{ initialized: true, gatewayStatus: '' }, 'notEnabled'],
  [{ initialized: true, gatewayStatus: null }, 'notEnabled'],
  [{ gatewayStatus: 'live' }, 'notEnabled'],
])('a business with %j takes payments: %s', (account, status) => expect(paymentStatus(account)).toBe(status));

test('the first card is kept once the business takes payments, and stays when it cannot be loaded', async () => {
  // The token and the second card are there to be dropped; the `toEqual` below would fail if
  // either reached the store.
  const getCard = jest.fn(() => of({ cards: [{ ...card, token: 'secret' }, { cardID: 'b' }] }));
  const getAccount = jest.fn(() => of({ initialized: true, gatewayStatus: 'live' }));
  const { dispatch, getState } = runEpics([paymentInfoEpic], {
    state: { user: clientAccount },
    services: { paymentInfoService: { getAccount, getCard } as never },
  });
  dispatch(refreshPaymentAccount());
  await settle();
  expect(getCard).toHaveBeenCalledWith(clientAccount.userid);
  const { paymentInfo } = getState();
  expect(paymentInfo).toEqual({ card, paymentStatus: 'enabled', stripePublishKey: null });

  // The account still loads, so the card is asked for again, and its failure must not clear the
  // stored one.
  getCard.mockImplementation(() => throwError(() => new Error('refused')) as never);
  dispatch(refreshPaymentAccount());
  await settle();
  expect(getState().paymentInfo).toEqual(paymentInfo);

  getAccount.mockReturnValue(of({ initialized: false, gatewayStatus: 'live' }));
  dispatch(refreshPaymentAccount());
  await settle();
  // The count stays at the two calls of the earlier refreshes, since a business that is not
  // enabled asks for no card.
  expect(getCard).toHaveBeenCalledTimes(2);
  expect(getState().paymentInfo).toMatchObject({ card, paymentStatus: 'notEnabled' });
});
