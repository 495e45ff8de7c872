import { createAction } from '@reduxjs/toolkit';
import type { ClientSummary } from './model';

// The totals of a client, which stand beside a finished workout or a weight goal.

export const clientSummary = createAction('CLIENT_SUMMARY', (clientID: number, summary: ClientSummary) => ({
  payload: { clientID, summary },
}));
/** Without a client: those of all. */
export const removeClientSummary = createAction('REMOVE_CLIENT_SUMMARY', (clientID?: number) => ({
  payload: { clientID },
}));
