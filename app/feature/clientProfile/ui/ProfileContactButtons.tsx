import { StyleSheet, View } from 'react-native';
import { isTablet } from '@/core/appState';
import { Icon } from '@/platform/icon';
import { Label } from '@/ui/components/Label';
import { Touchable } from '@/ui/components/Touchable';
import { profile as texts } from '@/ui/texts/profile';
import { colors } from '@/ui/theme/colors';
import { useTheme } from '@/ui/theme/theme';
import { profileImages } from './profileImages';

interface ButtonProps {
  text: string;
  image: keyof typeof profileImages;
  disabled?: boolean | undefined;
  onPress: () => void;
}

function ProfileContactButton({ text, image, disabled = false, onPress }: ButtonProps) {
  const { color } = useTheme().buttons.link.text;
  return (
    <Touchable
      disabled={disabled}
      onPress={onPress}
      style={[styles.button, isTablet() && styles.wide, disabled && styles.disabled]}
    >
      <View style={styles.disc}>
        <Icon source={profileImages[image]} color={color} style={styles.icon} />
      </View>
      <Label numberOfLines={1} style={[styles.text, { color }]}>
        {text}
      </Label>
    </Touchable>
  );
}

interface Props {
  canCall: boolean;
  canSkype: boolean;
  onMessage: () => void;
  onCall: () => void;
  onSkype: () => void;
  onResend: () => void;
}

/** The ways to a client. */
export const ProfileContactButtons = ({ canCall, canSkype, onMessage, onCall, onSkype, onResend }: Props) => (
  <View style={styles.row}>
    <ProfileContactButton text={texts.message} image="message" onPress={onMessage} />
    <ProfileContactButton text={texts.call} image="call" disabled={!canCall} onPress={onCall} />
    <ProfileContactButton text={texts.skype} image="skype" disabled={!canSkype} onPress={onSkype} />
    <ProfileContactButton text={texts.resend} image="send" onPress={onResend} />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-evenly', marginBottom: 24 },
  button: { width: 75, height: 60, alignItems: 'center', justifyContent: 'space-between' },
  wide: { width: 100 },
  disabled: { opacity: 0.5 },
  disc: {
    width: 36,
    height: 36,
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.lightGray2,
  },
  icon: { width: 24, height: 24 },
  text: { fontSize: 12, lineHeight: 16 },
});
