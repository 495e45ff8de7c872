import { ActivityIndicator, Image, StyleSheet, View } from 'react-native';
import { Touchable } from '@/ui/components/Touchable';
import { imageTable } from '@/ui/media/imageTable';
import { hexToRGBA } from '@/ui/theme/colorUtils';
import { colors } from '@/ui/theme/colors';
import { ProfileImage, type ProfileImageSize } from './ProfileImage';
import { useNewPicture } from './useNewPicture';

const { photoCamera } = imageTable({ photoCamera: require('@/assets/images/profile/photoCamera.png') });

interface Props {
  /** Whose picture it is. */
  id: number;
  profileIconUrl?: string | null;
  size?: ProfileImageSize;
  editMode?: boolean;
  /** A new picture of this user is on its way. */
  isUploading?: boolean;
}

/** The picture of a person. In edit mode a tap changes it. */
export function EditProfileImage({
  id,
  profileIconUrl = null,
  size = 'large',
  editMode = false,
  isUploading = false,
}: Props) {
  const change = useNewPicture(id);
  return (
    <Touchable
      accessibilityLabel={isUploading ? 'The new picture is being sent' : 'Change picture'}
      accessible={editMode || isUploading}
      disabled={!editMode || isUploading}
      onPress={change}
      style={styles.circle}
    >
      <ProfileImage profileIconUrl={profileIconUrl} size={size} />
      {isUploading ? (
        <View style={[StyleSheet.absoluteFill, styles.upload]}>
          <ActivityIndicator size="large" color={colors.lightGray} />
        </View>
      ) : (
        editMode && (
          <View style={styles.band}>
            <Image source={photoCamera} style={styles.camera} />
          </View>
        )
      )}
    </Touchable>
  );
}

const DIAMETER = 88;

const styles = StyleSheet.create({
  circle: { width: DIAMETER, height: DIAMETER, borderRadius: DIAMETER / 2, overflow: 'hidden' },
  upload: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.darkGrayWithOpacity },
  band: {
    position: 'absolute',
    top: 55,
    bottom: 0,
    left: 0,
    right: 0,
    alignItems: 'center',
    paddingTop: 4,
    backgroundColor: hexToRGBA(colors.dark, 0.4),
  },
  camera: { width: 21, height: 21 },
});
