import { useState, type ReactNode } from 'react';
import { StatusBar, View, type StyleProp, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { os } from '@/platform/os';
import { colors } from '../theme/colors';

interface Props {
  children: ReactNode;
  styles?: StyleProp<ViewStyle>;
  /** Behind the notch and in the curved corners. */
  safeAreaColor?: string;
  /** On phones without a notch the content begins under the status bar. */
  translucent?: boolean;
}

/** Points. A status bar that is higher makes room for a notch. */
const PLAIN_STATUS_BAR = 25;

/** Frames a player over the whole screen: its content keeps clear of a notch, and fills phones that have none. */
export function SafeAreaContainer({ children, styles, safeAreaColor = colors.dark, translucent = false }: Props) {
  const { top, bottom, left, right } = useSafeAreaInsets();
  const [hasNotch] = useState(top > PLAIN_STATUS_BAR);
  if (hasNotch) {
    const room = { paddingTop: top, paddingBottom: bottom, paddingLeft: left, paddingRight: right };
    return (
      <View style={[styles, { backgroundColor: safeAreaColor }, room]}>
        <StatusBar barStyle="light-content" />
        {children}
      </View>
    );
  }
  const isBelowBar = os === 'android' && !translucent;
  return (
    <View style={[styles, { paddingBottom: bottom }, isBelowBar && { paddingTop: top }]}>
      <StatusBar animated translucent={translucent} backgroundColor="transparent" />
      {children}
    </View>
  );
}
