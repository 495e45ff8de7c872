import { Image, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { NotificationBadge, Type } from '@/navigation/bar/Badge';
import { Label } from '@/ui/components/Label';
import { ScrollView } from '@/ui/components/scrolling';
import { PureSectionTitle } from '@/ui/components/texts';
import { Touchable } from '@/ui/components/Touchable';
import { useAppSelector } from '@/ui/store';
import { groups as texts } from '@/ui/texts/groups';
import { colors } from '@/ui/theme/colors';
import * as User from '@/base/account/selectors';
import { openMessengerThread } from '@/feature/messenger/actions';
import { findGroupIcon } from '../groupIcons';
import type { UserGroupRecord } from '../model';

const PAGE = 20;

function GroupTile({ group, onPress }: { group: UserGroupRecord; onPress: () => void }) {
  const { name, icon, unread, totalUnreadMessages } = group;
  return (
    <View style={styles.place}>
      <Touchable onPress={onPress} style={styles.tile}>
        <Image source={findGroupIcon(icon)} style={styles.icon} />
        <Label numberOfLines={2} style={styles.name}>
          {name}
        </Label>
      </Touchable>
      {unread && (
        <View style={styles.badge}>
          <NotificationBadge count={totalUnreadMessages} type={Type.userGroups} />
        </View>
      )}
    </View>
  );
}

/** The communities to which a client belongs; nothing for who is in none. */
export function MyGroups({ insets = 0 }: { insets?: number }) {
  const dispatch = useDispatch();
  const isTrainer = useAppSelector(User.isTrainer);
  const groups = useAppSelector((state) => state.userGroups.data).filter((group) => group.isCurrentUserInGroup);
  if (groups.length === 0) return null;
  const open = (group: UserGroupRecord) =>
    dispatch(openMessengerThread(group.threadID, PAGE, 0, '', null, { ...group, type: 'groupMessage' }, isTrainer));
  return (
    <View style={{ marginHorizontal: -insets }}>
      <View style={{ paddingHorizontal: insets }}>
        <PureSectionTitle>{texts.myGroups}</PureSectionTitle>
      </View>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={{ paddingHorizontal: insets ? insets - 4 : 12 }}
      >
        {groups.map((group) => (
          <GroupTile key={group.id} group={group} onPress={() => open(group)} />
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { paddingTop: 16, paddingHorizontal: 4 },
  tile: {
    width: 120,
    height: 144,
    alignItems: 'center',
    padding: 10,
    borderRadius: 10,
    backgroundColor: colors.dashboardBg,
    overflow: 'hidden',
  },
  icon: { width: 64, height: 64, margin: 12 },
  name: { fontSize: 15, lineHeight: 16, textAlign: 'center', color: colors.dark },
  badge: { position: 'absolute', top: 8, right: 1 },
});
