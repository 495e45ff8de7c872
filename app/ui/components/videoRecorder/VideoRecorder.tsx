import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isTablet } from '@/core/appState';
import type { VideoLimits } from '../../media/videoRecording';
import { videoUpload } from '../../texts/videos';
import { colors } from '../../theme/colors';
import { Button } from '../Button';
import { CameraCapture, type CapturedMedia } from '../cameraControls/CameraCapture';
import { ScrollView } from '../scrolling';

interface Props {
  /** The camera shows in place of the explanation. Only the owner changes it, and asks for permissions before. */
  recording?: boolean;
  videoLimits?: VideoLimits;
  cameraType?: 'front' | 'back';
  buttonText?: string;
  onStart?: () => void;
  onFinish?: (video: CapturedMedia) => void;
  onCancel?: () => void;
  /** Explains what the video is for. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** Records a video for a certain use, after a word about it. */
export function VideoRecorder({
  recording = false,
  videoLimits = {},
  cameraType,
  buttonText = videoUpload.startRecording,
  onStart,
  onFinish,
  onCancel,
  children,
  style,
}: Props) {
  const { top, bottom } = useSafeAreaInsets();
  if (recording)
    return <CameraCapture {...videoLimits} cameraType={cameraType} onFinish={onFinish} onCancel={onCancel} />;
  const room = isTablet() ? { top: 200, bottom: 56 } : { top: 12, bottom: 16 };
  return (
    <View style={[styles.page, { paddingTop: top, paddingBottom: bottom + room.bottom }, style]}>
      <ScrollView contentContainerStyle={{ paddingTop: room.top }}>{children}</ScrollView>
      <View style={styles.start}>
        <Button text={buttonText} onPress={onStart} buttonStyle={styles.button} textStyle={styles.text} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, paddingHorizontal: 8, backgroundColor: colors.white },
  start: { alignItems: 'center', paddingTop: 8 },
  button: { minWidth: 254, height: 48, backgroundColor: colors.lightGreen },
  text: { fontSize: 18, fontWeight: 'bold', color: colors.white },
});
