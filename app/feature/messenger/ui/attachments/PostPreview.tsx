import { Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import { fileTypeIcons, getFileType } from '@/feature/files/fileTypes';
import { Label } from '@/ui/components/Label';
import { PickedImage } from '@/ui/media/PickedImage';
import { colors } from '@/ui/theme/colors';
import type { AttachmentInfo } from '../../model';

const PORTRAIT_HEIGHT = 270;

/** An upright picture keeps its height, any other fills the width. */
function previewSize({ width, height }: { width: number; height: number }, screenWidth: number) {
  if (!width || !height) return { width: screenWidth, height: PORTRAIT_HEIGHT };
  return height > width
    ? { width: Math.round((PORTRAIT_HEIGHT * width) / height), height: PORTRAIT_HEIGHT }
    : { width: screenWidth, height: Math.round((screenWidth * height) / width) };
}

/** What will be posted: a picture, the still of a video, or a document by its name. */
export function PostPreview({ info }: { info: AttachmentInfo }) {
  const screen = useWindowDimensions();
  const { previewUri, width = 0, height = 0, fileType = '', fileName = '' } = info;
  if (!previewUri) {
    const kind = getFileType(fileType);
    return (
      <View style={styles.document}>
        <Image source={fileTypeIcons[kind]} style={styles.icon} />
        <View style={styles.texts}>
          <Label numberOfLines={1} style={styles.name}>
            {fileName}
          </Label>
          <Label style={styles.kind}>{kind === 'file' ? fileType : kind.toUpperCase()}</Label>
        </View>
      </View>
    );
  }
  return (
    <View style={styles.picture}>
      <PickedImage uri={previewUri} blurRadius={10} resizeMode="cover" style={styles.ground} />
      <PickedImage uri={previewUri} aria-label="Preview" style={previewSize({ width, height }, screen.width)} />
    </View>
  );
}

const styles = StyleSheet.create({
  picture: { alignItems: 'center', overflow: 'hidden' },
  // A blurred picture fades towards its edges.
  ground: { ...StyleSheet.absoluteFill, width: '100%', height: '100%', transform: [{ scale: 1.25 }] },
  document: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    margin: 16,
    padding: 12,
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: 12,
    borderColor: colors.lightGray3,
  },
  icon: { width: 37, height: 37 },
  texts: { flex: 1 },
  name: { fontSize: 16, lineHeight: 22, color: colors.dark },
  kind: { fontSize: 12, lineHeight: 16, color: colors.gray3 },
});
