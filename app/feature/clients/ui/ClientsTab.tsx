import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View, type ViewToken } from 'react-native';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { useIsBusy } from '@/base/busy/useIsBusy';
import { usePages } from '@/base/pagedList/usePages';
import { READING_CONTACTS } from '@/feature/phoneContacts/model';
import { getNonCachedUserProfiles, openProfile } from '@/feature/profile/actions';
import { navbarEvents, OPEN_CLIENT_FILTER } from '@/navigation/bar/navbarEvents';
import { KeyboardSpacer } from '@/ui/components/keyboard/keyboard';
import { ListDivider } from '@/ui/components/list/ListParts';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { RefreshIndicator, ThemedRefreshControl } from '@/ui/components/motion/RefreshIndicator';
import { NullScreen } from '@/ui/components/nullscreen/NullScreen';
import { TextNullScreen } from '@/ui/components/nullscreen/TextNullScreen';
import { FlatList } from '@/ui/components/scrolling';
import { SearchBar, type SearchBarHandle } from '@/ui/components/searchBar/SearchBar';
import { useNow } from '@/ui/components/useNow';
import { useAppSelector } from '@/ui/store';
import { clientList as texts } from '@/ui/texts/clients';
import { colors } from '@/ui/theme/colors';
import { fetchMoreFilterToClientList, openClientFilter, refreshClientList, searchClientByName } from '../actions';
import { FOUND_CLIENTS, getLatestSignedIn, OWN_CLIENTS, type ClientRecord } from '../model';
import { getClientListMode } from '../selectors';
import { ClientItem } from './ClientItem';

/** A row counts as seen after half a second, so that quick scrolling loads nothing. */
const SEEN = { minimumViewTime: 500, viewAreaCoveragePercentThreshold: 50 };

function ClientRow({ client }: { client: ClientRecord }) {
  const dispatch = useDispatch();
  const profile = useAppSelector((state) => User.profileById(state, client.id));
  const latestSignedIn = useNow((now) => getLatestSignedIn(profile, now));
  return (
    <ClientItem
      id={client.id}
      name={`${client.firstName} ${client.lastName}`}
      latestSignedIn={latestSignedIn}
      profileIconUrl={client.profileIconUrl}
      onPress={(id) => dispatch(openProfile(id, 'slideVertical', undefined, 'clientList'))}
    />
  );
}

/** In place of a list without rows. */
function NoClients() {
  const dispatch = useDispatch();
  const mode = useAppSelector(getClientListMode);
  const onSearch = useAppSelector((state) => state.clientList.onSearch);
  const hasFailed = useAppSelector(({ clientList, ownClients }) =>
    clientList.onSearch ? clientList.filterTotalFromServer === null : !ownClients.isKnown,
  );
  const isLoading = useIsBusy(onSearch ? FOUND_CLIENTS : OWN_CLIENTS);
  if (isLoading) return null;
  if (hasFailed) return <NullScreen type="connection" onRetry={() => dispatch(refreshClientList())} />;
  return mode === 'FILTER' ? <TextNullScreen type="clientListFilter" /> : <NullScreen type="search" />;
}

function ClientList({ onDrag }: { onDrag: () => void }) {
  const dispatch = useDispatch();
  const list = useRef<FlatList<ClientRecord>>(null);
  const onSearch = useAppSelector((state) => state.clientList.onSearch);
  const { loading } = usePages(FOUND_CLIENTS);
  const isReadingContacts = useIsBusy(READING_CONTACTS);
  const isLoadingOwn = useIsBusy(OWN_CLIENTS);
  const clients = useAppSelector((state) =>
    state.clientList.onSearch ? state.clientList.searchList : User.clients(state),
  );
  const isEmpty = clients.length === 0;
  // A list takes no other function later.
  const [onSeen] = useState(() => ({ viewableItems }: { viewableItems: ViewToken<ClientRecord>[] }) => {
    if (viewableItems.length > 0) dispatch(getNonCachedUserProfiles(viewableItems.map(({ item }) => item.id)));
  });

  // Another list begins at its top.
  const searchTerm = useAppSelector((state) => state.clientList.searchTerm);
  useEffect(() => {
    if (!isEmpty) list.current?.scrollToOffset({ offset: 0, animated: false });
  }, [isEmpty, searchTerm]);

  return (
    <RefreshIndicator refreshingDown={loading === 'next'}>
      <FlatList
        ref={list}
        data={clients}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => <ClientRow client={item} />}
        ItemSeparatorComponent={Separator}
        ListEmptyComponent={
          <KeyboardSpacer>
            <NoClients />
          </KeyboardSpacer>
        }
        contentContainerStyle={isEmpty ? styles.empty : styles.rows}
        keyboardShouldPersistTaps="handled"
        onScrollBeginDrag={onDrag}
        refreshControl={
          <ThemedRefreshControl
            refreshing={isLoadingOwn && !onSearch}
            onRefresh={() => {
              // What was found is only loaded anew with its search or filter.
              if (!onSearch) dispatch(refreshClientList());
            }}
          />
        }
        onEndReachedThreshold={0.5}
        onEndReached={() => dispatch(fetchMoreFilterToClientList())}
        viewabilityConfig={SEEN}
        onViewableItemsChanged={onSeen}
      />
      <LoadingOverlay inProgress={loading === 'first' || isReadingContacts} />
    </RefreshIndicator>
  );
}

const Separator = () => <ListDivider offset={64} />;

/** Where a trainer finds clients. */
export default function ClientsTab() {
  const dispatch = useDispatch();
  const field = useRef<SearchBarHandle>(null);
  const searchTerm = useAppSelector((state) => state.clientList.searchTerm);
  const [typed, setTyped] = useState(searchTerm);
  const [lastTerm, setLastTerm] = useState(searchTerm);
  if (searchTerm !== lastTerm) {
    setLastTerm(searchTerm);
    // Something else has ended the search: another type of clients, or the refresh after a long absence.
    if (searchTerm === '') setTyped('');
  }
  const search = (name: string) => {
    setTyped(name);
    dispatch(searchClientByName(name));
  };
  const openFilter = useEffectEvent(() => dispatch(openClientFilter()));
  useEffect(() => navbarEvents.on(OPEN_CLIENT_FILTER, () => openFilter()), []);
  return (
    <View style={styles.page}>
      <SearchBar ref={field} placeholder={texts.search.placeholder} value={typed} onChangeText={search} />
      <ListDivider />
      <ClientList onDrag={() => field.current?.blur()} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  empty: { flexGrow: 1 },
  /** The last one scrolls clear of the add button. */
  rows: { paddingBottom: 88 },
});
