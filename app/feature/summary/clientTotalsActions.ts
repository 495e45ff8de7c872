import { createAction } from '@reduxjs/toolkit';
import type { ClientSummary } from './model';

// The totals of the client in view, which stand beside a finished workout or a weight goal.

export const clientSummary = createAction<ClientSummary>('CLIENT_SUMMARY');
export const removeClientSummary = createAction('REMOVE_CLIENT_SUMMARY');
export const setClientSummaryProgress = createAction('CLIENT_SUMMARY_PROGRESS', (inProgress: boolean) => ({
  payload: { inProgress },
}));
