import { useRef, useState, type ReactNode } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { useIsBusy } from '@/base/busy/useIsBusy';
import * as User from '@/base/account/selectors';
import { clearClients, searchClients } from '@/feature/clientPicker/actions';
import { FINDING_PEOPLE, isAnswered } from '@/feature/clientPicker/selectors';
import { ClientSearchResultList } from '@/feature/clientPicker/ui/ClientSearchResultList';
import type { ClientRecord } from '@/feature/clients/model';
import { CoverableView } from '@/platform/covering';
import { ListDivider } from '@/ui/components/list/ListParts';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { SearchBar, type SearchBarHandle } from '@/ui/components/searchBar/SearchBar';
import { TextLinkButton } from '@/ui/components/TextLinkButton';
import { useBackButton } from '@/ui/components/useBackButton';
import { useAppSelector } from '@/ui/store';
import { dialogs } from '@/ui/texts/dialogs';
import { messenger as texts } from '@/ui/texts/messenger';
import { colors } from '@/ui/theme/colors';

interface Props {
  /** False while another tab is open: the search ends. */
  show: boolean;
  /** The id of the client to whom the list below is narrowed. */
  selected: number | null;
  onChange: (client: ClientRecord | null) => void;
  /** The list. */
  children: ReactNode;
}

/** A field that narrows a list to one client. Who can be chosen covers the list meanwhile. */
export function ClientSearchFilter({ show, selected, onChange, children }: Props) {
  const dispatch = useDispatch();
  const field = useRef<SearchBarHandle>(null);
  const [isOpen, setOpen] = useState(false);
  const [typed, setTyped] = useState('');
  const [chosen, setChosen] = useState<ClientRecord | null>(null);
  const own = useAppSelector(User.clients);
  const found = useAppSelector((state) => state.clientPicker.clients);
  const isSearching = useIsBusy(FINDING_PEOPLE);
  const isFound = useAppSelector((state) => isAnswered(state, typed));

  const close = () => {
    setOpen(false);
    setTyped('');
    dispatch(clearClients());
    field.current?.blur();
  };
  const search = (text: string) => {
    setTyped(text);
    setOpen(text !== '');
    if (text !== '') {
      dispatch(searchClients(text, 'activeClient', 'name', 0, 10));
      return;
    }
    dispatch(clearClients());
    if (selected !== null) onChange(null);
  };
  const choose = (client: ClientRecord) => {
    close();
    if (client.id === selected) return;
    setChosen(client);
    onChange(client);
  };
  useBackButton(close, isOpen);
  if (isOpen && !show) {
    setOpen(false);
    setTyped('');
  }

  const name = chosen && chosen.id === selected ? `${chosen.firstName} ${chosen.lastName}` : '';
  return (
    <View style={styles.page}>
      <View style={styles.bar}>
        <View style={styles.field}>
          <SearchBar
            ref={field}
            placeholder={texts.searchPlaceholder}
            value={typed || name}
            onChangeText={search}
            // Not with the focus: a browser gives that back to the field when a screen above has closed.
            onStartShouldSetResponderCapture={() => {
              setOpen(true);
              return false;
            }}
          />
        </View>
        {isOpen && <TextLinkButton text={dialogs.cancel} onPress={close} style={styles.cancel} />}
      </View>
      <ListDivider />
      <View style={styles.page}>
        <CoverableView isCovered={isOpen} style={styles.page}>
          {children}
        </CoverableView>
        {isOpen && (
          <View style={styles.results}>
            <ClientSearchResultList
              data={typed === '' ? own : found}
              hideMessage={!isFound}
              inProgress={isSearching}
              onPressRow={choose}
              onRetry={typed === '' ? undefined : () => search(typed)}
              onScroll={() => field.current?.blur()}
              onClickOutsideInput={() => Keyboard.dismiss()}
            />
            <LoadingOverlay inProgress={isSearching} indicatorSize="small" overlayColor={colors.transparent} />
          </View>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  bar: { flexDirection: 'row', alignItems: 'center' },
  field: { flex: 1 },
  cancel: { paddingRight: 16 },
  results: { ...StyleSheet.absoluteFill, backgroundColor: colors.white },
});
