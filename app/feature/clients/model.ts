import type { UserProfile } from '@/feature/profile/model';
import type { PhoneContact } from '@/platform/contacts/types';
import { formatDateTime } from '@/ui/format/dateHelper';

/** A client as the server's client lists give it; further fields travel unchanged. */
export interface ClientRecord {
  id: number;
  firstName: string;
  lastName: string;
  profileIconUrl?: string | null;
}

/** Totals of a client, as the server counts them. */
export interface ClientSummary {
  workoutsTotal?: number;
  cardioTotal?: number;
  lastWeight?: number | null;
  lastWeightDate?: string | null;
}

/** A trainer as the server's trainer list and search give it. */
export interface TrainerListEntry {
  id: number;
  firstName?: string;
  lastName?: string;
  profileIconUrl?: string | null;
  locations?: { id: number }[];
}

export interface UserTrainersState {
  /** All trainers of the business, sorted by name by the server; pages are appended. */
  data: TrainerListEntry[];
  /** The server's count of all trainers; null before the first page. */
  total: number | null;
  /** A first page, a search or a first page of a location is loading. */
  isLoading: boolean;
  isAppending: boolean;
  searchList: TrainerListEntry[];
  /** Screens show `searchList` in place of `data`. */
  onSearch: boolean;
  byLocation: Record<number, { data: TrainerListEntry[]; total: number }>;
}

const compare = (a = '', b = '') => Number(a > b) - Number(a < b);

/** By first name, then by last name, whatever their case. Read once each: there may be thousands. */
const sortByNames = <Person>(people: readonly Person[], namesOf: (person: Person) => (string | null | undefined)[]) =>
  people
    .map((person) => ({ person, names: namesOf(person).map((name) => (name ?? '').toLowerCase()) }))
    .sort(({ names: a }, { names: b }) => compare(a[0], b[0]) || compare(a[1], b[1]))
    .map(({ person }) => person);

export const sortContactByName = (people: readonly ClientRecord[]) =>
  sortByNames(people, ({ firstName, lastName }) => [firstName, lastName]);
export const sortPhoneContacts = (people: readonly PhoneContact[]) =>
  sortByNames(people, ({ givenName, familyName }) => [givenName, familyName]);

/** When a client was last in the app. Nothing is known of a client whose profile was not loaded yet. */
export const getLatestSignedIn = (profile?: UserProfile): string | undefined =>
  profile && formatDateTime(profile.latestSignedIn, true, true);
