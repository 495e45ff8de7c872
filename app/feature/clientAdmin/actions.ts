import { createAction } from '@reduxjs/toolkit';

/** What a trainer does to clients. */

const ofClient = (id: number) => ({ payload: { id } });
const ofUser = (userID: number) => ({ payload: { userID } });

export const sendWelcomeEmail = createAction('SEND_WELCOME_EMAIL', ofClient);
export const sendConsultationForm = createAction('SEND_CONSULTATION_FORM', ofClient);
export const sendResetPasswordEmail = createAction('SEND_RESET_PASSWORD_EMAIL', ofClient);
/** Puts the link by which the client sets up the app on the clipboard. */
export const getSetupLink = createAction('GET_SETUP_LINK', ofClient);

/** Members that are given change. */
export interface ClientStatus {
  accountStatus?: 'active' | 'deactivated' | 'pending';
  enableSignin?: boolean;
  /** The client may write as well. */
  enableMessage?: boolean;
}
export const setStatus = createAction('USER_SET_STATUS', (id: number, data: ClientStatus) => ({
  payload: { id, data },
}));
export const deleteUser = createAction('DELETE_USER_ACCOUNT', ofClient);
/** By the names of the business's own tags. */
export const setUserTag = createAction('USER_SET_USER_TAG', (id: number, userTags: string[]) => ({
  payload: { id, userTags },
}));

/** Lets a manager choose the client's location and trainer. */
export const openAssignTo = createAction('USER_OPEN_ASSIGN_TO', ofUser);
export const userUserTrainer = createAction(
  'USER_SET_TRAINER',
  (userID: number, locationID: number, trainerID: number) => ({ payload: { userID, locationID, trainerID } }),
);
export const openClientActivation = createAction('USER_OPEN_ACTIVATION', ofUser);
export const activateUser = createAction(
  'USER_ACTIVATE',
  (userID: number, enableMessage: boolean, enableSignin: boolean, locationID: number, trainerID: number) => ({
    payload: { userID, enableMessage, enableSignin, locationID, trainerID },
  }),
);

export interface NewClient {
  firstName: string;
  lastName: string;
  email: string;
  phone: string;
  locationID: number | null;
  trainerID: number | null;
  settings: { enableSignin: boolean; enableMessage: boolean };
}
export const addNewClient = createAction('USER_ADD_NEW_CLIENT', (newClient: NewClient) => ({
  payload: { newClient },
}));
/** Lets the trainer choose where the client of the open form will belong. */
export const openAssignNewClientTo = createAction('USER_OPEN_ASSIGN_TO_NEW_CLIENT', ofUser);
/** These two come back to the form with the choice. */
export const openAddNewClient = createAction(
  'USER_OPEN_ADD_NEW_CLIENT',
  (userID: number, locationID: number, trainerID: number) => ({ payload: { userID, locationID, trainerID } }),
);
export const openAddNewClientLocation = createAction('USER_OPEN_ADD_NEW_CLIENT_LOCATION', (locationID: number) => ({
  payload: { locationID },
}));

/** Learns what the signed-in trainer may do with this user. */
export const checkUserPermission = createAction('CHECK_USER_PERMISSION', ofUser);

/** A quiet load covers nothing, and nobody is told when it fails. */
export const userGetConsultation = createAction('USER_GET_CONSULATION', (userID: number, isQuiet = false) => ({
  payload: { userID, isQuiet },
}));
export const userSetConsultation = createAction('USER_SET_CONSULATION', (userID: number, consultation: string) => ({
  payload: { userID, consultation },
}));
