import { createAction } from '@reduxjs/toolkit';

/** Loads the state of the user's account, and then the card. */
export const refreshPaymentAccount = createAction('REFRESH_PAYMENT_ACCOUNT');
