import { createEmitter } from '@/core/emitter';
import type { Action } from '@/base/effects/epic';

export interface PopupMessage {
  title?: string;
  body?: string;
  /** Dispatched when the user presses the banner. */
  action?: Action;
  /** Chooses icon and sound; "alert" when absent. */
  type?: 'new_message' | 'alert';
  /** So many characters of the body are shown; 40 when absent. */
  limit?: number;
}

export const SHOW_POPUP = 'SHOW_POPUP';
export const popupEvents = createEmitter<{ [SHOW_POPUP]: PopupMessage }>();

/** Shows a short banner at the top of the app, from anywhere in its logic. */
export const showPopup = (message: PopupMessage): void => popupEvents.emit(SHOW_POPUP, message);

/** Longer texts are cut. */
export const prepMessage = (text = '', limit = 40): string =>
  text.length > limit ? `${text.slice(0, limit)}...` : text;
