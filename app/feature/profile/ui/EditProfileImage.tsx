import { Image, StyleSheet, View } from 'react-native';
import { Touchable } from '@/ui/components/Touchable';
import { imageTable } from '@/ui/media/imageTable';
import { uploadIcons } from '@/ui/media/uploadIcons';
import { useAppSelector } from '@/ui/store';
import { uploader as texts } from '@/ui/texts/uploads';
import { hexToRGBA } from '@/ui/theme/colorUtils';
import { colors } from '@/ui/theme/colors';
import { failedProfilePhoto, isUploadingProfilePhoto } from '../selectors';
import { ProfileImage, type ProfileImageSize } from './ProfileImage';
import { useNewPicture } from './useNewPicture';
import { Spinner } from '@/ui/components/loading/Spinner';

const { photoCamera } = imageTable({ photoCamera: require('@/assets/images/profile/photoCamera.png') });

interface Props {
  /** Whose picture it is. */
  id: number;
  profileIconUrl?: string | null;
  size?: ProfileImageSize;
  editMode?: boolean;
}

/** The picture of a person, and where a new one stands. In edit mode a tap changes it. */
export function EditProfileImage({ id, profileIconUrl = null, size = 'large', editMode = false }: Props) {
  const isUploading = useAppSelector((state) => isUploadingProfilePhoto(state, id));
  const hasFailed = useAppSelector((state) => failedProfilePhoto(state, id) !== undefined);
  const change = useNewPicture(id);
  return (
    <Touchable
      accessibilityLabel={
        isUploading ? 'The new picture is being sent' : hasFailed ? texts.failedUpload : 'Change picture'
      }
      accessible={editMode || isUploading}
      disabled={!editMode || isUploading}
      onPress={change}
      style={styles.circle}
    >
      <ProfileImage profileIconUrl={profileIconUrl} size={size} />
      {isUploading ? (
        <View style={[StyleSheet.absoluteFill, styles.upload]}>
          <Spinner size="large" color={colors.lightGray} />
        </View>
      ) : hasFailed ? (
        <View style={[StyleSheet.absoluteFill, styles.upload]}>
          <Image source={uploadIcons.failed} tintColor={colors.white} style={styles.failed} />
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
  failed: { width: 32, height: 32 },
  camera: { width: 21, height: 21 },
});
