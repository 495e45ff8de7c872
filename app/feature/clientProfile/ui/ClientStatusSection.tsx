import { Image, StyleSheet, View } from 'react-native';
import { statusButton, statusTitle } from '@/feature/profile/fields';
import { PrimaryButton } from '@/ui/components/Button';
import { Label } from '@/ui/components/Label';
import { colors } from '@/ui/theme/colors';
import { profileImages } from './profileImages';

interface Props {
  status: keyof typeof statusTitle;
  /** The trainer may activate clients. */
  canManage: boolean;
  onActivate: () => void;
}

/** Stands in place of the contact buttons of a client who is not active. */
export const ClientStatusSection = ({ status, canManage, onActivate }: Props) => (
  <View style={styles.section}>
    <View style={styles.status}>
      <Image source={profileImages[status]} style={styles.icon} />
      <Label style={styles.text}>{statusTitle[status]}</Label>
    </View>
    {canManage && (
      <PrimaryButton
        text={statusButton[status]}
        buttonStyle={styles.button}
        textStyle={styles.buttonText}
        onPress={onActivate}
      />
    )}
  </View>
);

const styles = StyleSheet.create({
  section: { alignItems: 'center', marginBottom: 24, gap: 16 },
  status: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  icon: { width: 24, height: 24, tintColor: colors.gray },
  text: { fontSize: 17, lineHeight: 22, color: colors.gray },
  button: { width: 180 },
  buttonText: { fontSize: 18 },
});
