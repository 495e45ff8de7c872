import { useDispatch } from 'react-redux';
import { MainHeaderTitle } from '@/feature/home/ui/MainHeader';
import { HeaderDropDownTitle } from '@/navigation/bar/HeaderDropDownTitle';
import { useAppSelector } from '@/ui/store';
import { messenger as texts } from '@/ui/texts/messenger';
import { messengerMessagesFilterTypeChanged } from '../../actions';
import type { ThreadView } from '../../model';

const OPTIONS: { text: string; value: ThreadView }[] = [
  { text: texts.active, value: 'inbox' },
  { text: texts.archived, value: 'archived' },
];
const MENU = [{ data: OPTIONS }];

/** The title of a trainer's messages, where the archive opens. */
export default function MessengerFilterDropdown() {
  const dispatch = useDispatch();
  const filter = useAppSelector(({ messenger }) => messenger.messengerMessagesFilterType);
  const isNarrowed = useAppSelector(({ messenger }) => messenger.requestParams.clientID !== null);
  if (isNarrowed) return <MainHeaderTitle title={texts.searchResults} />;
  return (
    <HeaderDropDownTitle
      title={filter === 'inbox' ? texts.active : texts.archived}
      alignCenter
      data={MENU}
      onPress={({ value }) => dispatch(messengerMessagesFilterTypeChanged(value))}
    />
  );
}
