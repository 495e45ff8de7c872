import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CameraCapture, type CapturedMedia } from '@/ui/components/cameraControls/CameraCapture';
import { PhotoPreview } from '@/ui/components/cameraControls/PhotoPreview';
import { Label } from '@/ui/components/Label';
import { Portal } from '@/ui/components/overlay/portal';
import { ProcessingVideo } from '@/ui/components/processingVideo/ProcessingVideo';
import { TextLinkButton } from '@/ui/components/TextLinkButton';
import { VideoRecorder } from '@/ui/components/videoRecorder/VideoRecorder';
import { VideoRecording } from '@/ui/media/videoRecording';
import { profileVideo, welcomeVideo } from '@/ui/texts/videos';

const types = ['compressing', 'processing', 'uploading', 'failed'] as const;

export default function CameraPage() {
  const [open, setOpen] = useState<'message' | 'photo' | 'profile' | null>(null);
  const [isRecording, setRecording] = useState(false);
  const [photo, setPhoto] = useState<CapturedMedia>();
  const [message, setMessage] = useState('Nothing taken');
  const [type, setType] = useState(0);
  const close = () => {
    setOpen(null);
    setRecording(false);
    setPhoto(undefined);
  };
  const finish = ({ mediaType, size, width, height }: CapturedMedia) => {
    close();
    setMessage(`${mediaType ?? 'photo'} ${width ?? ''} ${height ?? ''} ${size > 1000}`);
  };
  const pages: Record<NonNullable<typeof open>, ReactNode> = {
    message: (
      <CameraCapture
        mediaType="photo"
        allowSwitchMediaType
        maxDuration={4}
        cameraType="back"
        onCancel={close}
        onFinish={finish}
      />
    ),
    photo: photo ? (
      <PhotoPreview
        uri={photo.uri}
        onCancel={close}
        onRetake={() => setPhoto(undefined)}
        onPick={() => finish(photo)}
      />
    ) : (
      <CameraCapture mediaType="photo" onCancel={close} onFinish={setPhoto} />
    ),
    profile: (
      <VideoRecorder
        recording={isRecording}
        videoLimits={profileVideo.limits}
        onStart={() => setRecording(true)}
        onCancel={close}
        onFinish={(video) => {
          finish(video);
          const { maxDuration, orientation } = welcomeVideo.limits;
          void VideoRecording.checkVideoLimits(video, maxDuration, orientation).then((result) =>
            setMessage(result.supported ? 'Allowed' : result.message.title),
          );
        }}
      >
        <Label>{profileVideo.content}</Label>
      </VideoRecorder>
    ),
  };
  return (
    <>
      <Label>{message}</Label>
      {(['message', 'photo', 'profile'] as const).map((name) => (
        <TextLinkButton key={name} text={name} onPress={() => setOpen(name)} />
      ))}
      <TextLinkButton text="Next state" onPress={() => setType((type + 1) % types.length)} />
      <View style={{ height: 320 }}>
        <ProcessingVideo type={types[type]} onRetry={() => setMessage('Retry')} />
      </View>
      {open && (
        <Portal>
          <View style={StyleSheet.absoluteFill}>{pages[open]}</View>
        </Portal>
      )}
    </>
  );
}
