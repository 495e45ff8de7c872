import { createAction } from '@reduxjs/toolkit';
import type { PageName } from './loadPages';

/** A page of the list has come, or this one has not. */
export const pageEnded = createAction('PAGE_ENDED', (list: string, failed: PageName | null = null) => ({
  payload: { list, failed },
}));
