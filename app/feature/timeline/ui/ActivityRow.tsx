import { memo } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { ProfileImage } from '@/feature/profile/ui/ProfileImage';
import { Label } from '@/ui/components/Label';
import { useNow } from '@/ui/components/useNow';
import { formatDateTime } from '@/ui/format/dateHelper';
import { colors } from '@/ui/theme/colors';
import { toLinkAction } from '../links';
import type { Link, ShownActivity } from '../sentences';
import { findBadgeImage } from './badgeImages';
import { PhotoStrip } from './PhotoStrip';

function ActivityLink({ link, clientID }: { link: Link; clientID: number }) {
  const dispatch = useDispatch();
  const action = toLinkAction(link, clientID);
  if (!action) return link.value;
  return (
    <Label role="link" fontWeight="medium" onPress={() => dispatch(action)} style={styles.link}>
      {link.value}
    </Label>
  );
}

/** Who did what, with links to it, and when. */
export const ActivityRow = memo(function ActivityRow({ item: { user, date, messages } }: { item: ShownActivity }) {
  const time = useNow((now) => formatDateTime(date, now, true));
  const badge = user && findBadgeImage(user.activityIcon);
  return (
    <View style={styles.row}>
      <View style={styles.person}>
        <ProfileImage profileIconUrl={user?.profileIconUrl} size="medium" />
        {badge && (
          <View style={styles.badge}>
            <Image source={badge} style={styles.badgeIcon} />
          </View>
        )}
      </View>
      <View style={styles.texts}>
        <Label style={styles.sentence}>
          {messages.map((message, index) => {
            if (typeof message === 'string') return message;
            if (message.type === 'progressPhoto') return null;
            return <ActivityLink key={index} link={message} clientID={user?.id ?? 0} />;
          })}
        </Label>
        {messages.map(
          (message) =>
            typeof message !== 'string' &&
            message.type === 'progressPhoto' && <PhotoStrip key="photos" date={message.date} user={message.user} />,
        )}
        <Label numberOfLines={1} style={styles.date}>
          {time}
        </Label>
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingVertical: 12, paddingHorizontal: 16, backgroundColor: colors.white },
  person: { width: 40, height: 40, alignItems: 'flex-start' },
  badge: {
    position: 'absolute',
    right: -2,
    bottom: -4,
    padding: 1,
    borderRadius: 10,
    backgroundColor: colors.white,
  },
  badgeIcon: { width: 18, height: 18 },
  texts: { flex: 1, marginLeft: 8 },
  sentence: { fontSize: 17, lineHeight: 22, color: colors.dark },
  link: { fontSize: 17, lineHeight: 22, color: colors.lightBlue },
  date: { marginTop: 5, fontSize: 13, lineHeight: 18, color: colors.gray3 },
});
