import type { ImageSourcePropType, StyleProp, ViewStyle } from 'react-native';

/** A map around one marked place. It fills its parent. */
export interface PlaceMapProps {
  latitude: number;
  longitude: number;
  /** How much of the world it shows, in degrees. */
  latitudeDelta: number;
  longitudeDelta: number;
  marker: ImageSourcePropType;
  markerColor?: string | undefined;
  /** A picture only: fingers don't move it. */
  isStill?: boolean;
  /** What assistive tools read out. */
  label: string;
  style?: StyleProp<ViewStyle>;
}
