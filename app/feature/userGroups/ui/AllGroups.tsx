import { useCallback, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { getTotalUnreadCount } from '@/feature/messenger/actions';
import { navigateTo } from '@/navigation/actions';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { BackButton, NavbarText } from '@/navigation/bar/items';
import { showAlert } from '@/platform/alert';
import { ThemedRefreshControl } from '@/ui/components/motion/RefreshIndicator';
import { NullScreen } from '@/ui/components/nullscreen/NullScreen';
import { SectionList } from '@/ui/components/scrolling';
import { SectionTitle } from '@/ui/components/texts';
import { useAppSelector } from '@/ui/store';
import { groups as texts } from '@/ui/texts/groups';
import { colors } from '@/ui/theme/colors';
import { joinUser, userGroupGetList } from '../actions';
import { checkJoining, type UserGroupRecord } from '../model';
import { openGroup } from '../openGroup';
import { askToGrow } from './askToGrow';
import { GroupListItem } from './GroupCards';

const toSections = (groups: readonly UserGroupRecord[]) =>
  [
    { title: texts.myGroups, data: groups.filter((group) => group.isCurrentUserInGroup) },
    { title: texts.otherGroups, data: groups.filter((group) => !group.isCurrentUserInGroup) },
  ].filter(({ data }) => data.length > 0);

const Gap = () => <View style={styles.gap} />;

/** The groups of the business, which a trainer can join. */
export default function AllGroups() {
  const dispatch = useDispatch();
  const sections = toSections(useAppSelector((state) => state.userGroups.data));
  const refresh = useCallback(() => {
    dispatch(userGroupGetList());
    dispatch(getTotalUnreadCount());
  }, [dispatch]);
  useEffect(refresh, [refresh]);

  const join = ({ id, name, numberOfUsers }: UserGroupRecord) => {
    const { maxGroupMembersReachedDialog: tooLarge, over200GroupMembersReachedDialog: large } = texts;
    const becomesLarge = { title: large.title, subtitle: large.subtitle(name) };
    askToGrow(checkJoining(numberOfUsers), tooLarge, becomesLarge, () => dispatch(joinUser(id)));
  };
  const open = (group: UserGroupRecord) => {
    if (group.isCurrentUserInGroup) return void dispatch(openGroup(group));
    showAlert(texts.notGroupMemberTitle, texts.notGroupMemberMessage, [
      { text: texts.cancel },
      { text: texts.join, style: 'cancel', onPress: () => join(group) },
    ]);
  };
  return (
    <View style={styles.page}>
      <Header
        {...buildHeaderProps({
          headerTitle: texts.allGroups,
          headerLeft: <BackButton />,
          headerRight: <NavbarText text="Add" onPress={() => dispatch(navigateTo('AddGroup'))} />,
        })}
      />
      <SectionList
        sections={sections}
        keyExtractor={({ id }) => String(id)}
        renderSectionHeader={({ section }) => <SectionTitle>{section.title}</SectionTitle>}
        renderItem={({ item }) => <GroupListItem group={item} onPress={() => open(item)} onJoin={() => join(item)} />}
        ItemSeparatorComponent={Gap}
        renderSectionFooter={() => <Gap />}
        ListEmptyComponent={<NullScreen type="group" />}
        scrollEnabled={sections.length > 0}
        stickySectionHeadersEnabled={false}
        contentContainerStyle={styles.content}
        refreshControl={<ThemedRefreshControl refreshing={false} onRefresh={refresh} />}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.settingsBackground },
  content: { flexGrow: 1, padding: 16 },
  gap: { height: 16 },
});
