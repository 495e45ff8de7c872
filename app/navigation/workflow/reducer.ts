import { createReducer } from '@reduxjs/toolkit';
import type { NavState } from '../model';
import { workflowClear, workflowRoute, workflowState } from './actions';

interface Workflow {
  route?: NavState;
  /** As the screen that saves it defines it. */
  state?: object;
}

export interface WorkflowSlice {
  byKey: Record<number, Workflow>;
}

const initialState: WorkflowSlice = { byKey: {} };

export const workflowReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(workflowRoute, ({ byKey }, { payload: { key, routeState } }) => {
      byKey[key] = { ...byKey[key], route: routeState };
    })
    .addCase(workflowState, ({ byKey }, { payload: { key, state } }) => {
      byKey[key] = { ...byKey[key], state };
    })
    .addCase(workflowClear, ({ byKey }, { payload }) => {
      delete byKey[payload];
    }),
);
