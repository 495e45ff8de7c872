import { createAction } from '@reduxjs/toolkit';

/** How far the save of a form is. Null: it has failed, or the form knows that it has succeeded. */
export const saveProgress = createAction('SAVE_PROGRESS', (id: string, step: 'sent' | 'saved' | null) => ({
  payload: { id, step },
}));
