import { useEffect, useState, type ReactNode } from 'react';
import { Animated, Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { colors } from '../../theme/colors';
import { timing, useAnimatedValue } from '../animate';
import { Label } from '../Label';
import { INFO_BLOCK, infoEvents, type InfoEvent, type InfoType } from './infoBlock';

/** Width and height of the box. */
export const size = 138;

const CHECK: ImageSourcePropType = require('./images/check.png');
const KINDS: Record<InfoType, { icon: ImageSourcePropType; fontSize: number }> = {
  SENT: { icon: require('./images/sent.png'), fontSize: 18 },
  CALENDAR: { icon: require('./images/ic_calendarAdd.png'), fontSize: 16 },
  MIC_ON: { icon: require('./images/micOn.png'), fontSize: 16 },
  MIC_OFF: { icon: require('./images/micOff.png'), fontSize: 16 },
};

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
  const { icon, fontSize } = (info?.type && KINDS[info.type]) ?? { icon: CHECK, fontSize: 18 };
  const scale = show.interpolate({ inputRange: [0, 1], outputRange: [0.85, 1] });
  return (
    <View style={styles.page}>
      {children}
      {info && (
        <Animated.View role="status" style={[styles.box, { opacity: show, transform: [{ scale }] }]}>
          <Image source={icon} style={styles.icon} />
          <Label style={[styles.text, { fontSize }]}>{info.text}</Label>
        </Animated.View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  box: {
    pointerEvents: 'none',
    position: 'absolute',
    top: '50%',
    left: '50%',
    width: size,
    height: size,
    marginTop: -size / 2,
    marginLeft: -size / 2,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 8,
    borderRadius: 32,
    borderWidth: 4,
    borderColor: 'rgb(76, 198, 255)',
    backgroundColor: 'rgb(6, 169, 246)',
  },
  icon: { width: 68, height: 68, resizeMode: 'contain' },
  text: { color: colors.white, textAlign: 'center' },
});
