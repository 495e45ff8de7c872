import { createReducer } from '@reduxjs/toolkit';
import * as actions from './actions';
import type { Coupon, Product } from './model';

export interface ProductsState {
  plans: Product[];
  isPlanListLoading: boolean;
  /** Only those that can still be used. */
  coupons: Coupon[];
  isCouponListLoading: boolean;
  inProgress: boolean;
}
const initialState: ProductsState = {
  plans: [],
  isPlanListLoading: false,
  coupons: [],
  isCouponListLoading: false,
  inProgress: false,
};

export const productReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(actions.storeGetPlanListSuccess, (state, { payload }) => {
      state.plans = payload.plans;
    })
    .addCase(actions.storeGetCouponListSuccess, (state, { payload }) => {
      state.coupons = payload.coupons;
    })
    .addCase(actions.showActivityIndicatorPlanList, (state, { payload }) => {
      state.isPlanListLoading = payload.inProgress;
    })
    .addCase(actions.showActivityIndicatorCouponList, (state, { payload }) => {
      state.isCouponListLoading = payload.inProgress;
    })
    .addCase(actions.showActivityIndicator, (state, { payload }) => {
      state.inProgress = payload.inProgress;
    }),
);
