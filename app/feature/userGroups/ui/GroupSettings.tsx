import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { useIsBusy } from '@/base/busy/useIsBusy';
import { useGroupLevel } from '@/feature/settings/ui/notifications/useGroupLevel';
import { Choices, SettingsPage } from '@/feature/settings/ui/SettingsPage';
import type { ScreenProps } from '@/navigation/model';
import { Label } from '@/ui/components/Label';
import { ListDivider } from '@/ui/components/list/ListParts';
import { ListSection } from '@/ui/components/list/ListSection';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { ScrollView } from '@/ui/components/scrolling';
import { SettingsListItem } from '@/ui/components/settingsList/SettingsListItem';
import { useAppSelector } from '@/ui/store';
import { groups as texts } from '@/ui/texts/groups';
import { colors } from '@/ui/theme/colors';
import { clearGroupAddons, getAddons, setAddons, setPermission } from '../actions';
import { busyGroup, LARGE_GROUP_LIMIT } from '../model';
import { useMembers } from './members/useMembers';

const LEVELS = [
  { name: texts.notificationAll, value: 'all' },
  { name: texts.notificationMention, value: 'mention' },
  { name: texts.notificationNone, value: 'none' },
] as const;

const AUTO_POSTS = [
  { name: texts.autoPostWorkoutText, type: 'autoPostWorkout' },
  { name: texts.autoPostCardioText, type: 'autoPostCardio' },
  { name: texts.autoPostNutritionText, type: 'autoPostNutrition' },
  { name: texts.autoPostGoalText, type: 'autoPostGoal' },
  { name: texts.autoPostHabitText, type: 'autoPostHabit' },
] as const;

const RULES = [
  { name: texts.anyone, value: 'anyone' },
  { name: texts.trainersOnly, value: 'trainer' },
] as const;

/** What the group posts by itself, and who may write: for its leaders. */
function LeaderSettings({ groupID }: { groupID: number }) {
  const dispatch = useDispatch();
  const known = useAppSelector((state) => state.userGroups.groupAddons[groupID]);
  const { members, isLoading: isCounting } = useMembers(groupID);
  const isLarge = (members?.total ?? 0) > LARGE_GROUP_LIMIT;
  useEffect(() => {
    dispatch(getAddons(groupID));
    return () => void dispatch(clearGroupAddons(groupID));
  }, [dispatch, groupID]);
  return (
    <>
      <View>
        <ListSection title={texts.autoPostTitle.toUpperCase()} />
        {AUTO_POSTS.map(({ name, type }, i) => {
          const enabled = known?.addons?.[type]?.enabled ?? false;
          return (
            <View key={type}>
              {i > 0 && <ListDivider offset={16} />}
              <SettingsListItem
                switchType
                title={name}
                value={enabled}
                disabled={!known?.addons || isLarge || isCounting}
                onToggleSwitch={() => dispatch(setAddons(groupID, { [type]: { enabled: !enabled } }))}
              />
            </View>
          );
        })}
        <ListDivider />
        {isLarge && <Label style={styles.note}>{texts.largeGroupNote}</Label>}
      </View>
      <Choices
        title={texts.canPost.toUpperCase()}
        choices={RULES}
        isChosen={(rule) => rule === known?.permission?.post}
        onChoose={(post) => dispatch(setPermission(groupID, { post }))}
      />
    </>
  );
}

/** How much of a group notifies the user, and for leaders how the group works. */
export default function GroupSettings({ params: { groupID, threadID, isAdmin } }: ScreenProps<'GroupSettings'>) {
  const { level, choose } = useGroupLevel(threadID);
  const inProgress = useIsBusy(busyGroup(groupID));
  return (
    <SettingsPage isWhole title="Settings">
      <View style={styles.page}>
        <ScrollView contentContainerStyle={styles.content}>
          <Choices
            title={texts.notificationTitle}
            choices={LEVELS}
            isChosen={(value) => value === (level ?? 'all')}
            onChoose={choose}
          />
          {isAdmin && <LeaderSettings groupID={groupID} />}
        </ScrollView>
        <LoadingOverlay inProgress={inProgress} />
      </View>
    </SettingsPage>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { gap: 12, paddingVertical: 16 },
  note: { marginTop: 8, marginHorizontal: 16, fontSize: 13, color: colors.gray },
});
