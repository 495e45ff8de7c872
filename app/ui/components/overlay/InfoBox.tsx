import { Animated, Image, StyleSheet, type ImageSourcePropType } from 'react-native';
import { colors } from '../../theme/colors';
import { Label } from '../Label';
import type { InfoEvent, InfoType } from './infoBlock';

/** Width and height of the box. */
export const size = 138;

const CHECK: ImageSourcePropType = require('./images/check.png');
const KINDS: Record<InfoType, { icon: ImageSourcePropType; fontSize: number }> = {
  SENT: { icon: require('./images/sent.png'), fontSize: 18 },
  CALENDAR: { icon: require('./images/ic_calendarAdd.png'), fontSize: 16 },
  MIC_ON: { icon: require('./images/micOn.png'), fontSize: 16 },
  MIC_OFF: { icon: require('./images/micOff.png'), fontSize: 16 },
};

/** A short confirmation in the middle of the app; `shown` runs from 0 to 1. */
export function InfoBox({ info: { type, text }, shown }: { info: InfoEvent; shown: Animated.Value }) {
  const { icon, fontSize } = (type && KINDS[type]) ?? { icon: CHECK, fontSize: 18 };
  const scale = shown.interpolate({ inputRange: [0, 1], outputRange: [0.85, 1] });
  return (
    <Animated.View role="status" style={[styles.box, { opacity: shown, transform: [{ scale }] }]}>
      <Image source={icon} style={styles.icon} />
      <Label style={[styles.text, { fontSize }]}>{text}</Label>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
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
