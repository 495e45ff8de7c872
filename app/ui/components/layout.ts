import { LayoutAnimation, UIManager } from 'react-native';
import { os } from '@/platform/os';

/** @public How much further than the keyboard a scrolling form lifts the focused field. */
export const extraKeyboardHeight = os === 'ios' ? 60 : 0;

type Config = Parameters<typeof LayoutAnimation.configureNext>[0];

/** Android animates layouts only while it is told to. */
const allow = (isAllowed: boolean) => UIManager.setLayoutAnimationEnabledExperimental?.(isAllowed);

export const layoutAnimation = {
  ...LayoutAnimation,
  /** Animates the next change of the layout. */
  configureNext(config: Config = LayoutAnimation.Presets.easeInEaseOut, onDone?: () => void): void {
    allow(true);
    LayoutAnimation.configureNext(config, () => {
      allow(false);
      onDone?.();
    });
  },
};
