import { Animated, Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Label } from '@/ui/components/Label';
import { Touchable } from '@/ui/components/Touchable';
import { colors } from '@/ui/theme/colors';
import { prepMessage, type PopupMessage } from './showPopup';

const ALERT: ImageSourcePropType = require('./images/alert.png');
const MESSAGE: ImageSourcePropType = require('./images/message.png');

/** Points above the screen from which it slides in; enough for the tallest one. */
const HIDDEN_AT = -200;

interface Props {
  message: PopupMessage;
  /** From 0, above the screen, to 1. */
  slide: Animated.Value;
  onPress: () => void;
}

export function PopupBanner({ message: { title = '', body, limit, type }, slide, onPress }: Props) {
  const { top } = useSafeAreaInsets();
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
