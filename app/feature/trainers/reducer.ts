import { createReducer } from '@reduxjs/toolkit';
import { appendPage } from '@/base/effects/appendPage';
import { changeEach } from '@/core/changeEach';
import {
  appendTrainers,
  appendTrainersByLocation,
  clearTrainerSearch,
  saveTrainers,
  saveTrainersByLocation,
  toggleSearch,
  updateTrainerSearch,
} from './actions';
import type { UserTrainersState } from './model';

const initialState: UserTrainersState = {
  data: [],
  total: null,
  searchList: [],
  onSearch: false,
  byLocation: {},
};

/** Trainers of a page, and of a location's first one. */
export const PAGE = 20;
export const FIRST_OF_LOCATION = 50;

/** What comes back after a restart; the next pages load anew. */
export const storedTrainers = ({
  data,
  searchList,
  byLocation,
  total,
}: UserTrainersState): Partial<UserTrainersState> => ({
  data: data.slice(0, PAGE),
  // Who was found may be chosen in a filter.
  searchList: searchList.slice(0, PAGE),
  total,
  byLocation: changeEach(byLocation, (trainers) => ({ ...trainers, data: trainers.data.slice(0, FIRST_OF_LOCATION) })),
});

export const userTrainersReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(saveTrainers, (state, { payload }) => ({ ...state, ...payload }))
    .addCase(appendTrainers, (state, { payload }) => {
      state.data = appendPage(state.data, payload.data);
    })
    .addCase(updateTrainerSearch, (state, { payload }) => {
      state.searchList = payload.data;
    })
    .addCase(clearTrainerSearch, (state) => {
      state.searchList = [];
    })
    .addCase(toggleSearch, (state, { payload }) => ({ ...state, ...payload }))
    .addCase(saveTrainersByLocation, (state, { payload: { locationID, users, total } }) => {
      state.byLocation[locationID] = { data: users, total };
    })
    .addCase(appendTrainersByLocation, (state, { payload: { locationID, users } }) => {
      const trainers = state.byLocation[locationID];
      if (trainers) trainers.data = appendPage(trainers.data, users);
    }),
);
