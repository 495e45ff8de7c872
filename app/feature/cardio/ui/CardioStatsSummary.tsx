import { StyleSheet, View } from 'react-native';
import { unitsShort } from '@/base/settings/units';
import { TIME_UNITS } from '@/core/units';
import { Label } from '@/ui/components/Label';
import { ListDivider } from '@/ui/components/list/ListParts';
import { useAppSelector } from '@/ui/store';
import { colors } from '@/ui/theme/colors';
import { statRows, type StatRow } from '../rows';
import { buildStatItems, formatUnitsByExercise, type CardioStatItem, type CardioStats } from '../stats';

const Figure = ({ value, unit }: { value: string; unit: string }) => (
  <View style={styles.figure}>
    <Label style={styles.value}>{value}</Label>
    {unit !== '' && <Label style={styles.unit}>{unit}</Label>}
  </View>
);

interface ValueProps {
  item: CardioStatItem;
  unit: StatRow['unit'];
  distance: string;
}
function StatValue({ item, unit, distance }: ValueProps) {
  if (item.type === 'time')
    return (
      <>
        <Figure value={item.hour ?? ''} unit={TIME_UNITS.unitHour} />
        <Figure value={item.min ?? ''} unit={TIME_UNITS.unitMin} />
        <Figure value={item.sec ?? ''} unit={TIME_UNITS.unitSec} />
      </>
    );
  const units = { distance, speed: `${distance}/h`, pace: `/${distance}` };
  return <Figure value={item.rawValue ?? ''} unit={item.specialUnit ?? (unit ? units[unit] : '')} />;
}

/** What was recorded, one row each. */
export function CardioStatsSummary({ stats, hideDividers = false }: { stats: CardioStats; hideDividers?: boolean }) {
  const short = useAppSelector(unitsShort);
  const units = formatUnitsByExercise(short, stats.exerciseID);
  const items = buildStatItems(stats, short);
  return (
    <View style={styles.list}>
      {statRows(stats.exerciseID).map(({ title, item: name, unit }) => {
        const item = items.find((candidate) => candidate.name === name);
        return (
          item && (
            <View key={title}>
              <View style={styles.row}>
                <Label style={styles.title}>{title}</Label>
                <StatValue item={item} unit={unit} distance={units.unitDistance} />
              </View>
              {!hideDividers && <ListDivider offset={16} />}
            </View>
          )
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { alignSelf: 'stretch' },
  row: { minHeight: 48, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16, gap: 8 },
  title: { flex: 1, fontSize: 16, color: colors.dark },
  figure: { flexDirection: 'row', alignItems: 'baseline', gap: 4 },
  value: { fontSize: 16, color: colors.dark },
  unit: { fontSize: 16, color: colors.gray3 },
});
