import { useEffect, useLayoutEffect, useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { createEmitter } from '@/core/emitter';
import { KEEPS_FOCUS } from '@/platform/textInput';

/** Milliseconds between the touches of a double tap, at most. */
const DOUBLE_TAP = 300;
/** Points between them, at most: a quick finger that goes on elsewhere means it. */
const REACH = 32;

interface Place {
  left: number;
  top: number;
}

const OPENED = 'opened';
const events = createEmitter<{ [OPENED]: undefined }>();

/** Stands in what opens or comes back: the second touch of a double tap is not meant for it. */
export function DoubleTapGuard() {
  useLayoutEffect(() => events.emit(OPENED), []);
  return null;
}

/** Stands once, around the app: covers the place of the touch that has opened something. A field there keeps its focus. */
export function DoubleTapCover({ children }: { children: ReactNode }) {
  const touched = useRef<Place>(null);
  const [covered, setCovered] = useState<Place | null>(null);
  useLayoutEffect(() => events.on(OPENED, () => setCovered(touched.current && { ...touched.current })), []);
  useEffect(() => {
    const timer = setTimeout(() => setCovered(null), DOUBLE_TAP);
    return () => clearTimeout(timer);
  }, [covered]);
  return (
    <View
      style={styles.page}
      onStartShouldSetResponderCapture={({ nativeEvent: { pageX, pageY } }) => {
        touched.current = { left: pageX - REACH, top: pageY - REACH };
        return false;
      }}
    >
      {children}
      {covered && <View {...KEEPS_FOCUS} collapsable={false} style={[styles.cover, covered]} />}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  cover: { position: 'absolute', width: 2 * REACH, height: 2 * REACH },
});
