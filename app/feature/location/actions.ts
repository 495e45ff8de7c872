import { createAction } from '@reduxjs/toolkit';

/** Loads the location that the signed-in client's profile names. */
export const getLocation = createAction('GET_LOCATION');
