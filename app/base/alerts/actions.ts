import { createAction } from '@reduxjs/toolkit';
import type { AlertButton } from '@/platform/alert/types';

/** A dialog with one "OK" button. */
export const showInfo = createAction('SHOW_INFO', (title: string, message?: string, onPress?: () => void) => ({
  payload: { title, message, onPress },
}));
/** A dialog with the given buttons, in their order. */
export const showPromt = createAction('SHOW_PROMT', (title: string, message?: string, buttons?: AlertButton[]) => ({
  payload: { title, message, buttons },
}));
/** An item that was to be shown has been deleted elsewhere. */
export const errorItemNotFound = createAction(
  'ERROR_ITEM_NOT_FOUND',
  (errorMessage: string = '', shouldNavigateBack: boolean = false) => ({
    payload: { errorMessage, shouldNavigateBack },
  }),
);
