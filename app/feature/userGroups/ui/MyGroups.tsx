import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { navigateTo } from '@/navigation/actions';
import { updateWorkflowState } from '@/navigation/workflow/actions';
import { Workflow } from '@/navigation/workflow/selectors';
import { ActionSectionTitle } from '@/ui/components/ActionSectionTitle';
import { Label } from '@/ui/components/Label';
import { layoutAnimation } from '@/ui/components/layout';
import { ScrollView } from '@/ui/components/scrolling';
import { useAppSelector } from '@/ui/store';
import { groups as texts } from '@/ui/texts/groups';
import { colors } from '@/ui/theme/colors';
import { openGroup } from '../openGroup';
import { AddGroupButton, GroupIconItem } from './GroupCards';

/** Stands among what else the user's screens have saved. */
const isCollapsed = (state: { collapseGroup?: boolean } | null) => state?.collapseGroup ?? false;

/** The communities to which the user belongs; nothing for a client who is in none. Trainers also add groups here. */
export function MyGroups({ insets = 0 }: { insets?: number }) {
  const dispatch = useDispatch();
  const isTrainer = useAppSelector(User.isTrainer);
  const isClosed = useAppSelector((state) => isTrainer && isCollapsed(Workflow.state(state)));
  const all = useAppSelector((state) => state.userGroups.data);
  const groups = all.filter((group) => group.isCurrentUserInGroup);
  if (groups.length === 0 && !isTrainer) return null;

  const fold = () => {
    layoutAnimation.configureNext();
    dispatch(updateWorkflowState({ collapseGroup: !isClosed }));
  };
  const addButton = isTrainer && <AddGroupButton onPress={() => dispatch(navigateTo('AddGroup'))} />;
  const viewAll = { text: texts.viewAll.toUpperCase(), onPress: () => dispatch(navigateTo('GroupViewAll')) };
  return (
    <View style={{ marginHorizontal: -insets }}>
      <View style={{ paddingHorizontal: insets }}>
        <ActionSectionTitle
          title={texts.myGroups}
          fold={isTrainer ? { isClosed, onPress: fold } : undefined}
          action={isTrainer && !isClosed && all.length > 0 ? viewAll : undefined}
        />
      </View>
      {!isClosed && groups.length === 0 && (
        <View style={[styles.none, { paddingHorizontal: insets }]}>
          {addButton}
          <Label style={styles.description}>{texts.description}</Label>
        </View>
      )}
      {!isClosed && groups.length > 0 && (
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={[styles.tiles, { paddingHorizontal: insets || 16 }]}
        >
          {groups.map((group) => (
            <GroupIconItem key={group.id} group={group} onPress={() => dispatch(openGroup(group))} />
          ))}
          {addButton}
        </ScrollView>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  none: { flexDirection: 'row', alignItems: 'center', gap: 16, paddingTop: 16 },
  description: { flex: 1, fontSize: 16, color: colors.gray },
  // The room above is the badges', too.
  tiles: { gap: 8, paddingTop: 16 },
});
