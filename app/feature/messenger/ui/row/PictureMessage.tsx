import { useState } from 'react';
import { Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import { videoInlineImages } from '@/ui/components/videoInline/images';
import { PickedImage } from '@/ui/media/PickedImage';
import { colors } from '@/ui/theme/colors';
import type { MessageAttachment } from '../../model';
import { imageMetric } from '../../pictureSizes';
import { isDoneUploading, type ShownMessage } from '../../shownMessages';
import type { RowThread, ThreadItemEvents } from '../thread/rowModel';
import { Caption } from './Caption';
import { Holdable } from './Holdable';
import { MessengerImage } from './MessengerImage';
import { UploadFailure, UploadRing } from './UploadMarks';

interface Props {
  message: ShownMessage;
  attachment: MessageAttachment;
  thread: RowThread;
  events: ThreadItemEvents;
  isVideo: boolean;
}

/** A photo, or the still of a video, with the words to it. */
export function PictureMessage({ message, attachment, thread, events, isVideo }: Props) {
  const { id, fileToken, tempFilePath, tempThumbFilePath } = attachment;
  const [isLoaded, setLoaded] = useState(false);
  const { width, height, blockWidth } = imageMetric(attachment, message.body, useWindowDimensions().width);
  const isPlayable =
    isLoaded || (Boolean(tempThumbFilePath) && isDoneUploading(message) && !message.uploaderItem?.failed);
  const open = () =>
    isVideo
      ? events.playVideo({ tempFilePath, messageID: message.messageID, attachmentID: id })
      : events.onPress(message);
  return (
    <View style={[styles.block, { maxWidth: blockWidth }]}>
      <View style={{ width, height }}>
        <Holdable
          message={message}
          events={events}
          label={isVideo ? 'Play the video' : 'Show the photo'}
          onPress={open}
          style={styles.picture}
        >
          {tempThumbFilePath ? (
            <PickedImage uri={tempThumbFilePath} style={styles.fill} />
          ) : (
            id && (
              <MessengerImage id={id} size={isVideo ? 200 : 400} fileToken={fileToken} onLoad={() => setLoaded(true)} />
            )
          )}
          {isVideo && isPlayable && (
            <View style={styles.cover}>
              <Image source={videoInlineImages.play} style={styles.play} />
            </View>
          )}
        </Holdable>
        <View style={[styles.cover, styles.openCover]}>
          <UploadRing message={message} events={events} large />
        </View>
        <View style={styles.failure}>
          <UploadFailure message={message} events={events} />
        </View>
      </View>
      <Caption message={message} thread={thread} events={events} />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 6, marginTop: 4 },
  picture: { flex: 1, borderRadius: 12, overflow: 'hidden', backgroundColor: colors.photoPlaceholder },
  fill: { width: '100%', height: '100%' },
  cover: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  openCover: { pointerEvents: 'box-none' },
  play: { width: 62, height: 62 },
  failure: { position: 'absolute', left: -44, top: 0, bottom: 0, justifyContent: 'center' },
});
