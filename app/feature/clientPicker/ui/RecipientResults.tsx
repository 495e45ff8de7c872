import { useDispatch } from 'react-redux';
import { useNextPage } from '@/base/pagedList/useNextPage';
import { usePages } from '@/base/pagedList/usePages';
import * as User from '@/base/account/selectors';
import type { ClientRecord } from '@/feature/clients/model';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { useAppSelector } from '@/ui/store';
import { colors } from '@/ui/theme/colors';
import { searchMoreClients, updateNewMessageUsers } from '../actions';
import { FINDING_PEOPLE, isAnswered } from '../selectors';
import { ClientSearchResultList } from './ClientSearchResultList';

interface Props {
  /** What is searched for; without it the trainer's own clients are offered. */
  text: string;
  /** Who is not offered. */
  without: readonly { id: number }[];
  /** The rows carry marks, which these people have. */
  chosen?: readonly number[];
  onChoose: (person: ClientRecord) => void;
  onLeave: () => void;
}

/** Everybody who can get a message, found by name. */
export function RecipientResults({ text, without, chosen, onChoose, onLeave }: Props) {
  const dispatch = useDispatch();
  const people = useAppSelector((state) =>
    state.clientPicker.search === '' ? User.clients(state) : state.clientPicker.clients,
  );
  const isFound = useAppSelector((state) => isAnswered(state, text));
  const hasMore = useAppSelector(({ clientPicker }) => clientPicker.clients.length < clientPicker.total);
  const { loading, failed } = usePages(FINDING_PEOPLE);
  const taken = new Set(without.map(({ id }) => id));
  const offered = people.filter(({ id }) => !taken.has(id));
  const extend = () => void dispatch(searchMoreClients());
  // A whole page may be of people who are not offered.
  const onEndReached = useNextPage({
    count: offered.length,
    foundBy: people.length,
    mayExtend: isFound && hasMore && !loading && !failed,
    onExtend: extend,
  });
  return (
    <>
      <ClientSearchResultList
        data={offered}
        chosen={chosen}
        hideMessage={!isFound || loading !== null}
        onPressRow={onChoose}
        onClickOutsideInput={onLeave}
        onRetry={text === '' ? undefined : () => dispatch(updateNewMessageUsers({ search: text }))}
        onEndReached={failed ? extend : onEndReached}
      />
      <LoadingOverlay inProgress={loading !== null} overlayColor={colors.transparent} />
    </>
  );
}
