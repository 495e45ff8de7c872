import { createReducer } from '@reduxjs/toolkit';
import { deleteClientFromClientsList, saveClientsList } from '@/base/account/actions';
import { keepSame } from '@/core/keepSame';
import type { ClientRecord } from './model';

/** Apart from the account, which each start reads first: there may be thousands. */
export interface OwnClientsState {
  /** The trainer's active clients, sorted by name. */
  list: ClientRecord[];
  /** Before that an empty list says nothing. */
  isKnown?: true;
}

const initialState: OwnClientsState = { list: [] };

export const ownClientsReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(saveClientsList, (state, { payload }) => {
      const list = keepSame(state.list, payload, ({ id }) => id);
      const isSame =
        state.isKnown &&
        list.length === state.list.length &&
        list.every((client, index) => client === state.list[index]);
      // Each start loads them anew, and mostly nothing has changed: then nothing is written.
      return isSame ? state : { list, isKnown: true };
    })
    .addCase(deleteClientFromClientsList, (state, { payload }) => {
      const list = state.list.filter(({ id }) => id !== payload.id);
      return list.length === state.list.length ? state : { ...state, list };
    }),
);
