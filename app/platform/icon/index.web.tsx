import { View, type StyleProp, type ViewStyle } from 'react-native';
import type { IconProps } from './types';

/** Masks are cheap in a browser; an image is drawn three times until it is loaded, and coloured by a filter. */
export function Icon({ source, color, style }: IconProps) {
  const { uri } = source as { uri: string };
  const mask = { backgroundColor: color, mask: `url("${uri}") center / contain no-repeat` };
  return <View style={[style as StyleProp<ViewStyle>, mask]} />;
}
