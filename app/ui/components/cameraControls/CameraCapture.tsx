import { useContext, useEffect, useEffectEvent, useRef, useState } from 'react';
import { StatusBar, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Camera } from '@/platform/camera';
import type { CameraHandle, CapturedFile, FlashMode } from '@/platform/camera/types';
import { keepAwake } from '@/platform/keepAwake';
import { orientation } from '@/platform/orientation';
import { videoFiles } from '@/platform/videoFile';
import { toMp4, type Shape } from '../../media/videoRecording';
import { colors } from '../../theme/colors';
import { DoubleTapGuard } from '../DoubleTapGuard';
import { IconButton } from '../IconButton';
import { ScreenContext } from '../screenContext';
import { useBackButton } from '../useBackButton';
import { CameraControls, CONTROLS_THICKNESS, type CameraStep } from './CameraControls';
import { cameraImages } from './cameraImages';
import { FLASH_THICKNESS, FlashControls } from './FlashControls';
import { MediaTypeSwitch, type MediaType } from './MediaTypeSwitch';
import { RecordedVideoPreview } from './RecordedVideoPreview';
import { useSwipe } from './useSwipe';

/** A photo is known by the missing `mediaType`. */
export interface CapturedMedia extends CapturedFile {
  mediaType?: 'video';
  /** Of a converted video. */
  fileName?: string;
  fileType?: string;
}

interface Props {
  /** How it starts. */
  mediaType?: MediaType;
  /** How the screen is held meanwhile; left out, as the user likes. */
  orientation?: Shape | undefined;
  /** In seconds. */
  maxDuration?: number | undefined;
  allowSwitchMediaType?: boolean;
  convertToMp4?: boolean;
  /** Of a video, such as "480p". */
  quality?: string;
  /** At the start. */
  cameraType?: 'front' | 'back';
  /** The owner takes the camera away after either. */
  onCancel?: () => void;
  onFinish?: (media: CapturedMedia) => void;
}

/** Milliseconds. */
const TICK = 500;
const PHOTO_WIDTH = 1200;

/** The app's own camera, over the whole screen. It takes one photo, or records one video that the user can look at. */
export function CameraCapture({
  mediaType: firstType = 'video',
  orientation: shape,
  maxDuration = 30,
  allowSwitchMediaType = false,
  convertToMp4 = false,
  quality,
  cameraType = 'front',
  onCancel = () => undefined,
  onFinish,
}: Props) {
  const camera = useRef<CameraHandle>(null);
  /** Under way. */
  const task = useRef<Promise<void>>(undefined);
  /** The one on the screen: what is learnt of another comes too late. */
  const recording = useRef<CapturedFile>(undefined);
  const { top, bottom } = useSafeAreaInsets();
  const { width, height } = useWindowDimensions();
  const isLandscape = width > height;
  const [mediaType, setMediaType] = useState(firstType);
  const [isFront, setFront] = useState(cameraType === 'front');
  const [flashMode, setFlashMode] = useState<FlashMode>('off');
  const [step, setStep] = useState<CameraStep>('cameraPreview');
  const [file, setFile] = useState<CapturedFile>();
  /** Seconds of the recording. */
  const [duration, setDuration] = useState(0);
  const isVideo = mediaType === 'video';

  const hold = useEffectEvent(() => {
    if (shape) orientation.lock(shape === 'landscape' ? 'LANDSCAPE' : 'PORTRAIT');
    else orientation.unlock();
  });
  const { isCovered } = useContext(ScreenContext);
  useEffect(() => {
    if (isCovered) return;
    hold();
    const letSleep = keepAwake();
    return () => {
      orientation.lock('PORTRAIT');
      letSleep();
    };
  }, [isCovered]);
  /** What is under way may still come, and is not wanted any more. */
  const giveUp = () => {
    recording.current = undefined;
    task.current = undefined;
  };
  const onGone = useEffectEvent(giveUp);
  useEffect(() => () => onGone(), []);
  useEffect(() => {
    if (step !== 'recording') return;
    const timer = setInterval(() => setDuration((seconds) => seconds + TICK / 1000), TICK);
    return () => clearInterval(timer);
  }, [step]);
  const stopPlaying = () => setStep('finishRecording');
  const cancel = () => {
    giveUp();
    onCancel();
  };
  useBackButton(step === 'videoPreview' ? stopPlaying : cancel);

  const startAgain = () => {
    giveUp();
    setFile(undefined);
    setStep('cameraPreview');
  };
  const takePhoto = async () => {
    orientation.lock(shape === 'landscape' ? 'LANDSCAPE' : 'PORTRAIT');
    const photo = await camera.current?.takePicture(PHOTO_WIDTH);
    if (!photo || !task.current) return;
    setFile(photo);
    onFinish?.(photo);
  };
  /** A recording that was hardly begun holds nothing. One that cannot be read now may still be good. */
  const dropEmpty = async (video: CapturedFile) => {
    const info = await videoFiles.readInfo(video.uri).catch(() => undefined);
    if (info === null && recording.current === video) startAgain();
  };
  const record = async () => {
    setDuration(0);
    setStep('recording');
    const video = await camera.current?.record(maxDuration);
    if (!video) return startAgain();
    recording.current = video;
    setFile(video);
    setStep('finishRecording');
    void dropEmpty(video);
  };
  const acceptVideo = async () => {
    if (!file) return;
    const video = { ...file, mediaType: 'video' as const };
    const accepted = convertToMp4 ? await toMp4(video) : video;
    if (recording.current === file) onFinish?.(accepted);
  };
  /** Fast touches count once. Nothing is told of a camera that fails: the user tries again. */
  const attempt = (work: () => Promise<void>) => {
    if (task.current) return;
    const own = work()
      .catch(() => undefined)
      .finally(() => {
        // One that was given up may end while the next is under way.
        if (task.current === own) task.current = undefined;
      });
    task.current = own;
  };
  const canSwitch = allowSwitchMediaType && step === 'cameraPreview';
  const swipe = useSwipe((direction) => setMediaType(direction === 'right' || direction === 'up' ? 'video' : 'photo'));

  const photoInset = isLandscape
    ? { left: FLASH_THICKNESS, right: CONTROLS_THICKNESS }
    : { top: FLASH_THICKNESS + top, bottom: CONTROLS_THICKNESS + bottom };
  return (
    <View {...(canSwitch && swipe)} style={styles.page}>
      <StatusBar barStyle="light-content" backgroundColor={colors.black} />
      {!file && (!isCovered || step === 'recording') && (
        <Camera
          ref={camera}
          mode={mediaType}
          isFront={isFront}
          flash={flashMode}
          quality={quality}
          style={[StyleSheet.absoluteFill, !isVideo && photoInset]}
        />
      )}
      {file && isVideo && (
        <RecordedVideoPreview
          uri={file.uri}
          isPlaying={step === 'videoPreview'}
          isLandscape={isLandscape}
          onStart={() => setStep('videoPreview')}
          onEnd={stopPlaying}
        />
      )}
      {!isVideo && <FlashControls flashMode={flashMode} onChange={setFlashMode} isLandscape={isLandscape} />}
      {step === 'videoPreview' ? (
        <View style={[styles.back, { top: top + 16 }]}>
          <IconButton label="Back" icon={cameraImages.back} isOnPhoto onPress={stopPlaying} />
        </View>
      ) : (
        <CameraControls
          step={step}
          isVideo={isVideo}
          isLandscape={isLandscape}
          progress={maxDuration > 0 ? Math.min(duration / maxDuration, 1) : 0}
          onTake={() => attempt(() => (isVideo ? record().catch(startAgain) : takePhoto()))}
          onStop={() => camera.current?.stopRecording()}
          onCameraRotate={() => setFront(!isFront)}
          onCancel={cancel}
          onRetake={startAgain}
          onUseVideo={() => attempt(acceptVideo)}
        />
      )}
      {canSwitch && <MediaTypeSwitch mediaType={mediaType} onSwitch={setMediaType} isLandscape={isLandscape} />}
      {/* "Retake" takes the place of "Stop recording": a second tap would throw the video away. */}
      <DoubleTapGuard key={step} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden', backgroundColor: colors.black },
  back: { position: 'absolute', left: 16 },
});
