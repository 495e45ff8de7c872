import { Image, StyleSheet, View } from 'react-native';
import { CachedImage } from '@/ui/media/CachedImage';
import { imageTable } from '@/ui/media/imageTable';
import { colors } from '@/ui/theme/colors';

export const Size = {
  Settings: 'settings',
  Small: 'small',
  Medium: 'medium',
  ExtraMedium: 'extraMedium',
  TalkingHead: 'talkingHead',
  Large: 'large',
  ExtraLarge: 'extraLarge',
} as const;
export type ProfileImageSize = (typeof Size)[keyof typeof Size];

const { noPortrait } = imageTable({ noPortrait: require('@/assets/images/profile/noPortrait.png') });

/** Diameter and width of the ring. */
const SIZES: Record<ProfileImageSize, [diameter: number, ring: number]> = {
  settings: [24, StyleSheet.hairlineWidth],
  small: [28, StyleSheet.hairlineWidth],
  medium: [36, 2],
  extraMedium: [46, 2],
  talkingHead: [48, 2],
  large: [88, 4],
  extraLarge: [150, 3],
};

interface Props {
  profileIconUrl?: string | null | undefined;
  size?: ProfileImageSize;
  /** Of the ring. */
  borderColor?: string;
}

/** The round picture of a person; a figure stands for who has none. */
export function ProfileImage({ profileIconUrl, size = 'medium', borderColor = colors.lightGrayBorder }: Props) {
  const [diameter, borderWidth] = SIZES[size];
  return (
    <View style={[styles.frame, { width: diameter, height: diameter, borderRadius: diameter / 2 }]}>
      <Image source={noPortrait} style={styles.picture} />
      <CachedImage
        source={profileIconUrl ? { uri: profileIconUrl } : null}
        activityIndicatorColor="transparent"
        style={styles.picture}
      />
      <View style={[styles.picture, { borderRadius: diameter / 2, borderWidth, borderColor }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  picture: { position: 'absolute', width: '100%', height: '100%' },
});
