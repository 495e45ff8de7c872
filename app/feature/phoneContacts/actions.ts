import { createAction } from '@reduxjs/toolkit';
import type { PhoneContact } from '@/platform/contacts/types';

/** Lets the trainer choose one of the phone's contacts as a new client. */
export const openContactList = createAction('OPEN_CONTACT_LIST');
export const fetchContactListSuccess = createAction('FETCH_CONTACT_LIST_SUCCESS', (data: PhoneContact[]) => ({
  payload: { data },
}));
