import { Image, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { cancelUpload, retryUpload } from '@/core/actions';
import { commonAlerts } from '@/ui/components/dialog/commonAlerts';
import { Label } from '@/ui/components/Label';
import { buildActionSheet } from '@/ui/components/sheet/actionSheet';
import { useActionSheet } from '@/ui/components/sheet/ActionSheetProvider';
import { Touchable } from '@/ui/components/Touchable';
import { uploadProgressIcons } from '@/ui/components/uploadProgress/uploadProgressIcons';
import { PickedImage } from '@/ui/media/PickedImage';
import { uploadIcons } from '@/ui/media/uploadIcons';
import { dialogs } from '@/ui/texts/dialogs';
import { uploader as texts } from '@/ui/texts/uploads';
import { colors } from '@/ui/theme/colors';
import { useTheme } from '@/ui/theme/theme';
import { fileTypeIcons, isImage } from '../fileTypes';
import type { UploaderState, UploadFileInfo } from '../uploadModel';

type Upload = UploaderState['inProgressItem'];

const kindLabel = (type: string) =>
  type === 'exerciseVideo' ? 'Exercise Video' : type.charAt(0).toUpperCase() + type.slice(1);

function Picture({ file: { fileType = '', uri } }: { file: UploadFileInfo }) {
  if (uri && isImage(fileType)) return <PickedImage uri={uri} style={styles.picture} />;
  const icon = fileType === 'application/pdf' ? fileTypeIcons.pdf : fileTypeIcons.file;
  return <Image source={icon} style={styles.picture} />;
}

/** A file of the upload queue. A touch cancels it; one that failed can also be sent again. */
export function UploaderRow({ item }: { item: Upload }) {
  const { id, type, fileInfo, failed = false, progress = 0 } = item;
  const dispatch = useDispatch();
  const showSheet = useActionSheet();
  const { errorColor } = useTheme();
  const cancel = () => dispatch(cancelUpload({ id }));
  const choose = buildActionSheet(
    [
      { option: texts.retry, action: () => dispatch(retryUpload({ id })) },
      { option: texts.delete, action: () => commonAlerts.showDeleteAlert(cancel, texts.deleteText) },
      { option: texts.cancel },
    ],
    showSheet,
  );
  const share = Math.min(Math.max(progress, 0), 100);
  return (
    <Touchable onPress={failed ? choose : cancel} style={styles.row}>
      <Picture file={fileInfo} />
      <View style={styles.middle}>
        <Label style={styles.kind}>{kindLabel(type)}</Label>
        <Label numberOfLines={1} style={styles.name}>
          {fileInfo.fileName ?? ''}
        </Label>
        {failed && <Label style={[styles.kind, { color: errorColor }]}>{texts.failedUpload}</Label>}
        <View role="progressbar" aria-label="Upload" aria-valuenow={share} style={styles.track}>
          <View style={[styles.bar, { width: `${share}%` }]} />
        </View>
      </View>
      <Image
        source={failed ? uploadIcons.failed : uploadProgressIcons.cancel}
        aria-label={failed ? 'Failed' : dialogs.cancel}
        style={styles.icon}
      />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    paddingHorizontal: 16,
    paddingVertical: 10,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.listSeparatorColor,
  },
  picture: { width: 30, height: 30, borderRadius: 4 },
  middle: { flex: 1 },
  kind: { fontSize: 12, lineHeight: 16, color: colors.gray3 },
  name: { fontSize: 15, lineHeight: 20, color: colors.dark },
  track: { height: 7, marginTop: 6, borderRadius: 4, overflow: 'hidden', backgroundColor: colors.lightGray },
  bar: { height: 7, backgroundColor: colors.lightBlue },
  icon: { width: 15, height: 15 },
});
