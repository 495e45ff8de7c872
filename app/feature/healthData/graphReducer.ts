import { createReducer } from '@reduxjs/toolkit';
import { healthDataSaved, resetGraph, setGraphConfig, setGraphIsTracked, updateGraphData } from './actions';
import type { DayMap } from './days';
import type { Period } from './periods';

/** The graph of health data that was opened last. */
export interface SelectedGraphState extends Period {
  /** Whose it is. */
  userID: number;
  /** Empty until a graph is open. */
  type: string;
  /** Months; half a month is two weeks. */
  duration: number;
  dataByDate: DayMap;
  /** The client has data of this kind. */
  isTracked: boolean;
}

const initial: SelectedGraphState = {
  type: '',
  duration: 3,
  startDate: '',
  endDate: '',
  userID: 0,
  dataByDate: {},
  isTracked: false,
};

export const selectedGraphReducer = createReducer(initial, (builder) =>
  builder
    .addCase(resetGraph, () => initial)
    .addCase(setGraphConfig, (state, { payload }) => ({
      ...state,
      ...payload,
      // The days of one kind, or client, mean nothing to another.
      dataByDate: payload.type === state.type && payload.userID === state.userID ? state.dataByDate : {},
    }))
    .addCase(updateGraphData, (state, { payload }) => ({
      ...state,
      dataByDate: { ...state.dataByDate, ...payload },
    }))
    .addCase(healthDataSaved, (state, { payload }) =>
      payload.type === state.type ? { ...state, dataByDate: {} } : state,
    )
    .addCase(setGraphIsTracked, (state, { payload }) => ({ ...state, ...payload })),
);
