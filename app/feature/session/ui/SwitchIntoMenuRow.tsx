import { StyleSheet, View } from 'react-native';
import { ProfileImage } from '@/feature/profile/ui/ProfileImage';
import { IconButton } from '@/ui/components/IconButton';
import { Label } from '@/ui/components/Label';
import { Touchable } from '@/ui/components/Touchable';
import { imageTable } from '@/ui/media/imageTable';
import { colors } from '@/ui/theme/colors';
import { useTheme } from '@/ui/theme/theme';

const { close } = imageTable({ close: require('@/assets/images/profile/close.png') });

interface Props {
  /** "Trainer" or "Client". */
  title: string;
  /** Empty until it is known. */
  name: string;
  profileIconUrl: string | null;
  /** This account is open. */
  isSelected: boolean;
  onPress: () => void;
  /** Forgets the person. */
  onClose?: () => void;
}

/** An account that a trainer can switch to. */
export function SwitchIntoMenuRow({ title, name, profileIconUrl, isSelected, onPress, onClose }: Props) {
  const { accentColor } = useTheme();
  return (
    <View style={styles.row}>
      <Touchable
        aria-label={name ? `${title}, ${name}` : title}
        role="radio"
        aria-checked={isSelected}
        onPress={onPress}
        style={styles.account}
      >
        <Label fontWeight="medium" style={styles.title}>
          {title}
        </Label>
        <ProfileImage size="large" profileIconUrl={profileIconUrl} />
        {name ? (
          <Label fontWeight="bold" numberOfLines={1} style={styles.name}>
            {name}
          </Label>
        ) : (
          <View style={styles.missingName} />
        )}
      </Touchable>
      {isSelected && <View style={[styles.mark, { backgroundColor: accentColor }]} />}
      {onClose && (
        <View style={styles.close}>
          <IconButton label={`Forget ${name || 'this client'}`} icon={close} style={styles.icon} onPress={onClose} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    height: 221,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.listSeparatorColor,
  },
  account: { flex: 1, alignItems: 'center', justifyContent: 'space-between', padding: 16, paddingLeft: 24 },
  title: { alignSelf: 'flex-start', fontSize: 17, lineHeight: 22, color: colors.gray3 },
  name: { fontSize: 17, lineHeight: 22, color: colors.dark },
  missingName: { width: 140, height: 14, marginVertical: 4, borderRadius: 7, backgroundColor: colors.lightGray2 },
  mark: { position: 'absolute', left: 0, top: 0, bottom: 0, width: 8 },
  close: { position: 'absolute', top: 16, right: 16 },
  icon: { tintColor: colors.gray3 },
});
