import { useContext, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Image, StyleSheet, View, type ImageSourcePropType, type StyleProp, type ViewStyle } from 'react-native';
import { Pressable } from '@/platform/pressable';
import { Video } from '@/platform/video';
import type { VideoHandle, VideoProps } from '@/platform/video/types';
import { colors } from '../../theme/colors';
import { ScreenContext } from '../screenContext';
import { Slider } from '../sheet/Slider';
import { NumberLabel } from '../texts';
import { Touchable } from '../Touchable';
import { Spinner } from '@/ui/components/loading/Spinner';

interface Props extends VideoProps {
  /** The control for it was touched. Only the caller changes `paused`. */
  onPlay?: () => void;
  onPause?: () => void;
  /** The user moved to this second. */
  onSeek?: (seconds: number) => void;
  /** Without these two there are no controls for them. */
  onBack?: () => void;
  onFullScreen?: () => void;
  isFullScreen?: boolean;
  /** False: a touch does not bring the controls up. */
  hasControls?: boolean;
  showOnStart?: boolean;
  /** Milliseconds without a touch until the controls of a playing video hide. */
  controlTimeout?: number;
}

const toClock = (seconds: number) => `${Math.floor(seconds / 60)}:${String(Math.floor(seconds % 60)).padStart(2, '0')}`;

/** A video with the app's own controls, which a touch shows and hides. */
export function VideoPlayer({
  onPlay,
  onPause,
  onSeek,
  onBack,
  onFullScreen,
  isFullScreen = false,
  hasControls = true,
  showOnStart = false,
  controlTimeout = 4000,
  style,
  ref,
  ...video
}: Props) {
  const { paused, onLoad, onProgress, onEnd } = video;
  // Nobody is to hear a video that another screen has covered. It goes on when it shows again.
  const { isCovered } = useContext(ScreenContext);
  const player = useRef<VideoHandle>(null);
  const [isShown, setShown] = useState(showOnStart);
  const [touches, setTouches] = useState(0);
  const [time, setTime] = useState(0);
  const [duration, setDuration] = useState(0);
  const [isLoading, setLoading] = useState(true);
  useEffect(() => {
    if (!isShown || paused) return;
    const timer = setTimeout(() => setShown(false), controlTimeout);
    return () => clearTimeout(timer);
  }, [isShown, paused, controlTimeout, touches]);

  const seek = (seconds: number) => {
    player.current?.seek(seconds);
    setTime(seconds);
  };
  useImperativeHandle(ref, () => ({ seek, presentFullScreen: () => player.current?.presentFullScreen() }));
  const toggle = () => {
    setTouches(touches + 1);
    if (paused) onPlay?.();
    else onPause?.();
  };
  const move = (seconds: number) => {
    setTouches(touches + 1);
    seek(seconds);
    onSeek?.(seconds);
  };
  const leave = () => {
    setShown(false);
    onBack?.();
  };
  return (
    <View style={style}>
      <Video
        {...video}
        paused={paused || isCovered}
        ref={player}
        onPausedThere={(isPaused) => (isPaused ? onPause : onPlay)?.()}
        onLoad={(loaded) => {
          setLoading(false);
          setDuration(loaded.duration);
          onLoad?.(loaded);
        }}
        onProgress={(seconds) => {
          setTime(seconds);
          onProgress?.(seconds);
        }}
        // It can be played again.
        onEnd={() => {
          setShown(true);
          onEnd?.();
        }}
        style={styles.video}
      />
      {isLoading && !paused && <Spinner color={colors.white} style={StyleSheet.absoluteFill} />}
      {hasControls && (
        <Pressable
          role="button"
          aria-label="Video controls"
          onPress={() => setShown(!isShown)}
          style={StyleSheet.absoluteFill}
        />
      )}
      {hasControls && isShown && (
        <View style={styles.controls}>
          {onBack && <Icon label="Back" image={images.back} onPress={leave} style={styles.back} />}
          <Icon
            label={paused ? 'Play' : 'Pause'}
            image={paused ? images.play : images.pause}
            onPress={toggle}
            style={styles.play}
          />
          <View style={styles.bar}>
            <NumberLabel style={styles.time}>{toClock(time)}</NumberLabel>
            <Slider
              accessibilityLabel="Position"
              value={Math.min(time, duration)}
              maximumValue={Math.max(duration, 1)}
              step={0.1}
              onValueChange={move}
              minimumTrackTintColor={colors.white}
              maximumTrackTintColor={colors.whiteDisabled}
              style={styles.slider}
            />
            <NumberLabel style={styles.time}>{toClock(duration)}</NumberLabel>
            {onFullScreen && (
              <Icon
                label={isFullScreen ? 'Leave full screen' : 'Full screen'}
                image={isFullScreen ? images.leaveFullScreen : images.fullScreen}
                onPress={onFullScreen}
              />
            )}
          </View>
        </View>
      )}
    </View>
  );
}

const images = {
  back: require('./images/back.png') as ImageSourcePropType,
  play: require('./images/play.png') as ImageSourcePropType,
  pause: require('./images/pause.png') as ImageSourcePropType,
  fullScreen: require('./images/fullScreen.png') as ImageSourcePropType,
  leaveFullScreen: require('./images/leaveFullScreen.png') as ImageSourcePropType,
};

interface IconProps {
  label: string;
  image: ImageSourcePropType;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

const Icon = ({ label, image, onPress, style }: IconProps) => (
  <Touchable aria-label={label} onPress={onPress} style={[styles.icon, style]}>
    <Image source={image} />
  </Touchable>
);

const styles = StyleSheet.create({
  video: { width: '100%', height: '100%' },
  controls: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', pointerEvents: 'box-none' },
  icon: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  back: { position: 'absolute', top: 4, left: 4, borderRadius: 24, backgroundColor: colors.photoWithOpacity },
  play: { width: 80, height: 80, borderRadius: 40, backgroundColor: colors.photoWithOpacity },
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 12,
    backgroundColor: colors.photoWithOpacity,
  },
  time: { minWidth: 36, fontSize: 16, textAlign: 'center', color: colors.white },
  slider: { flex: 1, height: 60 },
});
