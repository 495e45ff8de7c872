/** A trainer as the server's trainer list and search give it. */
export interface TrainerListEntry {
  id: number;
  firstName?: string;
  lastName?: string;
  profileIconUrl?: string | null;
  locations?: { id: number }[] | null;
}

export interface UserTrainersState {
  /** All trainers of the business, sorted by name by the server; pages are appended. */
  data: TrainerListEntry[];
  /** The server's count of all trainers; null before the first page. */
  total: number | null;
  searchList: TrainerListEntry[];
  /** Screens show `searchList` in place of `data`. */
  onSearch: boolean;
  byLocation: Record<number, { data: TrainerListEntry[]; total: number }>;
}

/** As `usePages` knows the trainers: all, or those of a location. */
export const busyTrainers = (locationID?: number) => (locationID ? `trainers of ${locationID}` : 'trainers');
