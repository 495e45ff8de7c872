import type { ReactNode } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { Pressable } from '@/platform/pressable';

interface Props {
  /** What assistive tools call it. */
  label?: string;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/**
 * Fills what it lies in; a touch on it leaves what lies above. An iPhone's VoiceOver would touch its middle, and so
 * choose whatever covers that.
 */
export const CloseArea = ({ label = 'Close', onPress, style, children }: Props) => (
  <Pressable
    role="button"
    aria-label={label}
    onPress={() => onPress()}
    onAccessibilityTap={() => onPress()}
    style={[StyleSheet.absoluteFill, style]}
  >
    {children}
  </Pressable>
);
