/*
 * Orders contacts by given name, then by family name, and names the busy mark for reading them.
 */
import { sortByNames } from '@/feature/clients/model';
import type { PhoneContact } from '@/platform/contacts/types';

/** As `useIsBusy` knows it. */
export const READING_CONTACTS = 'contacts';

export const sortPhoneContacts = (people: readonly PhoneContact[]) =>
  sortByNames(people, ({ givenName, familyName }) => [givenName, familyName]);
