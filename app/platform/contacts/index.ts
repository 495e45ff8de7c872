import { Contact, ContactField } from 'expo-contacts';
import type { ReadContacts } from './types';

export const readContacts: ReadContacts = async () => {
  const { GIVEN_NAME, FAMILY_NAME, EMAILS, PHONES } = ContactField;
  const people = await Contact.getAllDetails([GIVEN_NAME, FAMILY_NAME, EMAILS, PHONES]);
  return people.map(({ givenName, familyName, emails, phones }) => ({
    givenName,
    familyName,
    emailAddresses: emails.flatMap(({ address }) => (address ? [{ email: address }] : [])),
    phoneNumbers: phones.flatMap(({ number }) => (number ? [{ number }] : [])),
  }));
};
