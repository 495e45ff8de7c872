import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Label } from '../../../../ui/components/Label';
import { LoadingOverlay } from '../../../../ui/components/loading/LoadingOverlay';
import { Touchable } from '../../../../ui/components/Touchable';
import { colors } from '../../../../ui/theme/colors';

export interface TileSize {
  width: number;
  height: number;
}

interface Props {
  size: TileSize;
  title: string;
  /** Of the latest value, in words. */
  date: string;
  isLoading: boolean;
  onPress: () => void;
  children: ReactNode;
  /** Fills the foot of the tile. */
  chart?: ReactNode;
}

export const CHART_HEIGHT = 24;

export const TileFrame = ({ size, title, date, isLoading, onPress, children, chart }: Props) => (
  <Touchable onPress={onPress} style={[styles.tile, size]}>
    <View style={styles.content}>
      <View>
        <Label numberOfLines={1} style={styles.title}>
          {title}
        </Label>
        <Label numberOfLines={1} style={styles.date}>
          {date}
        </Label>
      </View>
      {children}
    </View>
    <View style={styles.chart}>{chart}</View>
    <LoadingOverlay inProgress={isLoading} overlayColor={colors.transparent} />
  </Touchable>
);

const styles = StyleSheet.create({
  tile: { marginBottom: 8, borderRadius: 10, backgroundColor: colors.dashboardBg, overflow: 'hidden' },
  content: { flex: 1, justifyContent: 'space-between', paddingTop: 10, paddingHorizontal: 16 },
  title: { fontSize: 17, lineHeight: 22, color: colors.dark },
  date: { fontSize: 15, lineHeight: 20, color: colors.gray3 },
  chart: { height: CHART_HEIGHT },
});
