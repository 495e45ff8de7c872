import { createContext, useContext, type ReactNode } from 'react';
import {
  StyleSheet,
  View,
  type ColorValue,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { useDispatch } from 'react-redux';
import { Icon } from '@/platform/icon';
import { os } from '@/platform/os';
import { Button } from '@/ui/components/Button';
import { TextButton } from '@/ui/components/TextButton';
import { TOUCH_MARGIN, Touchable } from '@/ui/components/Touchable';
import { useTheme } from '@/ui/theme/theme';
import { navigateBack } from '../actions';
import { navbarImages } from './barImages';

/** Whether the bar around it takes touches from its items. */
export const DisabledBarContext = createContext(false);

function useButtonColor(isDisabled: boolean) {
  const { color, disabledColor } = useTheme().appBar.button.text;
  return isDisabled ? disabledColor : color;
}

export const NavbarContainer = ({ children }: { children?: ReactNode }) => (
  <View style={styles.container}>{children}</View>
);

interface ItemProps {
  icon: ImageSourcePropType;
  /** What assistive tools read out. */
  label: string;
  onPress: () => void;
  /** Wins over what the bar says. */
  disableInteraction?: boolean;
  /** In place of that of the bar. */
  color?: ColorValue | undefined;
  style?: StyleProp<ImageStyle>;
  animationStyle?: StyleProp<ViewStyle>;
}

export function NavbarItem({ icon, label, onPress, disableInteraction, color, style, animationStyle }: ItemProps) {
  const isBarDisabled = useContext(DisabledBarContext);
  const isDisabled = disableInteraction ?? isBarDisabled;
  const barColor = useButtonColor(isDisabled);
  return (
    <Touchable
      accessibilityLabel={label}
      disabled={isDisabled}
      onPress={onPress}
      hitSlop={HIT_SLOP}
      style={animationStyle}
    >
      <Icon source={icon} color={color ?? barColor} style={[styles.icon, style]} />
    </Touchable>
  );
}

interface TextProps {
  text?: string;
  onPress?: () => void;
  disabled?: boolean;
  disableInteraction?: boolean;
  textWeight?: 'normal' | '700';
}

const asSentence = (text: string) => text.charAt(0).toUpperCase() + text.slice(1).toLowerCase();

export function NavbarText({ text = '', disabled = false, disableInteraction, ...rest }: TextProps) {
  const isBarDisabled = useContext(DisabledBarContext);
  const isDisabled = disabled || (disableInteraction ?? isBarDisabled);
  const textColor = useButtonColor(isDisabled);
  return (
    <TextButton
      {...rest}
      text={asSentence(text)}
      textSize={os === 'ios' ? 17 : 20}
      textColor={textColor}
      disabled={isDisabled}
      style={styles.text}
    />
  );
}

/** For the action that confirms. */
export const PrimaryText = (props: TextProps) => <NavbarText {...props} textWeight="700" />;

interface BackProps {
  close?: boolean;
  /** Only this disables it: whatever the bar says, the user can leave. */
  disabled?: boolean;
  onPress?: () => void;
  color?: ColorValue | undefined;
  style?: StyleProp<ImageStyle>;
}

export function BackButton({ close = false, disabled = false, onPress, color, style }: BackProps) {
  const dispatch = useDispatch();
  return (
    <NavbarItem
      icon={close ? navbarImages.close : navbarImages.backArrow}
      label={close ? 'Close' : 'Back'}
      disableInteraction={disabled}
      onPress={onPress ?? (() => dispatch(navigateBack()))}
      color={color}
      style={style}
    />
  );
}
export const CloseButton = (props: Omit<BackProps, 'close'>) => <BackButton {...props} close />;

interface ButtonProps {
  text: string;
  onPress: () => void;
  disabled?: boolean;
  icon?: ImageSourcePropType;
}

/** An outlined button. */
export function NavbarButton({ text, onPress, disabled = false, icon }: ButtonProps) {
  const color = useButtonColor(disabled);
  return (
    <Button
      text={text}
      onPress={onPress}
      disabled={disabled}
      buttonStyle={[styles.button, { borderColor: color }]}
      textStyle={[styles.buttonText, { color }]}
    >
      {icon !== undefined && <Icon source={icon} color={color} style={styles.buttonIcon} />}
    </Button>
  );
}

/** Makes an icon as large as a finger, and keeps its neighbours so far away. Phones take no touch outside a view. */
export const HIT_SLOP = os === 'ios' ? 4 : 6;

const styles = StyleSheet.create({
  /** As high as the bar, and with the touch areas of its outer items: it cuts off what is beyond. */
  container: {
    flex: 1,
    flexDirection: 'row',
    alignSelf: 'stretch',
    alignItems: 'center',
    gap: 2 * HIT_SLOP,
    marginHorizontal: -TOUCH_MARGIN.left,
    paddingHorizontal: TOUCH_MARGIN.left,
    overflow: 'hidden',
  },
  icon: { width: 24, height: 24, margin: 6 },
  text: { minWidth: 32 },
  button: {
    minWidth: 50,
    minHeight: 26,
    height: 26,
    paddingHorizontal: 8,
    // The icon follows the text.
    flexDirection: 'row-reverse',
    borderRadius: 6,
    borderWidth: 1,
    backgroundColor: 'transparent',
  },
  buttonText: { fontSize: 17, fontWeight: 'bold' },
  buttonIcon: { width: 16, height: 16, marginLeft: 4 },
});
