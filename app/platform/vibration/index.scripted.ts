export const vibrations: number[] = [];
export const vibrate = (milliseconds: number): void => void vibrations.push(milliseconds);
