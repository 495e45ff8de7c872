import { useEffect, useEffectEvent } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { useSave } from '@/base/saving/useSave';
import { clearClients, updateNewMessageUsers } from '@/feature/clientPicker/actions';
import { RecipientResults } from '@/feature/clientPicker/ui/RecipientResults';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { NavbarText, PrimaryText } from '@/navigation/bar/items';
import { useKept } from '@/navigation/workflow/useKept';
import { ListDivider } from '@/ui/components/list/ListParts';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { NullScreen } from '@/ui/components/nullscreen/NullScreen';
import { SearchBar } from '@/ui/components/searchBar/SearchBar';
import { navbar } from '@/ui/texts/dialogs';
import { groupAddNewMembers, groups as texts } from '@/ui/texts/groups';
import { colors } from '@/ui/theme/colors';
import { addUsers } from '../../actions';
import { checkAdding } from '../../model';
import { askToGrow } from '../askToGrow';
import { useMembers } from './useMembers';

interface Props {
  group: { id: number; name: string };
  onCancel: () => void;
  onAdded: () => void;
}

/** A leader chooses people and adds them to a group. Who is in it is not offered. */
export function AddMembersView({ group, onCancel, onAdded }: Props) {
  const dispatch = useDispatch();
  const [text, setText] = useKept('search', '');
  const [picked, setPicked] = useKept<readonly number[]>('members', []);
  const { members, isLoading, hasFailed, load } = useMembers(group.id);
  // Some may have been added when others were refused.
  const chosen = picked.filter((id) => !members?.users.some((member) => member.id === id));
  const { save, isSaving } = useSave(onAdded);

  const search = (next: string) => {
    setText(next);
    dispatch(clearClients());
    if (next !== '') dispatch(updateNewMessageUsers({ search: next }));
  };
  const begin = useEffectEvent(() => search(text));
  useEffect(() => begin(), []);
  const add = () => {
    if (!members) return;
    const { maxReached, over200prompt: large } = groupAddNewMembers;
    const becomesLarge = { title: large.title(chosen.length), subtitle: large.subtitle(group.name) };
    askToGrow(checkAdding(members.total, chosen.length), maxReached, becomesLarge, () =>
      save(addUsers(group.id, chosen)),
    );
  };
  return (
    <View style={styles.page}>
      <Header
        {...buildHeaderProps({
          disabled: isSaving,
          headerTitle: 'Add Members',
          headerLeft: <NavbarText text={navbar.cancel} onPress={onCancel} />,
          headerRight: <PrimaryText text={navbar.add} disabled={chosen.length === 0} onPress={add} />,
        })}
      />
      <SearchBar placeholder={texts.clientPickerPlaceholder} value={text} onChangeText={search} />
      <ListDivider />
      <View style={styles.page}>
        {members ? (
          <RecipientResults
            text={text}
            without={members.users}
            chosen={chosen}
            onChoose={({ id }) =>
              setPicked(chosen.includes(id) ? chosen.filter((other) => other !== id) : [...chosen, id])
            }
            onLeave={() => Keyboard.dismiss()}
          />
        ) : (
          hasFailed && <NullScreen onRetry={load} />
        )}
        <LoadingOverlay inProgress={isSaving || isLoading} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white } });
