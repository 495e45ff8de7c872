import { useDispatch } from 'react-redux';
import { navigateBack } from '@/navigation/actions';
import type { ScreenProps } from '@/navigation/model';
import { AddMembersView } from './AddMembersView';

/** The way from a group's messages to new members. */
export default function AddNewMembers({ params: { group } }: ScreenProps<'GroupAddNewMembers'>) {
  const dispatch = useDispatch();
  const close = () => dispatch(navigateBack());
  return <AddMembersView group={group} onCancel={close} onAdded={close} />;
}
