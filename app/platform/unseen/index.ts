import type { ViewStyle } from 'react-native';

/** Phones lay out their views one by one, and need no help. */
export const skipUnseen = (_height: number): ViewStyle => ({});
