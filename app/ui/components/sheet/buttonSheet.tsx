import { createContext, use, useState, type ComponentType, type ReactNode } from 'react';
import {
  Animated,
  Easing,
  Image,
  StatusBar,
  StyleSheet,
  useWindowDimensions,
  View,
  type ImageSourcePropType,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '../../theme/colors';
import { timing, useAnimatedValue } from '../animate';
import { PrimaryButton, SecondaryButton } from '../Button';
import { useBackButton } from '../useBackButton';
import { Backdrop } from './Backdrop';

export interface ButtonSheetItem {
  /** Also tells the items of a sheet apart. */
  text: string;
  /** Runs when the sheet is gone. */
  onPress: () => void;
  type: 'primary' | 'secondary';
  icon?: ImageSourcePropType;
}
interface ButtonSheetService {
  showButtonSheet: (items?: ButtonSheetItem[]) => void;
}

const ButtonSheetContext = createContext<ButtonSheetService>({ showButtonSheet: () => undefined });

const DURATION = 250;

export const SheetButton = ({ text, onPress, type, icon }: ButtonSheetItem) => {
  const Themed = type === 'primary' ? PrimaryButton : SecondaryButton;
  return (
    <Themed
      text={text}
      onPress={() => onPress()}
      buttonStyle={styles.button}
      textStyle={[styles.text, icon !== undefined && styles.besideIcon]}
    >
      {icon !== undefined && <Image source={icon} style={styles.icon} />}
    </Themed>
  );
};

/** Holds the app's content, and slides large buttons up over it. */
export function ButtonSheetProvider({ children }: { children?: ReactNode }) {
  const { height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const [config, setConfig] = useState<ButtonSheetItem[] | null>(null);
  const shown = useAnimatedValue(0);
  const animateTo = (value: number) => timing(shown, value, DURATION, Easing.linear);
  const showButtonSheet = (items?: ButtonSheetItem[]) => {
    if (!items) return;
    setConfig(items);
    animateTo(1).start();
  };
  const close = (then?: () => void) =>
    animateTo(0).start(({ finished }) => {
      if (!finished) return;
      setConfig(null);
      then?.();
    });
  useBackButton(close, config !== null);
  const translateY = shown.interpolate({ inputRange: [0, 1], outputRange: [height, 0] });
  return (
    <ButtonSheetContext value={{ showButtonSheet }}>
      <View style={styles.page}>
        {children}
        {config && (
          <View role="dialog" aria-modal style={StyleSheet.absoluteFill}>
            <StatusBar barStyle="light-content" backgroundColor={colors.black1} />
            <Backdrop shown={shown} color={colors.black1} opacity={0.9} onPress={close} />
            <Animated.View style={[styles.sheet, { bottom: bottom + 12, transform: [{ translateY }] }]}>
              {config.map((item) => (
                <SheetButton key={item.text} {...item} onPress={() => close(item.onPress)} />
              ))}
            </Animated.View>
          </View>
        )}
      </View>
    </ButtonSheetContext>
  );
}

export const ButtonSheetConsumer = ButtonSheetContext.Consumer;

/** Gives a screen the operation `showButtonSheet`. */
export const connectButtonSheet = <Props extends ButtonSheetService>(Screen: ComponentType<Props>) => {
  const Connected = (props: Omit<Props, keyof ButtonSheetService>) => (
    <Screen {...({ ...props, ...use(ButtonSheetContext) } as Props)} />
  );
  return Object.assign(Connected, Screen as object) as typeof Connected;
};

const styles = StyleSheet.create({
  page: { flex: 1 },
  sheet: { position: 'absolute', left: 0, right: 0, pointerEvents: 'box-none' },
  button: { marginTop: 8, marginHorizontal: 8, borderRadius: 16, justifyContent: 'center' },
  text: { fontSize: 18, fontWeight: '500' },
  besideIcon: { marginHorizontal: 36 },
  icon: { position: 'absolute', left: 22, width: 24, height: 24 },
});
