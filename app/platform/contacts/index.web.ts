import type { PhoneContact, ReadContacts } from './types';

const person = (givenName: string, familyName: string, phone: string, email?: string): PhoneContact => ({
  givenName,
  familyName,
  emailAddresses: email ? [{ email }] : [],
  phoneNumbers: [{ number: phone }],
});

/** Browsers have no address book: these people stand in one. */
export const readContacts: ReadContacts = () =>
  Promise.resolve([
    person('Tomás', 'Vidal', '+1 555 0142', 'tomas@example.com'),
    person('Grace', 'Oduya', '+1 555 0117', 'grace@example.com'),
    person('Bea', 'Lindqvist', '+1 555 0163'),
    person('bea', 'Arnold', '+1 555 0129', 'bea.arnold@example.com'),
  ]);
