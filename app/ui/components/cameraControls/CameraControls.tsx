import { Image, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { cameraControls as texts } from '../../texts/uploads';
import { colors } from '../../theme/colors';
import { IconButton } from '../IconButton';
import ProgressRing from '../progress/ProgressRing';
import { TextLinkButton } from '../TextLinkButton';
import { Touchable } from '../Touchable';
import { cameraImages } from './cameraImages';

/** Points, from the edge of the safe area. */
export const CONTROLS_THICKNESS = 128;

/** "finishRecording": the recording shows its first picture; "videoPreview": it plays. */
export type CameraStep = 'cameraPreview' | 'recording' | 'finishRecording' | 'videoPreview';

interface Props {
  step: CameraStep;
  isVideo: boolean;
  /** Stands at the right of a screen that lies on its side. */
  isLandscape: boolean;
  /** Of the recording, from 0 to 1. */
  progress: number;
  onTake: () => void;
  onStop: () => void;
  onCameraRotate: () => void;
  onCancel: () => void;
  onRetake: () => void;
  onUseVideo: () => void;
}

/** By this name React Compiler takes it for a hook, and would leave out a component that reads it. */
const USE_VIDEO = texts.useVideo;

/** The main buttons of the camera. */
export function CameraControls({ step, isVideo, isLandscape, progress, ...on }: Props) {
  const { top, bottom } = useSafeAreaInsets();
  const place = isLandscape
    ? [styles.right, { paddingTop: top }]
    : [styles.bottom, { height: CONTROLS_THICKNESS + bottom, paddingBottom: bottom }];
  const isRecording = step === 'recording';
  return (
    <View style={[styles.bar, place, !isRecording && styles.ground]}>
      {step === 'cameraPreview' && (
        <>
          <ControlText text={texts.cancel} onPress={on.onCancel} />
          <Touchable aria-label={isVideo ? 'Record video' : 'Take photo'} onPress={on.onTake}>
            <Image source={cameraImages.record} tintColor={isVideo ? undefined : colors.cameraControl} />
          </Touchable>
          <View style={styles.item}>
            <IconButton label="Switch camera" icon={cameraImages.rotate} onPress={on.onCameraRotate} />
          </View>
        </>
      )}
      {isRecording && (
        <Touchable aria-label="Stop recording" onPress={on.onStop} style={styles.stop}>
          <View style={StyleSheet.absoluteFill}>
            <ProgressRing progress={progress} size={RING} thickness={4} color={colors.white} />
          </View>
          <Image source={cameraImages.stop} />
        </Touchable>
      )}
      {step === 'finishRecording' && (
        <>
          <ControlText text={texts.cancel} onPress={on.onCancel} />
          <ControlText text={texts.retake} onPress={on.onRetake} />
          <ControlText text={USE_VIDEO} onPress={on.onUseVideo} />
        </>
      )}
    </View>
  );
}

const RING = 74;

const ControlText = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <View style={styles.item}>
    <TextLinkButton text={text} textColor={colors.white} textStyle={styles.text} onPress={onPress} />
  </View>
);

const styles = StyleSheet.create({
  bar: { position: 'absolute', alignItems: 'center', justifyContent: 'space-evenly' },
  bottom: { left: 0, right: 0, bottom: 0, flexDirection: 'row' },
  right: { top: 0, bottom: 0, right: 0, width: CONTROLS_THICKNESS, flexDirection: 'column-reverse' },
  ground: { backgroundColor: colors.cameraControlsBackground },
  item: { minWidth: 88, alignItems: 'center' },
  text: { fontSize: 18 },
  stop: {
    width: RING,
    height: RING,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RING / 2,
    backgroundColor: colors.cameraControlsBackground,
  },
});
