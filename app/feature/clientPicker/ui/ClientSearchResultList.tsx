import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Pressable } from '@/platform/pressable';
import { RetryRow } from '@/base/pagedList/RetryRow';
import { usePages } from '@/base/pagedList/usePages';
import type { ClientRecord } from '@/feature/clients/model';
import { ClientItem } from '@/feature/clients/ui/ClientItem';
import { ProfileImage } from '@/feature/profile/ui/ProfileImage';
import { KeyboardSpacer } from '@/ui/components/keyboard/keyboard';
import { ListDivider } from '@/ui/components/list/ListParts';
import { SelectableItem } from '@/ui/components/list/SelectableItem';
import { NullScreen } from '@/ui/components/nullscreen/NullScreen';
import { FlatList } from '@/ui/components/scrolling';
import { choiceImages } from '@/ui/media/choiceImages';
import { useAppSelector } from '@/ui/store';
import { colors } from '@/ui/theme/colors';
import { FINDING_PEOPLE } from '../selectors';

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
  /** Asks again when the search has failed; absent while nothing is searched for. */
  onRetry: (() => void) | undefined;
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
  onRetry,
  onEndReached,
}: Props) {
  const pages = usePages(FINDING_PEOPLE);
  const foundBy = useAppSelector(({ clientPicker }) => clientPicker.foundBy);
  const list = useRef<FlatList<ClientRecord>>(null);
  useEffect(() => list.current?.scrollToOffset({ offset: 0, animated: false }), [foundBy]);
  if (inProgress) return null;
  const failed = onRetry && pages.failed;
  return (
    <Pressable accessible={false} focusable={false} onPress={onClickOutsideInput} style={styles.page}>
      <FlatList
        ref={list}
        // Those of an earlier text are no answer.
        data={failed === 'first' ? NOBODY : data}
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
          failed || !hideMessage ? (
            <KeyboardSpacer>{failed ? <NullScreen onRetry={onRetry} /> : <NullScreen type="search" />}</KeyboardSpacer>
          ) : null
        }
        ListFooterComponent={
          data.length > 0 && failed === 'next' && onEndReached ? <RetryRow onPress={onEndReached} /> : null
        }
        contentContainerStyle={(data.length === 0 || failed === 'first') && styles.empty}
        // A touch beside the rows is the owner's, not the list's.
        keyboardShouldPersistTaps="always"
        onScrollBeginDrag={onScroll}
        onEndReachedThreshold={0.5}
        // The row to try again makes the list longer, which then tells its end once more.
        onEndReached={failed ? undefined : onEndReached}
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
