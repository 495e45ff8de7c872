import { useDispatch } from 'react-redux';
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
  const taken = new Set(without.map(({ id }) => id));
  return (
    <>
      <ClientSearchResultList
        data={people.filter(({ id }) => !taken.has(id))}
        chosen={chosen}
        hideMessage={!isFound}
        onPressRow={onChoose}
        onClickOutsideInput={onLeave}
        onRetry={text === '' ? undefined : () => dispatch(updateNewMessageUsers({ search: text }))}
        onEndReached={() => {
          if (text !== '') dispatch(searchMoreClients());
        }}
      />
      <LoadingOverlay inProgress={usePages(FINDING_PEOPLE).loading !== null} overlayColor={colors.transparent} />
    </>
  );
}
