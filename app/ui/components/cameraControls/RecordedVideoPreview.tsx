import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { VideoHandle } from '@/platform/video/types';
import { IconButton } from '../IconButton';
import { VideoPlayer } from '../videoPlayer/VideoPlayer';
import { cameraImages } from './cameraImages';
import { CONTROLS_THICKNESS } from './CameraControls';

interface Props {
  uri: string;
  /** Else it shows its first picture, and a button that starts it. */
  isPlaying: boolean;
  isLandscape: boolean;
  onStart: () => void;
  /** It came to its end, or cannot be played. */
  onEnd: () => void;
}

/** Lets users see what they have recorded. */
export function RecordedVideoPreview({ uri, isPlaying, isLandscape, onStart, onEnd }: Props) {
  const player = useRef<VideoHandle>(null);
  const { bottom } = useSafeAreaInsets();
  const [isHeld, setHeld] = useState(false);
  if (isHeld && !isPlaying) setHeld(false);
  const end = () => {
    player.current?.seek(0);
    onEnd();
  };
  return (
    <View style={StyleSheet.absoluteFill}>
      <VideoPlayer
        ref={player}
        uri={uri}
        paused={!isPlaying || isHeld}
        isCropped
        hasControls={isPlaying}
        onPlay={() => setHeld(false)}
        onPause={() => setHeld(true)}
        onLoad={() => player.current?.seek(0)}
        onEnd={end}
        onError={end}
        style={StyleSheet.absoluteFill}
      />
      {!isPlaying && (
        <View
          style={[styles.start, isLandscape ? { right: CONTROLS_THICKNESS } : { bottom: CONTROLS_THICKNESS + bottom }]}
        >
          <IconButton label="Play video" icon={cameraImages.play} onPress={onStart} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  start: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', pointerEvents: 'box-none' },
});
