import { Image, StyleSheet, View } from 'react-native';
import { Label } from '@/ui/components/Label';
import { ListDivider } from '@/ui/components/list/ListParts';
import { StatValue } from '@/ui/components/StatValue';
import { colors } from '@/ui/theme/colors';
import type { BestStatLine, BrokenRecord } from '../model';

function Line({
  line: { attribute, value, unit, improvement = 0, unitImprovement, decrease },
}: {
  line: BestStatLine;
}) {
  return (
    <View style={styles.row}>
      <Label style={styles.attribute}>{attribute}</Label>
      <View style={styles.value}>
        {value !== undefined && <StatValue value={value} unit={unit} valueStyle={styles.figure} />}
      </View>
      <View style={styles.improvement}>
        <Image source={require('./images/upTriangle.png')} style={decrease && styles.down} />
        <StatValue isImprovement value={improvement} unit={unitImprovement ?? unit} valueStyle={styles.figure} />
      </View>
    </View>
  );
}

/** The personal bests that were just set, exercise by exercise. */
export const SummaryBestStats = ({ brokenRecords }: { brokenRecords: readonly BrokenRecord[] }) => (
  <View style={styles.list}>
    <ListDivider />
    {brokenRecords.map(({ name, stats = [] }, i) => (
      <View key={i}>
        <View style={styles.card}>
          <Label role="heading" fontWeight="medium" style={styles.name}>
            {name}
          </Label>
          {stats
            .filter(({ improvement }) => improvement)
            .map((line) => (
              <Line key={line.attribute} line={line} />
            ))}
        </View>
        <ListDivider />
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  list: { alignSelf: 'stretch', paddingBottom: 16 },
  card: { padding: 16, gap: 12 },
  name: { fontSize: 18, color: colors.summary.dark },
  row: { flexDirection: 'row', alignItems: 'center' },
  attribute: { flex: 2, fontSize: 16, color: colors.summary.dark },
  value: { flex: 1, alignItems: 'flex-end' },
  improvement: { width: 104, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 4 },
  figure: { fontSize: 20 },
  down: { transform: [{ rotate: '180deg' }] },
});
