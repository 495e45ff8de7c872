import { Image, StyleSheet } from 'react-native';
import MapView, { Marker } from 'react-native-maps';
import { os } from '../os';
import { DrawnMap } from './DrawnMap';
import type { PlaceMapProps } from './types';

/** Android has maps only for an app with a key, and ends one that asks without it. */
const hasMaps = os === 'ios' || Boolean(process.env.EXPO_PUBLIC_ANDROID_MAPS_KEY);

function NativeMap({
  latitude,
  longitude,
  latitudeDelta,
  longitudeDelta,
  marker,
  markerColor,
  isStill = false,
  label,
  style,
}: PlaceMapProps) {
  const place = { latitude, longitude };
  return (
    <MapView
      accessibilityLabel={label}
      initialRegion={{ ...place, latitudeDelta, longitudeDelta }}
      zoomEnabled={!isStill}
      rotateEnabled={!isStill}
      scrollEnabled={!isStill}
      pitchEnabled={!isStill}
      pointerEvents={isStill ? 'none' : 'auto'}
      style={[styles.map, style]}
    >
      <Marker coordinate={place}>
        <Image source={marker} tintColor={markerColor} style={styles.marker} />
      </Marker>
    </MapView>
  );
}

export const PlaceMap = hasMaps ? NativeMap : DrawnMap;

const styles = StyleSheet.create({ map: { flex: 1 }, marker: { width: 32, height: 32 } });
