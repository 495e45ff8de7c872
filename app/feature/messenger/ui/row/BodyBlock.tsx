import { Image, StyleSheet, View } from 'react-native';
import { videoRoomsUrl } from '@/core/config';
import { Icon } from '@/platform/icon';
import { Button } from '@/ui/components/Button';
import { Label } from '@/ui/components/Label';
import { openApp } from '@/ui/openers';
import { messenger as texts } from '@/ui/texts/messenger';
import { colors } from '@/ui/theme/colors';
import { isCelebrated, type ShownMessage } from '../../shownMessages';
import type { RowThread, ThreadItemEvents } from '../thread/rowModel';
import { FailureLine } from './FailureLine';
import { Holdable } from './Holdable';
import { LinkPreview } from './LinkPreview';
import { MessageText } from './MessageText';
import { rowImages } from './rowImages';

interface Props {
  message: ShownMessage;
  thread: RowThread;
  events: ThreadItemEvents;
}

function VideoRoom({ appearRoom }: Pick<ShownMessage, 'appearRoom'>) {
  const room = appearRoom.slice(1);
  return (
    <View style={styles.room}>
      <Label style={styles.roomText}>{`${texts.room} ${room}`}</Label>
      <Icon source={rowImages.videoRoom} color={colors.lightBlue} style={styles.roomIcon} />
      <Button
        text={texts.joinVideoCall}
        onPress={() => void openApp(`${videoRoomsUrl}/${room}`)}
        buttonStyle={styles.join}
        textStyle={styles.joinText}
      />
    </View>
  );
}

/** What the app itself says in somebody's name. */
function ActivityText({ message, thread }: Omit<Props, 'events'>) {
  const isSuccess = isCelebrated(message);
  return (
    <View style={[styles.activity, isSuccess && styles.celebrated]}>
      {isSuccess && <Image source={rowImages.celebration} style={styles.trophy} />}
      <View style={styles.activityText}>
        <MessageText text={message.body} thread={{ ...thread, mentions: false }} hasLinks />
      </View>
    </View>
  );
}

/** The text of a message that has no file. */
export function BodyBlock({ message, thread, events }: Props) {
  const { type, source, body, linkInfo, productInfo, failed, appearRoom, messageID } = message;
  if (type === 'appear') return <VideoRoom appearRoom={appearRoom} />;
  return (
    <>
      <Holdable message={message} events={events} linkedText={body}>
        {source === 'activity' ? (
          <ActivityText message={message} thread={thread} />
        ) : (
          body !== '' && <MessageText text={body} thread={thread} hasLinks />
        )}
        {linkInfo && !productInfo && <LinkPreview link={linkInfo} />}
      </Holdable>
      {failed && (
        <FailureLine onPressIn={events.onPressIn} onPress={() => events.onRetry({ type: 'message', messageID })} />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  room: {
    alignItems: 'center',
    gap: 12,
    marginTop: 4,
    padding: 16,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: colors.lightGrayBorder,
  },
  roomText: { fontSize: 16, lineHeight: 22, textAlign: 'center', color: colors.dark },
  roomIcon: { width: 32, height: 32 },
  join: { borderWidth: 1, borderColor: colors.lightBlue, backgroundColor: colors.white },
  joinText: { color: colors.lightBlue },
  activity: {
    minHeight: 46,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderRadius: 12,
    backgroundColor: colors.autoPostMessage,
  },
  celebrated: { backgroundColor: colors.autoPostPBMessage },
  activityText: { flex: 1 },
  trophy: { width: 24, height: 24 },
});
