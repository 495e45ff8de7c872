import { useContext, useRef, useState, type ReactNode } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch } from 'react-redux';
import { useClientID } from '@/navigation/useClientID';
import { Camera } from '@/platform/camera';
import type { CameraHandle, CapturedFile } from '@/platform/camera/types';
import { PhotoPreview } from '@/ui/components/cameraControls/PhotoPreview';
import { DoubleTapGuard } from '@/ui/components/DoubleTapGuard';
import { IconButton } from '@/ui/components/IconButton';
import { Label } from '@/ui/components/Label';
import { TextButton } from '@/ui/components/TextButton';
import { FINGER } from '@/ui/components/Touchable';
import { ScreenContext } from '@/ui/components/screenContext';
import { useBackButton } from '@/ui/components/useBackButton';
import { imageTable } from '@/ui/media/imageTable';
import { useAppSelector } from '@/ui/store';
import { cameraControls as texts } from '@/ui/texts/uploads';
import { colors } from '@/ui/theme/colors';
import { cameraSettings, cameraSettingsOf, type CameraSettings } from '../../cameraSettings';
import { PoseGuideOverlay } from './PoseGuideOverlay';
import { SelfTimerCountdown } from './SelfTimerCountdown';
import { ShutterButton } from './ShutterButton';
import { TimerMenu, toTimerText } from './TimerMenu';

const cameraIcons = imageTable({
  timer: require('../images/timer.png'),
  guides: require('../images/guides.png'),
  cameraSwitch: require('../images/cameraSwitch.png'),
});

/** Points. */
const CONTROLS_HEIGHT = 156;
const PHOTO_WIDTH = 1200;

interface Props {
  /** The pose, as it is called on the screen. */
  side?: string;
  onPhotoTaken: (picture: CapturedFile) => void;
  onCancel: () => void;
}

/** Takes one photo of a person who stands before it, alone if need be. It opens as each user has left it. */
export function PhotoCamera({ side, onPhotoTaken, onCancel }: Props) {
  const dispatch = useDispatch();
  const userID = useClientID();
  const { top, bottom } = useSafeAreaInsets();
  const { timerDuration, front, guides } = useAppSelector((state) => cameraSettingsOf(state, userID));
  const { isCovered } = useContext(ScreenContext);
  const camera = useRef<CameraHandle>(null);
  const isTaking = useRef(false);
  const [isCounting, setCounting] = useState(false);
  const [isMenuOpen, setMenuOpen] = useState(false);
  const [picture, setPicture] = useState<CapturedFile>();
  useBackButton(onCancel);

  const change = (changed: Partial<CameraSettings>) => dispatch(cameraSettings(userID, changed));
  const take = () => {
    setCounting(false);
    if (isTaking.current || !camera.current) return;
    isTaking.current = true;
    const end = () => {
      isTaking.current = false;
    };
    // Nothing is told of a camera that fails: the user tries again.
    void camera.current.takePicture(PHOTO_WIDTH).then(setPicture).then(end, end);
  };

  if (picture) {
    return (
      <PhotoPreview
        uri={picture.uri}
        onCancel={onCancel}
        onRetake={() => setPicture(undefined)}
        onPick={() => onPhotoTaken(picture)}
      />
    );
  }
  return (
    <View style={[styles.page, { paddingTop: top }]}>
      <StatusBar barStyle="light-content" backgroundColor={colors.black} />
      <View style={styles.view}>
        {!isCovered && <Camera ref={camera} mode="photo" isFront={front} flash="off" style={StyleSheet.absoluteFill} />}
        <PoseGuideOverlay side={side} visible={guides} />
        {isCounting && <SelfTimerCountdown duration={timerDuration} onFinish={take} />}
      </View>
      <View style={[styles.controls, { height: CONTROLS_HEIGHT + bottom, paddingBottom: bottom + 16 }]}>
        <ShutterButton
          stop={isCounting}
          onTake={() => (timerDuration > 0 ? setCounting(true) : take())}
          onStop={() => setCounting(false)}
        />
        <View style={[styles.cancel, { bottom: bottom + 32 }]}>
          <TextButton text={texts.cancel} textSize={20} onPress={onCancel} />
        </View>
        <View style={styles.icons}>
          {isMenuOpen ? (
            <TimerMenu
              time={timerDuration}
              onSelect={(seconds) => {
                setMenuOpen(false);
                setCounting(false);
                change({ timerDuration: seconds });
              }}
            />
          ) : (
            <Row>
              {timerDuration > 0 && <Label style={styles.time}>{toTimerText(timerDuration)}</Label>}
              <IconButton
                label="Timer"
                icon={cameraIcons.timer}
                color={colors.white}
                onPress={() => setMenuOpen(true)}
              />
            </Row>
          )}
          <Row>
            <IconButton
              label="Switch camera"
              icon={cameraIcons.cameraSwitch}
              color={colors.white}
              onPress={() => change({ front: !front })}
            />
          </Row>
          <Row>
            <IconButton
              label={guides ? 'Hide guides' : 'Show guides'}
              icon={cameraIcons.guides}
              color={colors.white}
              onPress={() => change({ guides: !guides })}
            />
          </Row>
        </View>
      </View>
      {/* Also what the shutter has begun is not stopped by a second tap. */}
      <DoubleTapGuard key={`${isMenuOpen} ${isCounting}`} />
    </View>
  );
}

const Row = ({ children }: { children: ReactNode }) => <View style={styles.row}>{children}</View>;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.black },
  view: { flex: 1, overflow: 'hidden' },
  controls: { alignItems: 'center', justifyContent: 'flex-end' },
  cancel: { position: 'absolute', left: 20 },
  icons: { position: 'absolute', top: 8, right: 10, alignItems: 'flex-end' },
  row: {
    height: FINGER,
    minWidth: FINGER,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    paddingRight: 10,
    gap: 12,
  },
  time: { fontSize: 20, color: colors.white },
});
