import { Image, StyleSheet, View } from 'react-native';
import { Label } from '@/ui/components/Label';
import { ListDivider } from '@/ui/components/list/ListParts';
import { Touchable } from '@/ui/components/Touchable';
import { messenger as texts } from '@/ui/texts/messenger';
import { colors } from '@/ui/theme/colors';
import type { MentionUser } from '../../mentions';
import { MentionUserList } from '../reactions/MentionUserList';
import { messengerThreadImages } from '../threadImages';

interface Props {
  users: readonly MentionUser[];
  onChoose: (user: MentionUser) => void;
  onChooseAll: () => void;
  onCancel: () => void;
}

/** Stands above the composer while somebody is being mentioned. */
export const MentionPicker = ({ users, onChoose, onChooseAll, onCancel }: Props) => (
  <View style={styles.panel}>
    <Touchable onPress={onChooseAll} style={styles.all}>
      <Image source={messengerThreadImages.everyone} style={styles.icon} />
      <View style={styles.texts}>
        <Label style={styles.title}>{texts.atEveryone}</Label>
        <Label numberOfLines={1} style={styles.hint}>
          {texts.notifyAll}
        </Label>
      </View>
    </Touchable>
    <ListDivider />
    <View style={styles.list}>
      <MentionUserList userList={users} onUserClick={onChoose} onCancel={onCancel} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  panel: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    maxHeight: '75%',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.lightGrayBorder,
    backgroundColor: colors.white,
  },
  all: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16, paddingVertical: 10 },
  icon: { width: 34, height: 34 },
  texts: { flex: 1 },
  title: { fontSize: 18, lineHeight: 24, color: colors.dark },
  hint: { fontSize: 14, lineHeight: 18, color: colors.grayAluminium },
  list: { flexShrink: 1 },
});
