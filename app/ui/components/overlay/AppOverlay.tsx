import { useEffect, useState, type ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { timing, useAnimatedValue } from '../animate';
import { INFO_BLOCK, infoEvents, type InfoEvent } from './infoBlock';
import { InfoBox } from './InfoBox';

/** Shows short confirmations above the app. What lies below stays usable. */
export function AppOverlay({ children }: { children: ReactNode }) {
  const [info, setInfo] = useState<InfoEvent | null>(null);
  const show = useAnimatedValue(0);
  useEffect(() => {
    let running: Animated.CompositeAnimation | undefined;
    return infoEvents.on(INFO_BLOCK, (event) => {
      setInfo(event);
      // A new run on the same value does not end the pause of an old one.
      running?.stop();
      running = Animated.sequence([timing(show, 1, 150), Animated.delay(200), timing(show, 0, 600)]);
      running.start(({ finished }) => {
        if (finished) setInfo(null);
      });
    });
  }, [show]);
  return (
    <View style={styles.page}>
      {children}
      {info && <InfoBox info={info} shown={show} />}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
