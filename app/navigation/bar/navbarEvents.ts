import { createEmitter } from '@/core/emitter';

export const MOVE_TO_TODAY = 'MOVE_TO_TODAY';
export const SHOW_SWITCH_MENU = 'SHOW_SWITCH_MENU';
export const HIDE_SWITCH_MENU = 'HIDE_SWITCH_MENU';
export const NEW_MESSAGE_COMPOSE = 'NEW_MESSAGE_COMPOSE';
export const OPEN_CLIENT_FILTER = 'OPEN_CLIENT_FILTER';

type Events = Record<
  | typeof MOVE_TO_TODAY
  | typeof SHOW_SWITCH_MENU
  | typeof HIDE_SWITCH_MENU
  | typeof NEW_MESSAGE_COMPOSE
  | typeof OPEN_CLIENT_FILTER,
  undefined
>;

const emitter = createEmitter<Events>();

let isSwitchMenuOpen = false;

/** How the items of the bar reach the screen below it. */
export const navbarEvents = {
  ...emitter,
  moveToToday: () => emitter.emit(MOVE_TO_TODAY),
  /** Shows the menu, or hides it when it is shown. */
  showSwitchIntoMenu: () => {
    isSwitchMenuOpen = !isSwitchMenuOpen;
    emitter.emit(SHOW_SWITCH_MENU);
  },
  /** For the menu itself, whose code may come after the first touch. */
  isSwitchMenuOpen: () => isSwitchMenuOpen,
  hideSwitchIntoMenu: () => emitter.emit(HIDE_SWITCH_MENU),
  newMessageCompose: () => emitter.emit(NEW_MESSAGE_COMPOSE),
  openClientFilter: () => emitter.emit(OPEN_CLIENT_FILTER),
};
