import { createAction } from '@reduxjs/toolkit';
import type { LocationRecord } from './model';

export const addLocation = createAction('LOCATION', (userid: number, location: LocationRecord) => ({
  payload: { userid, location },
}));
/** Loads the location that the signed-in client's profile names. */
export const getLocation = createAction('GET_LOCATION');
/** Loads a location for this user. */
export const getLocationById = createAction('GET_LOCATION_BY_ID', (userId: number, locationID?: number | null) => ({
  payload: { userId, locationID },
}));
