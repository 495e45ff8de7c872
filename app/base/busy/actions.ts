import { createAction } from '@reduxjs/toolkit';

/** A piece of work for what was asked for has begun, or is over. */
export const showBusy = createAction('SHOW_BUSY', (what: string, work: number, isBusy: boolean) => ({
  payload: { what, work, isBusy },
}));
