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
