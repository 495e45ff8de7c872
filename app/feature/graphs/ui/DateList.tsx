import { StyleSheet, View } from 'react-native';
import type { ReactElement } from 'react';
import { HEALTH_DATA_UNIT } from '@/core/units';
import type { DateListEntry, DateListSection } from '@/feature/healthData/series';
import { ListItem } from '@/ui/components/list/ListItem';
import { ListDivider, ListTitle } from '@/ui/components/list/ListParts';
import { ListSection } from '@/ui/components/list/ListSection';
import { ListTouchable } from '@/ui/components/list/ListTouchable';
import { SectionList } from '@/ui/components/scrolling';
import { StatValue } from '@/ui/components/StatValue';
import { getHours, getMinutesRemain } from '@/ui/format/dateHelper';
import { toFigure } from '@/ui/format/numbers';

interface Props {
  /** What stands above the list. */
  header: ReactElement;
  sections: readonly DateListSection[];
  onPress?: (entry: DateListEntry) => void;
}

/** The values of a graph by month, the latest first. */
export const DateList = ({ header, sections, onPress }: Props) => (
  <SectionList
    ListHeaderComponent={header}
    sections={sections}
    keyExtractor={({ id, date }, index) => `${id} ${date} ${index}`}
    renderSectionHeader={({ section: { title } }) => <ListSection title={title} />}
    renderItem={({ item }) => <HealthDataListItem entry={item} onPress={onPress} />}
    ItemSeparatorComponent={Divider}
  />
);

const Divider = () => <ListDivider offset={16} />;

const toDuration = (seconds: number): { value: string[]; unit: string[] } => {
  const [hours, minutes] = [getHours(seconds), getMinutesRemain(seconds)];
  const parts = [
    { value: hours, unit: hours === '1' ? 'hr' : 'hrs' },
    { value: minutes, unit: 'min' },
  ].filter(({ value }) => value !== '0');
  return { value: parts.map(({ value }) => value), unit: parts.map(({ unit }) => unit) };
};

interface ItemProps {
  entry: DateListEntry;
  /** Without it the row only tells. */
  onPress: ((entry: DateListEntry) => void) | undefined;
}

function HealthDataListItem({ entry, onPress }: ItemProps) {
  const { dateFormated, value, units } = entry;
  const shown =
    units === HEALTH_DATA_UNIT.sleep
      ? toDuration(Number(value))
      : { value: typeof value === 'number' ? toFigure(value) : value, unit: units };
  const row = (
    <ListItem>
      <View style={styles.row}>
        <ListTitle>{dateFormated}</ListTitle>
        <StatValue {...shown} valueStyle={styles.value} />
      </View>
    </ListItem>
  );
  if (!onPress) return row;
  return (
    <ListTouchable
      accessibilityLabel={`${dateFormated}: ${String(value)} ${units}`.trim()}
      onPress={() => onPress(entry)}
    >
      {row}
    </ListTouchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center', gap: 12 },
  value: { fontSize: 22 },
});
