import { createAction } from '@reduxjs/toolkit';

/** Loads the location that the signed-in client's profile names. */
export const getLocation = createAction('GET_LOCATION');
/** Loads a location for this user. */
export const getLocationById = createAction('GET_LOCATION_BY_ID', (userId: number, locationID: number) => ({
  payload: { userId, locationID },
}));
