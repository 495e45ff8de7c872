import { useEffect } from 'react';
import { Animated, StyleSheet, useWindowDimensions, View } from 'react-native';
import { formatBytes } from '@/feature/files/fileTypes';
import type { DownloadProgress } from '@/api/file';
import { timing, useAnimatedValue } from '@/ui/components/animate';
import { Label } from '@/ui/components/Label';
import { colors } from '@/ui/theme/colors';
import { useTheme } from '@/ui/theme/theme';

/** Milliseconds; reports come five times a second. */
const STEP = 200;

/** How much of a file has arrived. */
export function DownloadProgressView({ download }: { download: DownloadProgress | undefined }) {
  const { progress = 1, received, total } = download ?? {};
  const { barColor, backgroundColor } = useTheme().progressBar;
  const width = 0.7 * useWindowDimensions().width;
  const place = useAnimatedValue(progress);
  useEffect(() => timing(place, progress, STEP).start(), [place, progress]);
  if (progress >= 1) return null;
  const translateX = place.interpolate({ inputRange: [0, 1], outputRange: [-width, 0] });
  return (
    <View style={styles.page}>
      <View
        role="progressbar"
        aria-valuenow={Math.round(100 * progress)}
        style={[styles.bar, { width, backgroundColor }]}
      >
        <Animated.View style={[styles.done, { backgroundColor: barColor, transform: [{ translateX }] }]} />
      </View>
      <Label style={styles.text}>
        {received === undefined || total === undefined ? '' : `${formatBytes(received)} of ${formatBytes(total)}`}
      </Label>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16 },
  bar: { height: 10, borderRadius: 5, overflow: 'hidden' },
  done: { height: 10, borderRadius: 5 },
  text: { fontSize: 16, lineHeight: 22, color: colors.white },
});
