import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { unitsShort } from '@/base/settings/units';
import { buildStats, exerciseDetailsBuilders } from '@/feature/summary/bestStats';
import type { BestStatItem, BestStatLine as Line, BestStatsRecord } from '@/feature/summary/model';
import { Label } from '@/ui/components/Label';
import { StatValue } from '@/ui/components/StatValue';
import { useAppSelector } from '@/ui/store';
import { cardioDetails as texts } from '@/ui/texts/tracking';
import { colors } from '@/ui/theme/colors';
import { TurningStrip } from './TurningStrip';
import { Spinner } from '@/ui/components/loading/Spinner';

/** A volume that has grown is told by how much alone. */
const BestStatLine = ({ attribute, value, improvement, unit }: Line) => (
  <View style={styles.line}>
    <Label numberOfLines={1} adjustsFontSizeToFit style={styles.attribute}>
      {attribute}
    </Label>
    <StatValue value={value ?? improvement ?? ''} unit={unit} valueStyle={styles.value} unitStyle={styles.unit} />
  </View>
);

const pair = (figure: Line['value'], unit: Line['unit']) =>
  Array.isArray(figure)
    ? figure.map((part, i) => ` ${part}${unit[i] ?? ''}`).join('')
    : ` ${figure ?? ''}${String(unit)} `;

/** "Max volume 120kg for 1m 30s" */
const CompoundBestStatLine = ({ stats }: { stats: readonly Line[] }) => (
  <View style={styles.line}>
    <Label numberOfLines={1} adjustsFontSizeToFit style={styles.attribute}>
      {stats.map(({ attribute, value, unit }) => attribute + pair(value, unit)).join('')}
    </Label>
  </View>
);

const drawLine = (line: BestStatItem) =>
  'compound' in line ? <CompoundBestStatLine stats={line.stats} /> : <BestStatLine {...line} />;

interface Props {
  exerciseID: number;
  bestStats: BestStatsRecord;
  inProgress: boolean;
  onDragEnd: () => void;
}

/** What there is to beat, one figure after the other. */
export function PersonalBestCarousel({ exerciseID, bestStats, inProgress, onDragEnd }: Props) {
  const units = useAppSelector(unitsShort);
  const [shown, setShown] = useState(bestStats);
  if (shown !== bestStats && Object.keys(bestStats).length > 0) setShown(bestStats);
  const lines = buildStats({ builders: exerciseDetailsBuilders, bestStats: shown, units, id: exerciseID });
  return (
    <View style={styles.strip}>
      <Label style={styles.title}>{texts.bestStatsText}</Label>
      {inProgress ? (
        <Spinner size="small" color={colors.orange1} style={styles.busy} />
      ) : lines.length === 0 ? (
        <View style={styles.line}>
          <Label style={styles.attribute}>{texts.noRecords}</Label>
        </View>
      ) : (
        <TurningStrip pages={lines.map(drawLine)} onDragEnd={onDragEnd} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { height: 58, backgroundColor: colors.autoPostPBMessage },
  title: { position: 'absolute', top: 6, left: 16, fontSize: 12, lineHeight: 16, color: colors.orange1 },
  busy: { flex: 1 },
  line: { height: 58, flexDirection: 'row', alignItems: 'flex-end', gap: 12, paddingHorizontal: 16, paddingBottom: 6 },
  attribute: { flex: 1, fontSize: 20, lineHeight: 26, color: colors.dark },
  value: { fontSize: 36, lineHeight: 42 },
  unit: { fontSize: 12 },
});
