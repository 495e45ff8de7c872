import { createAction } from '@reduxjs/toolkit';

/** A link opened the app: at its start, or while it ran. */
export const deepLinkReceive = createAction('DEEP_LINK_RECEIVE', (url: string) => ({ payload: { url } }));
