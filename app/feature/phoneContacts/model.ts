import { sortByNames } from '@/feature/clients/model';
import type { PhoneContact } from '@/platform/contacts/types';

export const sortPhoneContacts = (people: readonly PhoneContact[]) =>
  sortByNames(people, ({ givenName, familyName }) => [givenName, familyName]);
