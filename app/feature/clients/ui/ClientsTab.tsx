import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { useIsBusy } from '@/base/busy/useIsBusy';
import { PagedRows } from '@/base/pagedList/PagedRows';
import { usePages } from '@/base/pagedList/usePages';
import { READING_CONTACTS } from '@/feature/phoneContacts/model';
import { getNonCachedUserProfiles, openProfile } from '@/feature/profile/actions';
import { navbarEvents, OPEN_CLIENT_FILTER } from '@/navigation/bar/navbarEvents';
import { KeyboardSpacer } from '@/ui/components/keyboard/keyboard';
import { ListDivider } from '@/ui/components/list/ListParts';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { NullScreen } from '@/ui/components/nullscreen/NullScreen';
import { TextNullScreen } from '@/ui/components/nullscreen/TextNullScreen';
import { SearchBar } from '@/ui/components/searchBar/SearchBar';
import { useNow } from '@/ui/components/useNow';
import { useAppSelector } from '@/ui/store';
import { clientList as texts } from '@/ui/texts/clients';
import { colors } from '@/ui/theme/colors';
import { fetchMoreFilterToClientList, openClientFilter, refreshClientList, searchClientByName } from '../actions';
import { FOUND_CLIENTS, getLatestSignedIn, OWN_CLIENTS, type ClientRecord } from '../model';
import { getClientListMode } from '../selectors';
import { ClientItem } from './ClientItem';

function ClientRow({ item: client }: { item: ClientRecord }) {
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

function ClientList() {
  const dispatch = useDispatch();
  const mode = useAppSelector(getClientListMode);
  const {
    onSearch,
    searchTerm,
    searchList,
    filterTotalFromServer: total,
  } = useAppSelector((state) => state.clientList);
  const own = useAppSelector(User.clients);
  const isOwnKnown = useAppSelector(({ ownClients }) => ownClients.isKnown);
  const isLoadingOwn = useIsBusy(OWN_CLIENTS);
  const isReadingContacts = useIsBusy(READING_CONTACTS);
  const found = usePages(FOUND_CLIENTS);
  const loading = onSearch ? found.loading : isLoadingOwn ? 'first' : null;
  const failed = onSearch ? found.failed : isOwnKnown || isLoadingOwn ? null : 'first';
  return (
    <KeyboardSpacer>
      <PagedRows
        rows={onSearch ? searchList : own}
        foundBy={onSearch ? searchTerm : null}
        Row={ClientRow}
        Separator={Separator}
        empty={mode === 'FILTER' ? <TextNullScreen type="clientListFilter" /> : <NullScreen type="search" />}
        isComplete={!onSearch || (total !== null && searchList.length >= total)}
        loading={loading}
        failed={failed}
        mayExtend={total !== null}
        // The last one scrolls clear of the add button.
        bottomSpace={88}
        onRefresh={() => dispatch(refreshClientList())}
        onExtend={() => dispatch(fetchMoreFilterToClientList())}
        onSeen={(clients) => dispatch(getNonCachedUserProfiles(clients.map(({ id }) => id)))}
      />
      <LoadingOverlay inProgress={isReadingContacts} />
    </KeyboardSpacer>
  );
}

const Separator = () => <ListDivider offset={64} />;

/** Where a trainer finds clients. */
export default function ClientsTab() {
  const dispatch = useDispatch();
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
      <SearchBar placeholder={texts.search.placeholder} value={typed} onChangeText={search} />
      <ListDivider />
      <ClientList />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white } });
