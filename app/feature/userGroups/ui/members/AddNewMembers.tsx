import { useDispatch } from 'react-redux';
import { navigateBack } from '@/navigation/actions';
import type { ScreenProps } from '@/navigation/model';
import { AddMembersView } from './AddMembersView';

/** The way from a group's messages to new members. */
export default function AddNewMembers({ params }: ScreenProps<'GroupAddNewMembers'>) {
  const { hiddenClients, threadId, totalUsers, threadName } = params;
  const dispatch = useDispatch();
  const close = () => dispatch(navigateBack());
  return (
    <AddMembersView
      group={{ id: threadId, name: threadName }}
      members={hiddenClients}
      totalUsers={totalUsers}
      onCancel={close}
      onAdded={close}
    />
  );
}
