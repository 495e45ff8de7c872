import { createAction } from '@reduxjs/toolkit';

/** Tells the service's usage statistics what the user did. */
export const qdUsageThrowEvent = createAction(
  'QD_USAGE_THROW_EVENT',
  (eventAction: string, extraParams?: object | string, label?: string) => ({
    payload: { eventAction, extraParams, label },
  }),
);
