import { memo, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { useIsBusy } from '@/base/busy/useIsBusy';
import * as User from '@/base/account/selectors';
import { ProfileImage } from '@/feature/profile/ui/ProfileImage';
import { navigateBack } from '@/navigation/actions';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { BackButton, PrimaryText } from '@/navigation/bar/items';
import type { ScreenProps } from '@/navigation/model';
import { useKept } from '@/navigation/workflow/useKept';
import { KeyboardSpacer } from '@/ui/components/keyboard/keyboard';
import { Label } from '@/ui/components/Label';
import { ListItem } from '@/ui/components/list/ListItem';
import { ListDivider, ListTitle } from '@/ui/components/list/ListParts';
import { ListTouchable } from '@/ui/components/list/ListTouchable';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { NullScreen } from '@/ui/components/nullscreen/NullScreen';
import { PageModal } from '@/ui/components/overlay/PageModal';
import { FlatList } from '@/ui/components/scrolling';
import { SearchBar } from '@/ui/components/searchBar/SearchBar';
import { useSteady } from '@/ui/components/useSteady';
import { useAppSelector } from '@/ui/store';
import { navbar } from '@/ui/texts/dialogs';
import { groups as texts } from '@/ui/texts/groups';
import { colors } from '@/ui/theme/colors';
import { findMembers, fullName, getShownRole, getSortUserByRole } from '../../members';
import { busyGroup, isGroupAdmin, type GroupMember } from '../../model';
import { AddMembersView } from './AddMembersView';
import { useMemberMenu } from './useMemberMenu';
import { useMembers } from './useMembers';

interface RowProps {
  member: GroupMember;
  isSelf: boolean;
  /** Clients only look. */
  onPress?: ((member: GroupMember) => void) | undefined;
}

const Row = memo(({ member, isSelf, onPress }: RowProps) => (
  <ListTouchable disabled={!onPress} onPress={() => onPress?.(member)}>
    <ListItem size="medium">
      <View style={styles.row}>
        <ProfileImage profileIconUrl={member.profileIconUrl} />
        <View style={styles.name}>
          <ListTitle>{fullName(member)}</ListTitle>
        </View>
        <Label fontWeight={isSelf ? 'bold' : 'regular'} style={styles.role}>
          {texts[getShownRole(member)]}
        </Label>
      </View>
    </ListItem>
  </ListTouchable>
));

const Divider = () => <ListDivider offset={64} />;
const NOBODY: GroupMember[] = [];

/** Who is in a group, and what a trainer can do with them. */
export default function Members({ params: { threadInfo: group } }: ScreenProps<'GroupViewMembers'>) {
  const dispatch = useDispatch();
  const self = useAppSelector(User.signedInId);
  const isTrainer = useAppSelector(User.isTrainer);
  const { members, isLoading, hasFailed, load } = useMembers(group.id);
  const userList = members?.users ?? NOBODY;
  const isChanging = useIsBusy(busyGroup(group.id));
  const [text, setText] = useState('');
  const [isAdding, setAdding] = useKept('adding', false);

  const isLeader = isGroupAdmin(userList.find(({ id }) => id === self));
  const shown = useMemo(() => getSortUserByRole(findMembers(userList, text)), [userList, text]);
  const { openMenu } = useSteady({ openMenu: useMemberMenu(group, userList, isLeader) });
  const stopAdding = () => setAdding(false);
  const nobody = members ? text !== '' && <NullScreen type="search" /> : hasFailed && <NullScreen onRetry={load} />;
  return (
    <View style={styles.page}>
      <Header
        {...buildHeaderProps({
          headerTitle: texts.members,
          headerLeft: <BackButton />,
          headerRight: isLeader && <PrimaryText text={navbar.add} onPress={() => setAdding(true)} />,
        })}
      />
      <SearchBar aria-label="Search members" value={text} onChangeText={setText} />
      <ListDivider />
      <KeyboardSpacer>
        <FlatList
          data={shown}
          keyExtractor={({ id }) => String(id)}
          renderItem={({ item }) => (
            <Row member={item} isSelf={item.id === self} onPress={isTrainer ? openMenu : undefined} />
          )}
          ItemSeparatorComponent={Divider}
          ListEmptyComponent={<>{nobody}</>}
          contentContainerStyle={shown.length === 0 && styles.empty}
          keyboardShouldPersistTaps="handled"
        />
        <LoadingOverlay inProgress={isLoading || isChanging} />
      </KeyboardSpacer>
      <PageModal label="Add Members" visible={isAdding} onRequestClose={stopAdding}>
        <AddMembersView group={group} onCancel={stopAdding} onAdded={() => dispatch(navigateBack())} />
      </PageModal>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  empty: { flexGrow: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  name: { flex: 1 },
  role: { fontSize: 15, color: colors.gray },
});
