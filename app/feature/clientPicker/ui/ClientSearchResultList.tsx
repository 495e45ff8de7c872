import { StyleSheet, View } from 'react-native';
import { Pressable } from '@/platform/pressable';
import type { ClientRecord } from '@/feature/clients/model';
import { ClientItem } from '@/feature/clients/ui/ClientItem';
import { ProfileImage } from '@/feature/profile/ui/ProfileImage';
import { KeyboardSpacer } from '@/ui/components/keyboard/keyboard';
import { ListDivider } from '@/ui/components/list/ListParts';
import { SelectableItem } from '@/ui/components/list/SelectableItem';
import { NullScreen } from '@/ui/components/nullscreen/NullScreen';
import { FlatList } from '@/ui/components/scrolling';
import { choiceImages } from '@/ui/media/choiceImages';
import { colors } from '@/ui/theme/colors';

interface Props {
  data?: readonly ClientRecord[];
  /** The rows carry marks, which these people have. */
  chosen?: readonly number[] | undefined;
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
  chosen,
  hideMessage,
  inProgress = false,
  onPressRow,
  onScroll,
  onClickOutsideInput,
  onEndReached,
}: Props) {
  if (inProgress) return null;
  return (
    <Pressable accessible={false} focusable={false} onPress={onClickOutsideInput} style={styles.page}>
      <FlatList
        data={data}
        keyExtractor={({ id }) => String(id)}
        extraData={chosen}
        renderItem={({ item }) => {
          const name = `${item.firstName} ${item.lastName}`;
          if (!chosen) {
            const { id, profileIconUrl } = item;
            return <ClientItem {...{ id, name, profileIconUrl }} onPress={() => onPressRow(item)} />;
          }
          return (
            <SelectableItem
              size="medium"
              text={name}
              iconComponent={
                <View style={styles.portrait}>
                  <ProfileImage profileIconUrl={item.profileIconUrl} />
                </View>
              }
              selected={chosen.includes(item.id)}
              selectedIcon={choiceImages.selected}
              unselectedIcon={choiceImages.nonSelected}
              onPress={() => onPressRow(item)}
            />
          );
        }}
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

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  empty: { flexGrow: 1 },
  portrait: { marginRight: 12 },
});
