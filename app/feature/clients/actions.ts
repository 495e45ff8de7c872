import { createAction } from '@reduxjs/toolkit';
import type { TransitionType } from '@/navigation/model';
import type { PhoneContact } from '@/platform/contacts/types';
import type { ClientListFilter, ClientType, FilterKind } from './filterModel';
import type { LoadingType } from './listActions';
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
export const toggleLoading = createAction('USER_TRAINERS_TOGGLE_LOADING', (isLoading: boolean) => ({
  payload: { isLoading },
}));
export const toggleAppending = createAction('USER_TRAINERS_TOGGLE_APPENDING', (isAppending: boolean) => ({
  payload: { isAppending },
}));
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

/** Shows trainers with more rights their own clients first. */
export const initClientFilter = createAction('CLIENT_FILTER_INIT');
/** Forgets what the list was searched and filtered by. */
export const refreshClientFilter = createAction('CLIENT_FILTER_REFRESH');
/** An empty name ends the search. */
export const searchClientByName = createAction('CLIENT_LIST_SEARCH_NAME', (name: string) => ({ payload: { name } }));
/** The list was pulled, or is too old. */
export const refreshClientList = createAction('CLIENT_LIST_REFRESH');
/** Loads what the filter in force asks for. */
export const fetchFilterToClientList = createAction('CLIENT_LIST_FETCH_CLIENTS_BY_FILTER');
export const fetchMoreFilterToClientList = createAction('CLIENT_LIST_FETCH_MORE_CLIENTS_BY_FILTER');
/** Changes the edited filter from one of its pickers. */
export const addFilter = createAction(
  'CLIENT_LIST_ADD_FILTER',
  <Kind extends FilterKind>(filterType: Kind, item: ClientListFilter[Kind]) => ({ payload: { filterType, item } }),
);
/** The edited filter comes into force, and the list follows. */
export const applyFilterToClientList = createAction('CLIENT_LIST_APPLY_FILTER');
export const applyClientTypeToClientList = createAction('CLIENT_LIST_APPLY_CLIENT_TYPE', (clientType: ClientType) => ({
  payload: { clientType },
}));
export const openClientFilter = createAction('CLIENT_FILTER_OPEN');

/** Only one kind of loading shows at a time: the first. */
export const showLoading = createAction('CLIENT_LIST_SHOW_LOADING', (loadingType: LoadingType) => ({
  payload: { loadingType },
}));
export const hideLoading = createAction('CLIENT_LIST_HIDE_LOADING');
/** Back to the trainer's own clients. */
export const clearClientSearch = createAction('CLIENT_LIST_CLEAR_SEARCH');
/** Lets the trainer choose one of the phone's contacts as a new client. */
export const openContactList = createAction(
  'OPEN_CONTACT_LIST',
  (contactList: PhoneContact[], transitionType?: TransitionType) => ({ payload: { contactList, transitionType } }),
);
export const fetchContactListSuccess = createAction('FETCH_CONTACT_LIST_SUCCESS', (data: PhoneContact[]) => ({
  payload: { data },
}));
