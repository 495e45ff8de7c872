import { createReducer } from '@reduxjs/toolkit';
import { appendPage } from '@/base/effects/appendPage';
import type { ClientRecord } from '@/feature/clients/model';
import { appendClients, clearClients, saveClients, updateClientSearch } from './actions';

export interface ClientPickerState {
  clients: ClientRecord[];
  /** The service has so many for the search. */
  total: number;
  /** While it is empty, the pickers offer the trainer's own clients. */
  search: string;
  /** The search that gave these clients. After a failure it is still the one before. */
  foundBy: string;
}

const PAGE = 30;
const initialState: ClientPickerState = { clients: [], total: 0, search: '', foundBy: '' };

/** Further pages load anew. */
export const storedPicker = ({ clients, ...state }: ClientPickerState): Partial<ClientPickerState> => ({
  ...state,
  clients: clients.slice(0, PAGE),
});

export const clientPickerReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(saveClients, (state, { payload }) => ({ ...state, ...payload, foundBy: state.search }))
    .addCase(appendClients, (state, { payload }) => {
      state.clients = appendPage(state.clients, payload.clients);
    })
    .addCase(clearClients, () => initialState)
    .addCase(updateClientSearch, (state, { payload }) => ({ ...state, ...payload })),
);
