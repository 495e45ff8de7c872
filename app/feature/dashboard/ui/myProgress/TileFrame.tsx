import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Label } from '@/ui/components/Label';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { Touchable } from '@/ui/components/Touchable';
import { colors } from '@/ui/theme/colors';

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
  /** Fills the foot of the tile. False keeps its place free. */
  chart?: ReactNode;
}

/** What stands above the chart. */
const TEXTS = 148;
const NARROW = 24;
/** On the smallest phones every point counts. */
const SMALL_TILE = 150;
/** Phones leave the chart a narrow strip. The large tiles of a tablet give it their free room. */
export const chartHeight = ({ height }: TileSize) => Math.max(NARROW, height - TEXTS);

export const TileFrame = ({ size, title, date, isLoading, onPress, children, chart }: Props) => (
  <Touchable onPress={onPress} style={[styles.tile, size]}>
    <View style={[styles.content, size.width < SMALL_TILE && styles.close]}>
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
    <View style={{ height: chart === undefined ? NARROW : chartHeight(size) }}>{chart}</View>
    <LoadingOverlay inProgress={isLoading} overlayColor={colors.transparent} />
  </Touchable>
);

const styles = StyleSheet.create({
  tile: { marginBottom: 8, borderRadius: 10, backgroundColor: colors.dashboardBg, overflow: 'hidden' },
  content: { flex: 1, justifyContent: 'space-between', paddingTop: 10, paddingHorizontal: 16 },
  close: { paddingHorizontal: 10 },
  title: { fontSize: 17, lineHeight: 22, color: colors.dark },
  date: { fontSize: 15, lineHeight: 20, color: colors.gray3 },
});
