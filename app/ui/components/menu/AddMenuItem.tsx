import { Image, StyleSheet, useWindowDimensions, View, type ImageSourcePropType } from 'react-native';
import { CachedImage } from '../../media/CachedImage';
import type { ImageSource } from '../../media/imageCache';
import { colors } from '../../theme/colors';
import { Label } from '../Label';
import { Touchable } from '../Touchable';

export interface AddMenuItemProps {
  title: string;
  icon?: ImageSourcePropType | undefined;
  /** A picture of the network, in place of the icon. */
  imageSource?: ImageSource | null | undefined;
  circleColor?: string;
  /** Draws a border around the circle, in its colour when none is given. */
  imageWithBorder?: boolean;
  borderColor?: string;
  smallFont?: boolean;
  /** The picture fills the circle. */
  resizeModeCover?: boolean;
  /** Explains something and cannot be chosen. */
  disabled?: boolean;
  onPress?: () => void;
}

/** A row of a menu that opens over a dimmed screen: a name, and a round picture at the right. */
export function AddMenuItem({
  title,
  icon,
  imageSource,
  circleColor = colors.white,
  imageWithBorder = false,
  borderColor = circleColor,
  smallFont = false,
  resizeModeCover = false,
  disabled = false,
  onPress,
}: AddMenuItemProps) {
  const { width } = useWindowDimensions();
  const size = resizeModeCover ? CIRCLE : ICON;
  const picture = { width: size, height: size, borderRadius: resizeModeCover ? CIRCLE / 2 : 0 };
  const resizeMode = resizeModeCover ? 'cover' : 'contain';
  return (
    <Touchable
      role={disabled ? 'none' : 'button'}
      accessibilityLabel={title}
      // It takes the touch all the same: around it a touch closes the menu.
      onPress={disabled ? () => undefined : onPress}
      style={[styles.row, disabled && styles.disabled]}
    >
      <Label numberOfLines={2} style={[styles.title, { maxWidth: width - 128, fontSize: smallFont ? 15 : 20 }]}>
        {title}
      </Label>
      <View
        style={[styles.circle, { backgroundColor: circleColor }, imageWithBorder && { borderWidth: 3, borderColor }]}
      >
        {imageSource ? (
          <CachedImage source={imageSource} resizeMode={resizeMode} style={picture} />
        ) : (
          icon !== undefined && <Image source={icon} resizeMode={resizeMode} style={picture} />
        )}
      </View>
    </Touchable>
  );
}

const CIRCLE = 48;
const ICON = 32;

const styles = StyleSheet.create({
  row: { minHeight: CIRCLE, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 20 },
  disabled: { opacity: 0.5 },
  title: { textAlign: 'right', color: colors.white },
  circle: {
    width: CIRCLE,
    height: CIRCLE,
    borderRadius: CIRCLE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
});
