import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { ProfileImage } from '@/feature/profile/ui/ProfileImage';
import { Label } from '@/ui/components/Label';
import { ListItem, Size } from '@/ui/components/list/ListItem';
import { ListTitle } from '@/ui/components/list/ListParts';
import { ListTouchable } from '@/ui/components/list/ListTouchable';
import { colors } from '@/ui/theme/colors';

const EYE: ImageSourcePropType = require('./images/filter/signedIn.png');

interface Props {
  id: number;
  name: string;
  /** When the client was last in the app; nothing while it is not known. */
  latestSignedIn?: string | null | undefined;
  profileIconUrl?: string | null | undefined;
  onPress: (id: number) => void;
}

export const ClientItem = ({ id, name, latestSignedIn, profileIconUrl, onPress }: Props) => (
  <ListTouchable onPress={() => onPress(id)}>
    <ListItem size={Size.Medium}>
      <View style={styles.row}>
        <ProfileImage profileIconUrl={profileIconUrl} />
        <View style={styles.texts}>
          <ListTitle>{name}</ListTitle>
          {latestSignedIn ? (
            <View style={styles.signedIn}>
              <Image source={EYE} tintColor={colors.gray3} style={styles.eye} />
              <Label numberOfLines={1} accessibilityLabel={`Last signed in: ${latestSignedIn}`} style={styles.time}>
                {latestSignedIn}
              </Label>
            </View>
          ) : null}
        </View>
      </View>
    </ListItem>
  </ListTouchable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1 },
  signedIn: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  eye: { width: 14, height: 14 },
  time: { flexShrink: 1, fontSize: 13, lineHeight: 18, color: colors.gray3 },
});
