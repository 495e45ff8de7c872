import { Image, StyleSheet, View } from 'react-native';
import { fileTypeIcons, getFileType } from '@/feature/files/fileTypes';
import { Label } from '@/ui/components/Label';
import { colors } from '@/ui/theme/colors';
import type { MessageAttachment } from '../../model';
import type { ShownMessage } from '../../shownMessages';
import type { RowThread, ThreadItemEvents } from '../thread/rowModel';
import { Caption } from './Caption';
import { Holdable } from './Holdable';
import { UploadFailure, UploadRing } from './UploadMarks';

interface Props {
  message: ShownMessage;
  attachment: MessageAttachment;
  thread: RowThread;
  events: ThreadItemEvents;
}

/** A document, which other apps open. */
export const FileMessage = ({ message, attachment, thread, events }: Props) => (
  <View style={styles.block}>
    <View style={styles.row}>
      <UploadFailure message={message} events={events} />
      <View style={styles.box}>
        <Holdable
          message={message}
          events={events}
          label={`Open ${attachment.fileName}`}
          onPress={() => events.openMessengerFile(attachment)}
          style={styles.file}
        >
          <Image source={fileTypeIcons[getFileType(attachment.contentType)]} style={styles.icon} />
          <Label numberOfLines={1} style={styles.name}>
            {attachment.fileName}
          </Label>
        </Holdable>
        <UploadRing message={message} events={events} />
      </View>
    </View>
    <Caption message={message} thread={thread} events={events} />
  </View>
);

const styles = StyleSheet.create({
  block: { gap: 6, marginTop: 4 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  box: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    paddingRight: 12,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: colors.lightGrayBorder,
  },
  file: { flex: 1, minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: 12, paddingLeft: 12 },
  icon: { width: 37, height: 37 },
  name: { flex: 1, fontSize: 16, lineHeight: 22, color: colors.dark },
});
