import type { ReactNode } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useState } from 'react';
import { NavigationFocusEvents } from '@/navigation/NavigationFocusEvents';
import { KeyboardSpacer } from '@/ui/components/keyboard/keyboard';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { NoInternetBar } from '@/ui/components/overlay/NoInternetBar';
import { useAppSelector } from '@/ui/store';
import { colors } from '@/ui/theme/colors';

interface Props {
  header: ReactNode;
  /** Takes the room between the bar and the composer. */
  children: ReactNode;
  composer: ReactNode;
  isLoading: boolean;
}

/** The page of a thread, above the keyboard. */
export function ThreadFrame({ header, children, composer, isLoading }: Props) {
  const { bottom } = useSafeAreaInsets();
  const [isTyping, setTyping] = useState(false);
  const isOnline = useAppSelector(({ connectivityState }) => connectivityState.connectivityInfo);
  return (
    <KeyboardSpacer onChangeHeight={(height) => setTyping(height > 0)}>
      <NavigationFocusEvents onWillBlur={() => Keyboard.dismiss()} />
      {header}
      <View style={[styles.page, { paddingBottom: isTyping ? 0 : bottom }]}>
        <View style={styles.page}>
          {children}
          <NoInternetBar connectivityInfo={isOnline} />
        </View>
        {composer}
        <LoadingOverlay inProgress={isLoading} overlayColor={colors.transparent} />
      </View>
    </KeyboardSpacer>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
