import { Image, StyleSheet, View } from 'react-native';
import type { PastResult } from '@/api/exercise';
import type { RecordType } from '@/api/workoutRecord';
import { toCardioStats } from '@/feature/cardio/stats';
import { pastResultTextBuilders } from '@/feature/workout/exerciseTexts';
import { Label } from '@/ui/components/Label';
import { ListDivider } from '@/ui/components/list/ListParts';
import { FlatList } from '@/ui/components/scrolling';
import { getFormattedDateOnly } from '@/ui/format/datetime';
import { cardioDetails as texts } from '@/ui/texts/tracking';
import { colors } from '@/ui/theme/colors';
import { CardioStatsList, SetStatsList } from '../SetStatsList';
import { exerciseDetailsImages } from './images';
import { Spinner } from '@/ui/components/loading/Spinner';

const PastResultHeader = ({ workoutName = '', date }: Pick<PastResult, 'workoutName' | 'date'>) => (
  <View style={styles.header}>
    <Label role="heading" fontWeight="medium" numberOfLines={1} style={styles.name}>
      {workoutName}
    </Label>
    <Label style={styles.date}>{date && getFormattedDateOnly(date)}</Label>
  </View>
);

const NoStatsView = () => (
  <View style={styles.empty}>
    <View style={styles.emptyTexts}>
      <Label role="heading" fontWeight="medium" style={styles.emptyTitle}>
        {texts.noStats}
      </Label>
      <Label style={styles.emptyText}>{texts.noStatsDescription}</Label>
    </View>
    <View style={styles.medal}>
      <Image source={exerciseDetailsImages.medal} tintColor={colors.lightBlue} />
    </View>
  </View>
);

interface Props {
  exerciseID: number;
  results: readonly PastResult[];
  recordType: RecordType | undefined;
  inProgress: boolean;
  onEndReached: () => void;
}

/** What was done in an exercise day by day, the latest first. */
export function PastResultsList({ exerciseID, results, recordType, inProgress, onEndReached }: Props) {
  if (inProgress) return <Spinner size="small" color={colors.grayAluminium} style={styles.busy} />;
  if (results.length === 0) return <NoStatsView />;
  return (
    <FlatList
      data={results}
      keyExtractor={({ date }, i) => `${date} ${i}`}
      ItemSeparatorComponent={ListDivider}
      onEndReachedThreshold={0.01}
      onEndReached={onEndReached}
      renderItem={({ item: { workoutName, date, stats } }) => (
        <View style={styles.result}>
          <PastResultHeader workoutName={workoutName} date={date} />
          {recordType === 'cardio' ? (
            <CardioStatsList stats={toCardioStats(stats[0] ?? {}, exerciseID)} />
          ) : (
            <SetStatsList sets={stats} buildText={pastResultTextBuilders[recordType ?? 'general']} />
          )}
        </View>
      )}
    />
  );
}

const styles = StyleSheet.create({
  busy: { marginTop: 32 },
  result: { paddingHorizontal: 16, paddingVertical: 12 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 12, marginBottom: 16 },
  name: { flex: 1, fontSize: 16, lineHeight: 22, color: colors.dark },
  date: { fontSize: 13, lineHeight: 18, color: colors.gray3 },
  empty: { flexDirection: 'row', alignItems: 'center', gap: 16, padding: 16 },
  medal: {
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 28,
    backgroundColor: colors.accentTint,
  },
  emptyTexts: { flex: 1, gap: 8 },
  emptyTitle: { fontSize: 16, lineHeight: 22, color: colors.dark },
  emptyText: { fontSize: 14, lineHeight: 20, color: colors.gray3 },
});
