import { createAction } from '@reduxjs/toolkit';

/** Opens the page on which a user describes a problem with the app. */
export const emailAppSupport = createAction('EMAIL_APP_SUPPORT', (subject?: string) => ({ payload: { subject } }));
export const sendEmailToZendesk = createAction('SEND_EMAIL_TO_ZENDESK', (body: string, subject?: string) => ({
  payload: { body, subject },
}));
