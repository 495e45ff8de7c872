import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch, useStore } from 'react-redux';
import type { RootState } from '../../root/types';
import { timing, useAnimatedValue } from '../../ui/components/animate';
import { Label } from '../../ui/components/Label';
import { Touchable } from '../../ui/components/Touchable';
import { colors } from '../../ui/theme/colors';
import { playSound } from './popupSound';
import { popupEvents, prepMessage, SHOW_POPUP, type PopupMessage } from './showPopup';

const ALERT: ImageSourcePropType = require('./images/alert.png');
const MESSAGE: ImageSourcePropType = require('./images/message.png');

/** Milliseconds. */
const SHOWN_FOR = 4000;
/** Points above the screen from which it slides in; enough for the tallest one. */
const HIDDEN_AT = -200;

const isInCall = ({ nav }: RootState) => nav.routes[nav.index]?.routeName === 'VideoCall';

/** Shows what comes while the app is open, above every screen. Stands once at the root. */
export function NotificationPopup() {
  const dispatch = useDispatch();
  const { top } = useSafeAreaInsets();
  const [message, setMessage] = useState<PopupMessage | null>(null);
  const slide = useAnimatedValue(0);
  const store = useStore<RootState>();
  const show = useEffectEvent((next: PopupMessage) => {
    setMessage(next);
    if (!isInCall(store.getState())) playSound(next.type);
  });
  useEffect(() => popupEvents.on(SHOW_POPUP, (next) => show(next)), []);
  useEffect(() => {
    if (!message) return;
    const visit = Animated.sequence([timing(slide, 1, 250), Animated.delay(SHOWN_FOR), timing(slide, 0, 200)]);
    visit.start(({ finished }) => {
      if (finished) setMessage(null);
    });
    return () => visit.stop();
  }, [message, slide]);
  if (!message) return null;

  const { title = '', body, limit, type, action } = message;
  const onPress = () => {
    setMessage(null);
    slide.setValue(0);
    if (action) dispatch(action);
  };
  const translateY = slide.interpolate({ inputRange: [0, 1], outputRange: [HIDDEN_AT, 0] });
  return (
    <Animated.View role="alert" style={[styles.banner, { transform: [{ translateY }] }]}>
      <Touchable onPress={onPress} style={[styles.row, { paddingTop: top + 12 }]}>
        <Image source={type === 'new_message' ? MESSAGE : ALERT} style={styles.icon} />
        <View style={styles.texts}>
          {title !== '' && (
            <Label fontWeight="bold" numberOfLines={1} style={styles.title}>
              {title}
            </Label>
          )}
          <Label style={styles.body}>{prepMessage(body, limit)}</Label>
        </View>
      </Touchable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  banner: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    backgroundColor: colors.lightGray1,
    borderBottomLeftRadius: 10,
    borderBottomRightRadius: 10,
    boxShadow: '0 6px 16px rgba(10, 19, 23, 0.24)',
  },
  row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16, paddingBottom: 12 },
  icon: { width: 36, height: 36, marginRight: 12 },
  texts: { flex: 1 },
  title: { fontSize: 17, lineHeight: 22, color: colors.dark },
  body: { fontSize: 15, lineHeight: 20, color: colors.dark },
});
