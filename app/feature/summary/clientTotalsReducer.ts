import { createReducer } from '@reduxjs/toolkit';
import { convertMeasures } from '@/base/settings/convertMeasures';
import { unitsChanged } from '@/core/actions';
import type { ClientSummary } from './model';
import { clientSummary, removeClientSummary } from './clientTotalsActions';

export interface ClientSummaryState {
  /** As far as they were loaded. */
  byClient: Record<number, ClientSummary>;
}

const initialState: ClientSummaryState = { byClient: {} };

export const clientSummaryReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(clientSummary, ({ byClient }, { payload: { clientID, summary } }) => {
      byClient[clientID] = summary;
    })
    .addCase(removeClientSummary, ({ byClient }, { payload: { clientID } }) => {
      if (clientID === undefined) return initialState;
      delete byClient[clientID];
    })
    // Not forgotten: the editor of a weight goal may offer it.
    .addCase(unitsChanged, ({ byClient }, { payload }) => {
      for (const summary of Object.values(byClient))
        Object.assign(summary, convertMeasures(summary, payload, { lastWeight: 'unitWeight' }));
    }),
);
