import type { KeyboardListeners } from './types';

/** It never comes. */
export const onKeyboard = (_listeners: KeyboardListeners) => (): void => undefined;
