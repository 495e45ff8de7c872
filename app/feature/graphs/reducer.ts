import { createReducer } from '@reduxjs/toolkit';
import { saveDateFilter, saveGraphData, saveType, startGraph } from './actions';
import type { Graph, GraphSettings } from './series';

/** The graph of a body stat or a movement that was opened last. */
export interface GraphsState extends Omit<Graph, 'settings'> {
  /** Null until the service has answered. */
  settings: GraphSettings | null;
  /** As the service names the measure; also that of an open graph of health data. */
  type: string;
  selectedTab: string;
  /** Months. */
  dateFilter: number;
}

const noData = {
  graphData: [],
  dateListData: [],
  settings: null,
};
const initial: GraphsState = { ...noData, type: '', selectedTab: '', dateFilter: 3 };

export const graphsReducer = createReducer(initial, (builder) =>
  builder
    .addCase(startGraph, (_state, { payload }) => ({ ...initial, ...payload }))
    .addCase(saveDateFilter, (state, { payload }) => ({ ...state, ...noData, ...payload }))
    .addCase(saveType, (state, { payload }) => ({ ...state, ...payload }))
    .addCase(saveGraphData, (state, { payload }) => ({ ...state, ...payload })),
);
