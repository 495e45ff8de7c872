import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

/** Milliseconds between the touches of a double tap, at most. */
const DOUBLE_TAP = 300;

/** The second touch of a double tap is not meant for what the first one has opened. */
export function DoubleTapGuard() {
  const [isUp, setUp] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setUp(false), DOUBLE_TAP);
    return () => clearTimeout(timer);
  }, []);
  return isUp && <View collapsable={false} style={StyleSheet.absoluteFill} />;
}
