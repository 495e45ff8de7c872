import { Image, StyleSheet, View } from 'react-native';
import { ProfileImage, type ProfileImageSize } from '@/feature/profile/ui/ProfileImage';
import { workoutIcons } from '@/ui/media/statusIcons';
import { colors } from '@/ui/theme/colors';

interface Props {
  profileIconUrl?: string | null | undefined;
  status: 'started' | 'finished';
  size?: ProfileImageSize;
}

/** A ring is around who does the workout now, and a tick beside who has done it. */
export const LiveStatusBubble = ({ profileIconUrl, status, size = 'small' }: Props) => (
  <View>
    <ProfileImage
      profileIconUrl={profileIconUrl}
      size={size}
      {...(status === 'started' && { borderColor: colors.orange1 })}
    />
    {status === 'finished' && <Image source={workoutIcons.trackedIcon} style={styles.done} />}
  </View>
);

const styles = StyleSheet.create({ done: { position: 'absolute', right: -4, bottom: -4, width: 14, height: 14 } });
