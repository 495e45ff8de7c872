import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { ProfileImage } from '@/feature/profile/ui/ProfileImage';
import { NotificationBadge, Type } from '@/navigation/bar/Badge';
import { Label } from '@/ui/components/Label';
import { ListItem, Size } from '@/ui/components/list/ListItem';
import { ListTouchable } from '@/ui/components/list/ListTouchable';
import { useNow } from '@/ui/components/useNow';
import { colors } from '@/ui/theme/colors';
import { openMessengerThread } from '../../actions';
import { formatDateTime } from '../../messageTimes';
import { ThreadType, type MessageThread } from '../../model';
import { namesInRow, onOneLine, topicOf } from '../../threadTexts';

function Pictures({ thread: { ccUsers, unread, totalUnreadMessages } }: { thread: MessageThread }) {
  const [first, second] = ccUsers;
  return (
    <View style={styles.pictures}>
      <ProfileImage profileIconUrl={first?.profileIconUrl} size={second ? 'medium' : 'extraMedium'} />
      {second && (
        <View style={styles.second}>
          <ProfileImage profileIconUrl={second.profileIconUrl} />
        </View>
      )}
      {unread && (
        <View style={[styles.badge, second && styles.lowBadge]}>
          <NotificationBadge count={totalUnreadMessages} type={Type.messenger} />
        </View>
      )}
    </View>
  );
}

/** The newest message is a picture, a file or the like, and nothing else. */
const WITHOUT_WORDS = 'New post';

/** A thread: with whom it is, and what was said last. */
export function ThreadListRow({ item: thread }: { item: MessageThread }) {
  const dispatch = useDispatch();
  const { threadID, ccUsers, excerpt, lastSentTime } = thread;
  const time = useNow((now) => formatDateTime(lastSentTime, now));
  const threadInfo = { ...thread, type: ThreadType.simpleMessage };
  return (
    <ListTouchable onPress={() => dispatch(openMessengerThread(threadID, threadInfo))}>
      <ListItem size={Size.Large}>
        <View style={styles.row}>
          <Pictures thread={thread} />
          <View style={styles.texts}>
            <View style={styles.heading}>
              <Label numberOfLines={1} style={styles.names}>
                {namesInRow(ccUsers)}
              </Label>
              <Label style={styles.time}>{time}</Label>
            </View>
            <Label numberOfLines={1} ellipsizeMode="tail" style={styles.excerpt}>
              <Label style={styles.topic}>{topicOf(thread)}</Label>
              {onOneLine(excerpt) || WITHOUT_WORDS}
            </Label>
          </View>
        </View>
      </ListItem>
    </ListTouchable>
  );
}

const PICTURES = 48;
const GAP = 12;
/** Where the texts begin, and the lines between the rows. */
export const TEXT_OFFSET = 16 + PICTURES + GAP;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: GAP },
  pictures: { width: PICTURES, height: PICTURES },
  second: { position: 'absolute', left: 12, top: 12 },
  badge: { position: 'absolute', top: -2, right: -4 },
  lowBadge: { top: 6 },
  texts: { flex: 1, gap: 2 },
  heading: { flexDirection: 'row', alignItems: 'baseline', gap: 8 },
  names: { flex: 1, fontSize: 17, lineHeight: 22, color: colors.dark },
  time: { fontSize: 13, lineHeight: 18, color: colors.gray3 },
  excerpt: { fontSize: 15, lineHeight: 20, color: colors.gray },
  topic: { color: colors.lightBlue },
});
