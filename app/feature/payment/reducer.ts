/*
 * Holds the card, the payment status and the list of purchases. Each action replaces its own
 * fields and leaves the others alone.
 */
import { createReducer } from '@reduxjs/toolkit';
import { deleteCardInfo, savePaymentSettings, savePurchaseList, updateCardInfo } from './actions';
import type { PaymentInfoState } from './model';

const initialState: PaymentInfoState = { card: {}, paymentStatus: null, stripePublishKey: null };

export const paymentInfoReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(savePaymentSettings, (state, { payload }) => ({ ...state, ...payload }))
    .addCase(updateCardInfo, (state, { payload }) => {
      state.card = payload.card;
    })
    .addCase(deleteCardInfo, (state) => {
      state.card = {};
    })
    .addCase(savePurchaseList, (state, { payload }) => {
      // The list is replaced as a whole; a payload without `plans` makes it look as if it was
      // never asked for.
      state.purchaseList = payload.plans;
    }),
);
