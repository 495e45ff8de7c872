import { useEffect, useRef } from 'react';
import { Animated, Easing, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Pressable } from '@/platform/pressable';
import { imageTable } from '../../media/imageTable';
import { colors } from '../../theme/colors';
import { useTheme } from '../../theme/theme';
import { timing, useAnimatedValue } from '../animate';

export const floatingAddButtonImages = imageTable({ plusIcon: require('./images/ic_add.png') });

interface Props {
  toggleMenu: () => void;
  /** The menu, which the owner keeps, is open. Left out where the button opens none. */
  isButtonActivated?: boolean | undefined;
  /** Leaves room for the trainer's floating head. */
  offsetAddButton?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The round plus in the corner of a screen. It turns into a cross while its menu is open. */
export function FloatingAddButton({ toggleMenu, isButtonActivated, offsetAddButton = false, style }: Props) {
  const { backgroundColor } = useTheme().buttons.general;
  // It may come back open, with its page.
  const turn = useAnimatedValue(isButtonActivated ? 1 : 0);
  const wasActivated = useRef(isButtonActivated);
  useEffect(() => {
    if (wasActivated.current === isButtonActivated) return;
    wasActivated.current = isButtonActivated;
    timing(turn, isButtonActivated ? 1 : 0, 200, Easing.out(Easing.ease)).start();
  }, [isButtonActivated, turn]);
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '-135deg'] });
  return (
    <View style={[styles.corner, style]}>
      <Pressable
        role="button"
        aria-label={isButtonActivated ? 'Close menu' : 'Add'}
        aria-expanded={isButtonActivated}
        onPress={() => toggleMenu()}
        style={[
          styles.circle,
          { marginBottom: offsetAddButton ? 79 : 16 },
          { backgroundColor: isButtonActivated ? colors.white : backgroundColor || colors.lightBlue },
        ]}
      >
        <Animated.Image
          source={floatingAddButtonImages.plusIcon}
          tintColor={isButtonActivated ? colors.dark : colors.white}
          style={[styles.plus, { transform: [{ rotate }] }]}
        />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  corner: { position: 'absolute', bottom: 0, right: 0, pointerEvents: 'box-none' },
  circle: {
    width: 48,
    height: 48,
    marginRight: 16,
    borderRadius: 25,
    alignItems: 'center',
    justifyContent: 'center',
    boxShadow: '4px 4px 5px rgba(10, 19, 23, 0.6)',
    elevation: 4,
  },
  plus: { width: 28, height: 28 },
});
