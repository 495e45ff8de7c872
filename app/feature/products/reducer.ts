import { createReducer } from '@reduxjs/toolkit';
import * as actions from './actions';
import type { Coupon, Product } from './model';

export interface ProductsState {
  plans: Product[];
  /** The service has listed them since the start: without any, there are none. */
  arePlansKnown: boolean;
  /** Only those that can still be used. */
  coupons: Coupon[];
}
const initialState: ProductsState = {
  plans: [],
  arePlansKnown: false,
  coupons: [],
};

export const productReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(actions.storeGetPlanListSuccess, (state, { payload }) => {
      state.plans = payload.plans;
      state.arePlansKnown = true;
    })
    .addCase(actions.storeGetCouponListSuccess, (state, { payload }) => {
      state.coupons = payload.coupons;
    }),
);
