import type { UserProfile } from '@/feature/profile/model';
import { formatDateTime } from '@/ui/format/dateHelper';
import type { Now } from '@/ui/format/day';

/** A client as the server's client lists give it; further fields travel unchanged. */
export interface ClientRecord {
  id: number;
  firstName: string;
  lastName: string;
  profileIconUrl?: string | null;
}

/** As `useIsBusy` knows the trainer's own clients, and `usePages` those that were searched or filtered. */
export const OWN_CLIENTS = 'own clients';
export const FOUND_CLIENTS = 'found clients';

const compare = (a = '', b = '') => Number(a > b) - Number(a < b);

/** By first name, then by last name, whatever their case. Read once each: there may be thousands. */
export const sortByNames = <Person>(
  people: readonly Person[],
  namesOf: (person: Person) => (string | null | undefined)[],
) =>
  people
    .map((person) => ({ person, names: namesOf(person).map((name) => (name ?? '').toLowerCase()) }))
    .sort(({ names: a }, { names: b }) => compare(a[0], b[0]) || compare(a[1], b[1]))
    .map(({ person }) => person);

export const sortContactByName = (people: readonly ClientRecord[]) =>
  sortByNames(people, ({ firstName, lastName }) => [firstName, lastName]);

/** When a client was last in the app. Nothing is known of a client whose profile was not loaded yet. */
export const getLatestSignedIn = (profile: UserProfile | undefined, now: Now): string | undefined =>
  profile && formatDateTime(profile.latestSignedIn, now, true, true);
