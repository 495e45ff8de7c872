import { StyleSheet, View } from 'react-native';
import { Pressable } from '@/platform/pressable';
import { ProfileImage } from '@/feature/profile/ui/ProfileImage';
import { Label } from '@/ui/components/Label';
import { ListDivider } from '@/ui/components/list/ListParts';
import { ListItem } from '@/ui/components/list/ListItem';
import { ListTouchable } from '@/ui/components/list/ListTouchable';
import { FlatList } from '@/ui/components/scrolling';
import { colors } from '@/ui/theme/colors';

interface Person {
  id: number;
  firstName: string;
  lastName: string;
  profileIconUrl?: string | null;
}

interface Props<User extends Person> {
  userList: readonly User[];
  onUserClick: (user: User) => void;
  /** A tap beside the rows. */
  onCancel?: () => void;
}

/** Whom a message can mention. The composer keeps the focus while somebody is chosen. */
export const MentionUserList = <User extends Person>({ userList, onUserClick, onCancel }: Props<User>) => (
  <FlatList
    data={userList}
    keyExtractor={({ id }) => String(id)}
    keyboardShouldPersistTaps="always"
    contentContainerStyle={styles.content}
    renderItem={({ item }) => (
      <>
        <ListTouchable onPress={() => onUserClick(item)}>
          <ListItem size="medium">
            <View style={styles.row}>
              <ProfileImage profileIconUrl={item.profileIconUrl} />
              <Label numberOfLines={1} style={styles.name}>
                {`${item.firstName} ${item.lastName}`}
              </Label>
            </View>
          </ListItem>
        </ListTouchable>
        <ListDivider />
      </>
    )}
    ListFooterComponent={<Pressable aria-hidden tabIndex={-1} onPress={onCancel} style={styles.rest} />}
    ListFooterComponentStyle={styles.rest}
  />
);

const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  name: { flex: 1, fontSize: 16, lineHeight: 22, color: colors.dark },
  rest: { flexGrow: 1 },
});
