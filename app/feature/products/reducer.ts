import { createReducer } from '@reduxjs/toolkit';
import * as actions from './actions';
import type { Coupon, Product } from './model';

export interface ProductsState {
  plans: Product[];
  /** The service has listed them since the start: without any, there are none. */
  arePlansKnown: boolean;
  isPlanListLoading: boolean;
  /** Only those that can still be used. */
  coupons: Coupon[];
  isCouponListLoading: boolean;
}
const initialState: ProductsState = {
  plans: [],
  arePlansKnown: false,
  isPlanListLoading: false,
  coupons: [],
  isCouponListLoading: false,
};

export const productReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(actions.storeGetPlanListSuccess, (state, { payload }) => {
      state.plans = payload.plans;
      state.arePlansKnown = true;
    })
    .addCase(actions.storeGetCouponListSuccess, (state, { payload }) => {
      state.coupons = payload.coupons;
    })
    .addCase(actions.showActivityIndicatorPlanList, (state, { payload }) => {
      state.isPlanListLoading = payload.inProgress;
    })
    .addCase(actions.showActivityIndicatorCouponList, (state, { payload }) => {
      state.isCouponListLoading = payload.inProgress;
    }),
);
