import { createAction } from '@reduxjs/toolkit';
import type { TrainerListEntry } from './model';

export const saveTrainers = createAction('USER_TRAINERS_SAVE', (data: TrainerListEntry[], total: number) => ({
  payload: { data, total },
}));
export const appendTrainers = createAction('USER_TRAINERS_APPEND', (data: TrainerListEntry[]) => ({
  payload: { data },
}));
export const updateTrainerSearch = createAction('USER_TRAINERS_UPDATE_SEARCH', (data: TrainerListEntry[]) => ({
  payload: { data },
}));
export const clearTrainerSearch = createAction('USER_TRAINERS_CLEAR_SEARCH');
export const toggleSearch = createAction('USER_TRAINERS_TOGGLE_SEARCH', (onSearch: boolean) => ({
  payload: { onSearch },
}));
export const saveTrainersByLocation = createAction(
  'USER_TRAINERS_BY_LOCATION',
  (locationID: number, users: TrainerListEntry[], total: number) => ({ payload: { locationID, users, total } }),
);
export const appendTrainersByLocation = createAction(
  'USER_APPEND_TRAINERS_BY_LOCATION',
  (locationID: number, users: TrainerListEntry[]) => ({ payload: { locationID, users } }),
);

/** Loads the first page of the business's trainers. */
export const getTrainers = createAction('USER_TRAINERS_GET_TRAINERS');
export const fetchMoreTrainers = createAction('USER_TRAINERS_FETCH_MORE_TRAINERS');
/** An empty name ends the search. */
export const searchTrainerByName = createAction('USER_TRAINERS_SEARCH_TRAINERS', (name: string) => ({
  payload: { name },
}));
export const getTrainersByLocation = createAction('USER_TRAINERS_GET_BY_LOCATION', (locationID: number | null) => ({
  payload: { locationID },
}));
export const fetchMoreTrainersByLocation = createAction(
  'USER_TRAINERS_FETCH_MORE_BY_LOCATION',
  (locationID: number) => ({
    payload: { locationID },
  }),
);
