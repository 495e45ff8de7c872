import { useEffect, useRef, useState } from 'react';
import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ProfileImage } from '@/feature/profile/ui/ProfileImage';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { onAppStateChange } from '@/platform/appState';
import { keepAwake } from '@/platform/keepAwake';
import { OwnVideo, RemoteVideo, VideoRoom } from '@/platform/videoRoom';
import type { VideoRoomHandle } from '@/platform/videoRoom/types';
import { InfoBlock } from '@/ui/components/overlay/infoBlock';
import { Touchable } from '@/ui/components/Touchable';
import { colors } from '@/ui/theme/colors';
import type { CallRecord } from '../../videoCall/model';
import { CallCountdown } from './CallCountdown';
import { useRoom } from './useRoom';
import { videoCallImages as images } from './videoCallImages';

interface Props {
  roomName: string;
  token: string;
  /** UTC */
  startDateTime: string | null;
  userID: number;
  isTrainer: boolean;
  remoteParticipantProfileUrl: string | null;
  handleDisconnectVideoCall: (record: CallRecord) => void;
  handleVideoCallConnectionError: () => void;
  handleEndVideoCallSession: (record: CallRecord) => void;
}

/** The call itself. It begins when this is drawn, and ends when it is not any more. */
export function VideoRoomView({ roomName, token, startDateTime, userID, isTrainer, ...props }: Props) {
  const { bottom } = useSafeAreaInsets();
  const room = useRef<VideoRoomHandle>(null);
  const { record, events, hasPartner, video, hasAudio } = useRoom(userID);
  const [isAudioOn, setAudioOn] = useState(true);
  const [isVideoOn, setVideoOn] = useState(true);
  useAwakeScreen();
  useEffect(() => {
    if (isAudioOn) InfoBlock.showMicOnBlock();
    else InfoBlock.showMicOffBlock();
  }, [isAudioOn]);

  // The button ends the call, and the room then says so as well.
  const isOver = useRef(false);
  const once = (end: () => void) => () => {
    if (isOver.current) return;
    isOver.current = true;
    end();
  };
  const leave = once(() => props.handleDisconnectVideoCall(record));

  return (
    <View style={styles.page}>
      <VideoRoom
        ref={room}
        room={roomName}
        token={token}
        {...events}
        onFail={once(props.handleVideoCallConnectionError)}
        onDisconnect={leave}
      />
      {hasPartner &&
        (video ? (
          <RemoteVideo track={video} style={StyleSheet.absoluteFill} />
        ) : (
          <View style={styles.partner}>
            <ProfileImage size="extraLarge" profileIconUrl={props.remoteParticipantProfileUrl} />
          </View>
        ))}
      {isVideoOn && (
        <View style={hasPartner ? [styles.preview, { bottom: bottom + PREVIEW_BOTTOM }] : StyleSheet.absoluteFill}>
          <OwnVideo style={styles.page} />
        </View>
      )}
      <View style={styles.bar}>
        <Header
          {...buildHeaderProps({
            headerTransparent: true,
            headerTitleReplaceable: false,
            statusBarColor: colors.gray8,
            headerTitle: startDateTime ? (
              <CallCountdown
                startDate={startDateTime}
                isVisible={isTrainer}
                handleEndCall={once(() => props.handleEndVideoCallSession(record))}
              />
            ) : (
              ''
            ),
            headerLeft: hasPartner && !hasAudio && (
              <Image source={images.muted} accessibilityLabel="The other side is muted" style={styles.muted} />
            ),
          })}
        />
      </View>
      <View style={[styles.controls, { bottom: bottom + 24 }]}>
        <Control label="Switch camera" icon={images.flip} onPress={() => room.current?.flipCamera()} />
        <Control
          label={isAudioOn ? 'Turn microphone off' : 'Turn microphone on'}
          icon={isAudioOn ? images.audioOn : images.audioOff}
          onPress={() => void room.current?.setAudio(!isAudioOn).then(setAudioOn)}
        />
        <Control
          label={isVideoOn ? 'Turn camera off' : 'Turn camera on'}
          icon={isVideoOn ? images.videoOn : images.videoOff}
          onPress={() => void room.current?.setVideo(!isVideoOn).then(setVideoOn)}
        />
        <Control isFilled label="End call" icon={images.end} onPress={leave} />
      </View>
    </View>
  );
}

/** The phone may sleep while another app is in front. */
function useAwakeScreen() {
  useEffect(() => {
    let letSleep: (() => void) | undefined = keepAwake();
    const stop = onAppStateChange((state) => {
      letSleep?.();
      letSleep = state === 'active' ? keepAwake() : undefined;
    });
    return () => {
      stop();
      letSleep?.();
    };
  }, []);
}

interface ControlProps {
  label: string;
  icon: ImageSourcePropType;
  /** The picture is the whole button. */
  isFilled?: boolean;
  onPress: () => void;
}

const Control = ({ label, icon, isFilled = false, onPress }: ControlProps) => (
  <Touchable accessibilityLabel={label} onPress={onPress} style={styles.control}>
    <Image source={icon} style={isFilled ? styles.filled : styles.icon} />
  </Touchable>
);

const PREVIEW_BOTTOM = 114;

const styles = StyleSheet.create({
  page: { flex: 1 },
  partner: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  preview: {
    position: 'absolute',
    right: 16,
    width: 120,
    height: 154,
    borderWidth: 2,
    borderRadius: 12,
    borderColor: colors.white,
    overflow: 'hidden',
    backgroundColor: colors.gray8,
  },
  bar: { position: 'absolute', top: 0, left: 0, right: 0 },
  muted: { width: 32, height: 32 },
  controls: {
    position: 'absolute',
    left: 16,
    right: 16,
    flexDirection: 'row',
    justifyContent: 'space-evenly',
  },
  control: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 60,
    height: 60,
    borderRadius: 30,
    overflow: 'hidden',
    backgroundColor: colors.videoCallButton,
  },
  icon: { width: 32, height: 32 },
  filled: { width: 60, height: 60 },
});
