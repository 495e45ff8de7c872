import { Image, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { cancelUpload, retryUpload } from '@/core/actions';
import { Label } from '@/ui/components/Label';
import { ListItem } from '@/ui/components/list/ListItem';
import { ListOptionButton } from '@/ui/components/list/ListOptionButton';
import { ListTouchable } from '@/ui/components/list/ListTouchable';
import { buildActionSheet } from '@/ui/components/sheet/actionSheet';
import { useActionSheet } from '@/ui/components/sheet/ActionSheetProvider';
import { useNow } from '@/ui/components/useNow';
import { useAppSelector } from '@/ui/store';
import { attachment } from '@/ui/texts/activity';
import { uploader as texts } from '@/ui/texts/uploads';
import { colors } from '@/ui/theme/colors';
import { useTheme } from '@/ui/theme/theme';
import { deleteAttachmentFile, getAttachmentFile } from '../actions';
import type { AttachmentItem } from '../attachments';
import { formateFileDescription } from '../description';
import { fileTypeIcons, getFileType } from '../fileTypes';

/** A client's file. A touch opens it, or offers to send it again. */
export function AttachmentRow({ item }: { item: AttachmentItem }) {
  const { fileName, contentType, status, clientID } = item;
  const dispatch = useDispatch();
  const showSheet = useActionSheet();
  const { errorColor } = useTheme();
  const progress = useAppSelector(({ uploader: { inProgressItem } }) =>
    status !== 'succeed' && inProgressItem.id === item.queueID ? inProgressItem.progress : 0,
  );

  const description = useNow((now) =>
    status === 'succeed' ? formateFileDescription(item.creatorName, item.created, now) : '',
  );
  const choose = (...options: { option: string; action: () => void }[]) =>
    buildActionSheet([...options, { option: texts.cancel }], showSheet)();
  const press = () => {
    if (status === 'succeed') dispatch(getAttachmentFile(item.fileID, clientID, fileName, contentType));
    if (status === 'failed') offerRetry(item.queueID);
  };
  const offerRetry = (id: number) =>
    choose(
      { option: texts.retry, action: () => dispatch(retryUpload({ id })) },
      { option: texts.delete, action: () => dispatch(cancelUpload({ id })) },
    );
  const offerDelete = (id: number) =>
    choose({ option: texts.delete, action: () => dispatch(deleteAttachmentFile(id, clientID)) });
  const pressButton = () => {
    if (status === 'progress') dispatch(cancelUpload({ id: item.queueID }));
    else if (status === 'failed') offerRetry(item.queueID);
    else if (status === 'succeed') offerDelete(item.fileID);
  };
  return (
    <View>
      <ListTouchable onPress={press}>
        <ListItem size="dynamic">
          <View style={styles.row}>
            <Image source={fileTypeIcons[getFileType(contentType)]} style={styles.icon} />
            <View style={styles.text}>
              <Label numberOfLines={2} style={styles.name}>
                {fileName}
              </Label>
              <Label style={[styles.detail, status === 'failed' && { color: errorColor }]}>
                {status === 'succeed' ? description : status === 'failed' ? texts.failed : attachment.uploading}
              </Label>
            </View>
          </View>
        </ListItem>
      </ListTouchable>
      {/* Not inside the row's own button: screen readers find none there. */}
      <View style={styles.button}>
        <ListOptionButton
          buttonType={status === 'succeed' ? 'options' : status}
          progress={progress}
          onPress={pressButton}
        />
      </View>
    </View>
  );
}

/** Where the texts begin. */
export const TEXT_OFFSET = 65;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12, paddingRight: 40 },
  icon: { width: 37, height: 37 },
  text: { flex: 1, gap: 2 },
  name: { fontSize: 16, lineHeight: 22, color: colors.dark },
  detail: { fontSize: 13, lineHeight: 18, color: colors.gray3 },
  // The button brings room above its icon.
  button: { position: 'absolute', top: -19, bottom: 0, right: 16, justifyContent: 'center' },
});
