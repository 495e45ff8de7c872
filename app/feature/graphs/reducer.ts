import { createReducer } from '@reduxjs/toolkit';
import { getGraphData, saveDateFilter, saveGraphData, saveType, startGraph } from './actions';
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
  /** Whose values these are. */
  userID: number | null;
  /** Goes up with each choice of a graph or period, also of the one that is shown: it begins without data, too. */
  choice: number;
}

const noData = {
  graphData: [],
  dateListData: [],
  settings: null,
};
const initial: GraphsState = { ...noData, type: '', selectedTab: '', dateFilter: 3, userID: null, choice: 0 };

export const graphsReducer = createReducer(initial, (builder) =>
  builder
    .addCase(startGraph, ({ choice }, { payload }) => ({ ...initial, ...payload, choice: choice + 1 }))
    // Another client's graph may have stood above this one.
    .addCase(getGraphData, (state, { payload: { userID } }) =>
      userID === state.userID ? state : { ...state, ...noData, userID },
    )
    .addCase(saveDateFilter, (state, { payload }) => ({
      ...state,
      ...noData,
      ...payload,
      choice: state.choice + 1,
    }))
    .addCase(saveType, (state, { payload }) => ({ ...state, ...payload }))
    .addCase(saveGraphData, (state, { payload }) => ({ ...state, ...payload })),
);
