import { vibrate } from '../vibration';

/** Marks a long press, on phones. */
export const longPressFeedback = (): void => vibrate(20);
