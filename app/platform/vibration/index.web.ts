/** Only browsers on phones can. */
export const vibrate = (milliseconds: number): void => void navigator.vibrate?.(milliseconds);
