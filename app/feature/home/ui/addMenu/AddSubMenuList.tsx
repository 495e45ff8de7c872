import { StyleSheet, View } from 'react-native';
import { AddMenuItem } from '@/ui/components/menu/AddMenuItem';
import { FlatList } from '@/ui/components/scrolling';
import type { MenuRow } from '@/feature/trainingPlans/menuRows';
import { ITEM_HEIGHT } from './measures';

interface Props {
  data: readonly MenuRow[];
  onPress: (id: number) => void;
  /** The end of the list comes near. */
  onEnd?: () => void;
}

/** Few rows stand at the bottom, near the thumb. */
export const AddSubMenuList = ({ data, onPress, onEnd }: Props) => (
  <FlatList
    data={data}
    keyExtractor={({ id }) => String(id)}
    renderItem={({ item: { id, ...item } }) => (
      <View style={styles.row}>
        <AddMenuItem {...item} onPress={() => onPress(id)} />
      </View>
    )}
    showsVerticalScrollIndicator={false}
    onEndReachedThreshold={0.5}
    onEndReached={onEnd}
    contentContainerStyle={styles.content}
  />
);

const styles = StyleSheet.create({
  content: { flexGrow: 1, justifyContent: 'flex-end' },
  row: { minHeight: ITEM_HEIGHT, paddingBottom: 20, paddingRight: 16 },
});
