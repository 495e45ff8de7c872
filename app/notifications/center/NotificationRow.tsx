import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import type { NotificationItem } from '@/api/userNotification';
import { Label } from '@/ui/components/Label';
import { ListItem } from '@/ui/components/list/ListItem';
import { ListTouchable } from '@/ui/components/list/ListTouchable';
import { Touchable } from '@/ui/components/Touchable';
import { useNow } from '@/ui/components/useNow';
import { formatDateTime } from '@/ui/format/dateHelper';
import { colors } from '@/ui/theme/colors';
import { useTheme } from '@/ui/theme/theme';
import { switchIntoThread, toggleNotificationItemStatus } from './actions';

/** Where the texts begin, in points. */
export const TEXT_OFFSET = 44;

export function NotificationRow({ item }: { item: NotificationItem }) {
  const dispatch = useDispatch();
  const { accentColor } = useTheme();
  const { id, title, message, date } = item;
  const time = useNow((now) => formatDateTime(date, now, true, true));
  const isUnread = item.status === 'unread';
  const toggle = () => dispatch(toggleNotificationItemStatus(id));
  const open = () => {
    if (isUnread) toggle();
    dispatch(switchIntoThread(item));
  };
  return (
    <View style={styles.row}>
      <Touchable aria-label={isUnread ? 'Mark as read' : 'Mark as unread'} onPress={toggle} style={styles.status}>
        <View style={[styles.mark, { borderColor: accentColor }, isUnread && { backgroundColor: accentColor }]} />
      </Touchable>
      <View style={styles.content}>
        <ListTouchable onPress={open}>
          <ListItem size="dynamic">
            <View style={styles.texts}>
              {title !== '' && (
                <Label fontWeight="bold" style={styles.text}>
                  {title}
                </Label>
              )}
              <Label style={styles.text}>{message}</Label>
              <Label style={styles.date}>{time}</Label>
            </View>
          </ListItem>
        </ListTouchable>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', backgroundColor: colors.white },
  /** Above the row, which begins below it to be pressed as a whole. */
  status: { zIndex: 1, width: TEXT_OFFSET, alignItems: 'center', justifyContent: 'center' },
  mark: { width: 12, height: 12, borderRadius: 6, borderWidth: 1.5 },
  content: { flex: 1, marginLeft: -16 },
  texts: { paddingVertical: 10 },
  text: { fontSize: 16, lineHeight: 22, color: colors.dark },
  date: { marginTop: 2, fontSize: 13, lineHeight: 18, color: colors.gray3 },
});
