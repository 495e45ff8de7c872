import type { ReactNode } from 'react';
import { StyleSheet, View, type RefreshControlProps, type ViewStyle } from 'react-native';
import { RefreshControl } from '@/platform/refreshControl';
import { colors } from '../../theme/colors';
import { useTheme } from '../../theme/theme';
import { AnimatedVisibility, scale } from './AnimatedVisibility';
import { Spinner } from '@/ui/components/loading/Spinner';

interface Props {
  /** In the middle. */
  refreshing?: boolean;
  refreshingUp?: boolean;
  refreshingDown?: boolean;
  children?: ReactNode;
}

const SPACE = 16;

/** Round badges over a list or page while it loads. */
export function RefreshIndicator({ refreshing, refreshingUp, refreshingDown, children }: Props) {
  const { accentColor } = useTheme();
  const badge = (visible: boolean | undefined, place: ViewStyle) => (
    <AnimatedVisibility visible={visible} duration={400} styleBuilder={scale} style={[styles.place, place]}>
      <View style={styles.badge}>
        <Spinner size="small" color={accentColor} />
      </View>
    </AnimatedVisibility>
  );
  return (
    <View style={styles.page}>
      {children}
      {badge(refreshing, styles.middle)}
      {badge(refreshingDown, { bottom: SPACE })}
      {badge(refreshingUp, { top: SPACE })}
    </View>
  );
}

interface ControlProps extends Omit<RefreshControlProps, 'colors'> {
  tintColor?: string;
}

/** Pull to refresh, in the theme's colour. */
export function ThemedRefreshControl({ tintColor, ...rest }: ControlProps) {
  const { barColor } = useTheme().progressBar;
  const color = tintColor ?? barColor;
  return <RefreshControl {...rest} colors={[color]} tintColor={color} />;
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  place: { pointerEvents: 'none', position: 'absolute', left: 0, right: 0, alignItems: 'center' },
  middle: { top: 0, bottom: 4, justifyContent: 'center' },
  badge: {
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 72,
    backgroundColor: colors.white,
    boxShadow: '0 4px 8px rgba(10, 19, 23, 0.4)',
    elevation: 4,
  },
});
