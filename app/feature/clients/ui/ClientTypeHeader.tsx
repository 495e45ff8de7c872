import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { HeaderDropDownTitle } from '@/navigation/bar/HeaderDropDownTitle';
import { useAppSelector } from '@/ui/store';
import { applyClientTypeToClientList } from '../actions';
import { CLIENT_TYPE_OPTIONS } from '../filterRows';
import { toggleClientTypeMenu } from '../listActions';
import { getClientListHeader } from '../selectors';
import { clientFilterIcons } from './clientFilterIcons';

/** The title of the Clients tab, where the trainer chooses which clients it lists. */
export default function ClientTypeHeader() {
  const dispatch = useDispatch();
  const title = useAppSelector(getClientListHeader);
  const level = useAppSelector((state) => User.own.settings(state).level ?? -1);
  const data = CLIENT_TYPE_OPTIONS.filter((option) => option.level <= level).map(({ type, text }) => ({
    type,
    text,
    icon: clientFilterIcons[type],
  }));
  return (
    <HeaderDropDownTitle
      title={title}
      alignCenter
      data={[{ data }]}
      onPress={({ type }) => dispatch(applyClientTypeToClientList(type))}
      onOpen={() => dispatch(toggleClientTypeMenu(true))}
      onClose={() => dispatch(toggleClientTypeMenu(false))}
    />
  );
}
