import { Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Touchable } from '@/ui/components/Touchable';
import type { Attendent } from '../../model';
import { getTileSize } from '../../options';
import { appointmentImages } from '../appointmentImages';
import { AttendeeCard } from './AttendeeCard';

interface Props {
  /** Null: the tile that adds a client. */
  tiles: readonly (Attendent | null)[];
  onAdd: () => void;
}

const GAP = 5;
const MARGIN = 13;

/** Some of the clients of a group appointment, in two rows. */
export function AttendeeTilePage({ tiles, onAdd }: Props) {
  const { width } = useWindowDimensions();
  const columns = getTileSize() / 2;
  const tileWidth = (width - GAP * (columns - 1) - 2 * MARGIN) / columns;
  const rows = [tiles.slice(0, columns), tiles.slice(columns)];
  return (
    <View style={styles.page}>
      {rows.map((row, index) => (
        <View key={index} style={styles.row}>
          {row.map((attendee) => (
            <View key={attendee?.userID ?? 'add'} style={{ width: tileWidth }}>
              {attendee ? <AttendeeCard attendee={attendee} /> : <AddAttendeeTile onPress={onAdd} />}
            </View>
          ))}
        </View>
      ))}
    </View>
  );
}

const AddAttendeeTile = ({ onPress }: { onPress: () => void }) => (
  <View style={styles.add}>
    <Touchable accessibilityLabel="Add a client" onPress={onPress}>
      <Image source={appointmentImages.addClient} style={styles.addImage} />
    </Touchable>
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, gap: GAP, paddingHorizontal: MARGIN, paddingTop: MARGIN },
  row: { flex: 1, flexDirection: 'row', gap: GAP },
  add: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  addImage: { width: 95, height: 95 },
});
