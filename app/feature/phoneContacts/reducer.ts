import { createReducer } from '@reduxjs/toolkit';
import type { PhoneContact } from '@/platform/contacts/types';
import { fetchContactListSuccess } from './actions';

export interface ContactListState {
  /** The phone's contacts as they were last read, by name. */
  data: PhoneContact[];
}

export const contactListReducer = createReducer<ContactListState>({ data: [] }, (builder) =>
  builder.addCase(fetchContactListSuccess, (_state, { payload }) => payload),
);
