import { Image, StyleSheet, View } from 'react-native';
import type { PlaceMapProps } from './types';

/** Stands where there are no real maps. */
export const DrawnMap = ({ marker, markerColor, label, style }: PlaceMapProps) => (
  <View role="img" aria-label={label} style={[styles.ground, style]}>
    <View style={[styles.street, styles.first]} />
    <View style={[styles.street, styles.second]} />
    <View style={[styles.street, styles.third]} />
    <Image source={marker} tintColor={markerColor} style={styles.marker} />
  </View>
);

const styles = StyleSheet.create({
  ground: { flex: 1, alignItems: 'center', justifyContent: 'center', overflow: 'hidden', backgroundColor: '#E3E9EC' },
  street: { position: 'absolute', width: '300%', height: 10, backgroundColor: '#FFFFFF' },
  first: { transform: [{ rotate: '18deg' }] },
  second: { transform: [{ translateY: 60 }, { rotate: '-64deg' }] },
  third: { height: 5, transform: [{ translateY: -90 }, { rotate: '24deg' }] },
  marker: { width: 32, height: 32, marginBottom: 32 },
});
