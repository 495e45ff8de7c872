export interface PhoneContact {
  givenName?: string | null;
  familyName?: string | null;
  emailAddresses: { email: string }[];
  phoneNumbers: { number: string }[];
}

/** All people in the phone's address book; the permission must be there. */
export type ReadContacts = () => Promise<PhoneContact[]>;
