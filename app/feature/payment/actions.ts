/*
 * Defines the actions by which payment data is requested and stored. The requests start effects,
 * whose results come back as the save, update and delete actions that the reducer applies.
 */
import { createAction } from '@reduxjs/toolkit';
import type { PaymentCard, PaymentStatus, Purchase } from './model';

/** Asks whether the business takes payments, and then for the card. */
export const refreshPaymentAccount = createAction('REFRESH_PAYMENT_ACCOUNT');
export const getCard = createAction('GET_CARD');
export const openPaymentInfo = createAction('OPEN_PAYMENT_INFO');
/** Loads what the business sells. */
export const getPurchaseList = createAction('GET_PURCHASE_LIST');

/**
 * A key left out becomes null, and so replaces one that was stored before.
 */
export const savePaymentSettings = createAction(
  'SAVE_PAYMENT_SETTINGS',
  (paymentStatus: PaymentStatus, stripePublishKey: string | null = null) => ({
    payload: { paymentStatus, stripePublishKey },
  }),
);
export const updateCardInfo = createAction('UPDATE_CARD_INFO', (card: PaymentCard) => ({ payload: { card } }));
export const deleteCardInfo = createAction('DELETE_CARD_INFO');
/**
 * Without `plans` the stored list becomes undefined.
 */
export const savePurchaseList = createAction<{ plans?: Purchase[] }>('SAVE_PURCHASE_LIST');
