import { Vibration } from 'react-native';

/** For so many milliseconds; phones that know only one length take theirs. */
export const vibrate = (milliseconds: number): void => Vibration.vibrate(milliseconds);
