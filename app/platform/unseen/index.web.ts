import type { ViewStyle } from 'react-native';

/**
 * For a part of a long page, about so high: while it is out of sight the browser leaves out its layout and painting, which
 * each key typed into the page would cost again. Keys, a search and assistive tools find it all the same.
 */
export const skipUnseen = (height: number): ViewStyle =>
  ({ contentVisibility: 'auto', containIntrinsicHeight: `auto ${height}px` }) as ViewStyle;
