import { useDispatch } from 'react-redux';
import { useSave } from '@/base/saving/useSave';
import { navigateBack } from '@/navigation/actions';
import type { ScreenProps } from '@/navigation/model';
import { navbar } from '@/ui/texts/dialogs';
import { groups as texts } from '@/ui/texts/groups';
import { setGroup } from '../actions';
import { GroupForm } from './GroupForm';

/** A leader gives the group another name or picture. */
export default function RenameGroup({ params: { id, name, icon } }: ScreenProps<'RenameGroup'>) {
  const dispatch = useDispatch();
  const { save, isSaving } = useSave(() => dispatch(navigateBack()));
  return (
    <GroupForm
      title={texts.renameGroup}
      name={name}
      icon={icon}
      confirmText={navbar.save}
      onConfirm={(newName, newIcon) => save(setGroup(id, newName, newIcon))}
      isSaving={isSaving}
    />
  );
}
