import type { PhoneContact, ReadContacts } from './types';

/** What the next reading gives; an error lets it fail. */
export const contacts: { people: PhoneContact[] | Error } = { people: [] };

export const readContacts: ReadContacts = async () => {
  if (contacts.people instanceof Error) throw contacts.people;
  return contacts.people;
};
