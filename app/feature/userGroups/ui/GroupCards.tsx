import type { ReactNode } from 'react';
import { Image, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { NotificationBadge, Type } from '@/navigation/bar/Badge';
import { Label } from '@/ui/components/Label';
import { TextLinkButton } from '@/ui/components/TextLinkButton';
import { Touchable } from '@/ui/components/Touchable';
import { imageTable } from '@/ui/media/imageTable';
import { groups as texts } from '@/ui/texts/groups';
import { colors } from '@/ui/theme/colors';
import { useTheme } from '@/ui/theme/theme';
import { findGroupIcon } from '../groupIcons';
import { isGroupAdmin, masterProgramName, type UserGroupRecord } from '../model';

const images = imageTable({ addGroup: require('./images/addGroup.png'), link: require('./images/link.png') });

interface Props {
  group: UserGroupRecord;
  onPress: () => void;
}

/** A group's card, with the number of its new messages over the corner. */
const Card = ({ group, onPress, style, children }: Props & { style: StyleProp<ViewStyle>; children: ReactNode }) => (
  <View>
    <Touchable onPress={onPress} style={[styles.card, style]}>
      {children}
    </Touchable>
    {group.unread && (
      <View style={styles.badge}>
        <NotificationBadge count={group.totalUnreadMessages} type={Type.userGroups} />
      </View>
    )}
  </View>
);

export const GroupIconItem = ({ group, onPress }: Props) => (
  <Card group={group} onPress={onPress} style={styles.tile}>
    <Image source={findGroupIcon(group.icon)} style={styles.picture} />
    <Label numberOfLines={2} style={styles.tileName}>
      {group.name}
    </Label>
  </Card>
);

export function AddGroupButton({ onPress }: { onPress: () => void }) {
  const color = useTheme().buttons.link.text.color ?? colors.lightBlue;
  return (
    <Touchable accessibilityLabel={texts.addNewGroup} onPress={onPress} style={[styles.card, styles.tile]}>
      <Image source={images.addGroup} tintColor={color} style={styles.add} />
      <Label numberOfLines={1} style={[styles.addText, { color }]}>
        Add
      </Label>
    </Touchable>
  );
}

function MasterProgramLink({ name }: { name: string }) {
  if (!name) return null;
  return (
    <View style={styles.program}>
      <Image source={images.link} style={styles.link} />
      <Label numberOfLines={1} style={styles.programName}>
        {name}
      </Label>
    </View>
  );
}

/** With the user's part in it, or the way to join. */
export const GroupListItem = ({ group, onPress, onJoin }: Props & { onJoin: () => void }) => (
  <Card group={group} onPress={onPress} style={styles.row}>
    <Image source={findGroupIcon(group.icon)} style={styles.rowPicture} />
    <View style={styles.texts}>
      <Label numberOfLines={1} style={styles.rowName}>
        {group.name}
      </Label>
      <MasterProgramLink name={masterProgramName(group)} />
    </View>
    {group.isCurrentUserInGroup ? (
      <Label style={styles.role}>{(isGroupAdmin(group) ? texts.admin : texts.member).toUpperCase()}</Label>
    ) : (
      <TextLinkButton text={texts.join.toUpperCase()} accessibilityLabel={`Join ${group.name}`} onPress={onJoin} />
    )}
  </Card>
);

const styles = StyleSheet.create({
  card: { borderRadius: 10, backgroundColor: colors.dashboardBg, overflow: 'hidden' },
  badge: { position: 'absolute', top: -8, right: -3 },
  tile: { width: 120, height: 144, alignItems: 'center', padding: 10 },
  picture: { width: 64, height: 64, margin: 12 },
  tileName: { fontSize: 15, lineHeight: 16, textAlign: 'center', color: colors.dark },
  add: { width: 64, height: 64, marginTop: 12 },
  addText: { marginTop: 12, fontSize: 15 },
  row: { height: 80, backgroundColor: colors.white, flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16 },
  rowPicture: { width: 48, height: 48 },
  texts: { flex: 1 },
  rowName: { fontSize: 17, lineHeight: 22, color: colors.dark },
  program: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  link: { width: 14, height: 14 },
  programName: { flex: 1, fontSize: 15, lineHeight: 22, color: colors.gray3 },
  role: { fontSize: 13, color: colors.gray },
});
