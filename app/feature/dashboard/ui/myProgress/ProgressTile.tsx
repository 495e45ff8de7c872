import { StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { useIsBusy } from '@/base/busy/useIsBusy';
import { Label } from '@/ui/components/Label';
import { useToday } from '@/ui/components/useToday';
import { formattedDate } from '@/ui/format/dateHelper';
import { lazyView } from '@/ui/components/lazyView';
import { useAppSelector } from '@/ui/store';
import { colors } from '@/ui/theme/colors';
import { useTheme } from '@/ui/theme/theme';
import { busyTile, keyOfMeasure, type MeasureKind } from '../../model';
import { tileLinks } from '../../tileLinks';
import { chartHeight, TileFrame, type TileSize } from './TileFrame';
import { TileValue } from './TileValue';

const LineChart = lazyView(() => import('@/ui/components/charts/LineChart'));

/** A measure: its latest value, and how it went in the last three months. */
export function ProgressTile({ kind, size }: { kind: MeasureKind; size: TileSize }) {
  const dispatch = useDispatch();
  const today = useToday();
  const tile = useAppSelector((state) => state.clientDashboard.progress[keyOfMeasure(kind)]);
  const { color } = useTheme().graph.data.line;
  const { graphData = [], graphDataAdditional = [], lastRecordedDate } = tile;
  const isLoading = useIsBusy(busyTile(kind, useAppSelector(User.openAccountId)));
  const hasData = graphData.length > 0;
  const { title, open } = tileLinks[kind];
  return (
    <TileFrame
      size={size}
      title={title}
      date={lastRecordedDate ? formattedDate(lastRecordedDate, today) : ''}
      isLoading={isLoading && !hasData}
      onPress={() => dispatch(open(tile))}
      chart={
        hasData && (
          <LineChart
            series={graphDataAdditional.length > 0 ? [graphData, graphDataAdditional] : [graphData]}
            width={size.width}
            height={chartHeight(size)}
            color={color}
          />
        )
      }
    >
      {hasData ? <TileValue {...tile} /> : !isLoading && <Label style={styles.noData}>...</Label>}
    </TileFrame>
  );
}

const styles = StyleSheet.create({
  noData: { fontSize: 30, lineHeight: 32, letterSpacing: 0.5, color: colors.gray },
});
