import { AndroidHaptics, impactAsync, ImpactFeedbackStyle, performAndroidHapticsAsync } from 'expo-haptics';
import { os } from '../os';
import { vibrate } from '../vibration';

/** In milliseconds. */
const SHORT = 20;

/** Marks a long press. Phones that have no such tick vibrate; whoever has switched it off feels nothing. */
export const longPressFeedback = (): void =>
  void (
    os === 'ios' ? impactAsync(ImpactFeedbackStyle.Medium) : performAndroidHapticsAsync(AndroidHaptics.Long_Press)
  ).catch(() => vibrate(SHORT));
