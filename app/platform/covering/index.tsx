import { AccessibilityInfo, View } from 'react-native';
import type { CoverableProps } from './types';

/** A view that assistive tools don't find while it is covered. */
export const CoverableView = ({ isCovered, ...view }: CoverableProps) => (
  <View {...view} aria-hidden={isCovered} accessibilityViewIsModal={view['aria-modal']} />
);

/** Leads assistive tools to the view. */
export const takeFocus = (view: object): void => AccessibilityInfo.sendAccessibilityEvent(view as View, 'focus');
