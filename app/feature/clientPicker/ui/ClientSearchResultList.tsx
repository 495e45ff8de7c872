import { Pressable, StyleSheet } from 'react-native';
import type { ClientRecord } from '@/feature/clients/model';
import { ClientItem } from '@/feature/clients/ui/ClientItem';
import { KeyboardSpacer } from '@/ui/components/keyboard/keyboard';
import { ListDivider } from '@/ui/components/list/ListParts';
import { NullScreen } from '@/ui/components/nullscreen/NullScreen';
import { FlatList } from '@/ui/components/scrolling';
import { colors } from '@/ui/theme/colors';

interface Props {
  data?: readonly ClientRecord[];
  /** An empty list says nothing: no search has been answered yet. */
  hideMessage: boolean;
  /** Nothing is drawn while a search runs. */
  inProgress?: boolean;
  onPressRow: (person: ClientRecord) => void;
  onScroll?: () => void;
  onClickOutsideInput: () => void;
  onEndReached?: () => void;
}

const NOBODY: readonly ClientRecord[] = [];

/** The people whom a search has found, to choose one of them. */
export function ClientSearchResultList({
  data = NOBODY,
  hideMessage,
  inProgress = false,
  onPressRow,
  onScroll,
  onClickOutsideInput,
  onEndReached,
}: Props) {
  if (inProgress) return null;
  return (
    <Pressable accessible={false} onPress={onClickOutsideInput} style={styles.page}>
      <FlatList
        data={data}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => (
          <ClientItem
            id={item.id}
            name={`${item.firstName} ${item.lastName}`}
            profileIconUrl={item.profileIconUrl}
            onPress={() => onPressRow(item)}
          />
        )}
        ItemSeparatorComponent={Separator}
        ListEmptyComponent={
          hideMessage ? null : (
            <KeyboardSpacer>
              <NullScreen type="search" />
            </KeyboardSpacer>
          )
        }
        contentContainerStyle={data.length === 0 && styles.empty}
        // A touch beside the rows is the owner's, not the list's.
        keyboardShouldPersistTaps="always"
        onScrollBeginDrag={onScroll}
        onEndReachedThreshold={0.5}
        onEndReached={onEndReached}
      />
    </Pressable>
  );
}

const Separator = () => <ListDivider offset={64} />;

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white }, empty: { flexGrow: 1 } });
