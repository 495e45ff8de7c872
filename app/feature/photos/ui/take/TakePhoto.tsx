import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { HideTalkingHead } from '@/base/talkingHead/TalkingHeadHold';
import { useProfileOf } from '@/feature/profile/ui/useProfileOf';
import { navigateBack } from '@/navigation/actions';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { CloseButton } from '@/navigation/bar/items';
import { useIsOnTop } from '@/navigation/focusEvents';
import type { ScreenProps } from '@/navigation/model';
import { useClientID } from '@/navigation/useClientID';
import { showAlert } from '@/platform/alert';
import { useWorkflowRoute } from '@/navigation/workflow/useWorkflowRoute';
import { pickMedia } from '@/platform/mediaPicker';
import { commonAlerts } from '@/ui/components/dialog/commonAlerts';
import { DoubleTapGuard } from '@/ui/components/DoubleTapGuard';
import { layoutAnimation } from '@/ui/components/layout';
import { Layer } from '@/ui/components/overlay/Layer';
import { Portal } from '@/ui/components/overlay/portal';
import { useBackButton } from '@/ui/components/useBackButton';
import { useIsOpen } from '@/ui/components/useIsOpen';
import { requestPermission } from '@/ui/permissions';
import { useAppSelector } from '@/ui/store';
import { photos as texts } from '@/ui/texts/body';
import { dialogs } from '@/ui/texts/dialogs';
import { colors } from '@/ui/theme/colors';
import { cancelPhotoUpload, keepPhotos, uploadPhoto } from '../../actions';
import type { NewPhoto } from '../../model';
import { photoUploadOf } from '../../selectors';
import { begin, goOn } from '../../taking';
import { PhotoCamera } from '../camera/PhotoCamera';
import { StepCard } from './StepCard';
import { UploadProgressView } from './UploadProgressView';

/** Takes a day's photos, pose by pose, and sends them together. */
export default function TakePhoto({ params: { date, step, singlePose = false } }: ScreenProps<'TakePhoto'>) {
  const dispatch = useDispatch();
  const isOnTop = useIsOnTop();
  useWorkflowRoute();
  const userID = useClientID();
  const owner = useAppSelector(User.signedInId);
  const { sex = null } = useProfileOf(userID);
  const upload = useAppSelector((state) => photoUploadOf(state, userID, date));
  const isBusy = upload !== undefined && (upload.active || upload.error === true);
  /** Photos of this day are on their way, or were just now. */
  const [isSending, setSending] = useState(isBusy);
  if (isBusy && !isSending) setSending(true);
  const isOver = isSending && !isBusy && upload !== undefined;
  const [taking, setTaking] = useState(() => begin(upload?.retryAction?.payload.photos, step));
  const [isCameraOpen, setCameraOpen] = useState(false);
  const [isLeaving, setLeaving] = useState(false);
  const isPicking = useRef(false);
  const isOpen = useIsOpen();

  /** What is on its way, or waits, stays: whoever opens this day again finds it. */
  const close = () => {
    if (isOpen.current) dispatch(navigateBack());
  };
  const onOver = useEffectEvent(close);
  useEffect(() => {
    if (isOver && isOnTop) onOver();
  }, [isOver, isOnTop]);

  const drop = () => {
    close();
    dispatch(cancelPhotoUpload(userID, date));
  };
  /** Who is offline for long need neither stay nor give up the photos. */
  const askToLeave = () =>
    showAlert(dialogs.discardText, undefined, [
      { text: dialogs.cancel, style: 'cancel' },
      { text: 'Keep Photos', onPress: close },
      { text: dialogs.discard, style: 'destructive', onPress: drop },
    ]);
  /** One pose alone is sent once it is taken. Until then nothing is new here, and what waits stays. */
  const isOnePose = step !== undefined;
  const leave = () => {
    if (taking.photos.length > 0 && !isOnePose) commonAlerts.showDiscardAlert(() => setLeaving(true));
    else setLeaving(true);
  };
  useBackButton(isSending ? close : leave);

  const advance = (fileInfo?: NewPhoto['fileInfo']) => {
    if (taking.step === 'text') layoutAnimation.configureNext();
    const next = goOn(taking, isOnePose, fileInfo);
    if (next.step) {
      setTaking({ step: next.step, photos: next.photos });
      if (fileInfo) dispatch(keepPhotos({ owner, userID, date }, next.photos));
    } else if (next.photos.length > 0) dispatch(uploadPhoto(userID, date, next.photos));
    else leave();
  };
  const pick = async () => {
    if (isPicking.current) return;
    isPicking.current = true;
    const picture = await pickMedia({ mediaType: 'photo', maxWidth: 1200, maxHeight: 1200 }).catch(() => {
      showAlert(dialogs.errorAdd);
      return null;
    });
    isPicking.current = false;
    if (picture && isOpen.current) advance(picture);
  };

  if (isSending) {
    const { error = false, retryAction, text, progress = 0 } = upload ?? {};
    return (
      <View style={styles.page}>
        <HideTalkingHead />
        <Header {...buildHeaderProps({ headerLeft: <CloseButton onPress={askToLeave} /> })} />
        {error ? (
          <UploadProgressView onRetry={retryAction && (() => dispatch(retryAction))} />
        ) : (
          <UploadProgressView
            imageSource={require('../images/upload.png')}
            title={text || texts.uploadTitle}
            message=""
          >
            <View role="progressbar" aria-valuenow={progress} style={styles.bar}>
              <View style={[styles.progress, { width: `${progress}%` }]} />
            </View>
          </UploadProgressView>
        )}
      </View>
    );
  }
  const { step: current } = taking;
  return (
    <View style={styles.page}>
      <HideTalkingHead />
      <StepCard
        step={current}
        isMale={sex !== null && sex !== 'female'}
        canSkip={!singlePose}
        isLeaving={isLeaving}
        onLeft={isOnePose ? close : drop}
        onDone={() => (isOnePose ? leave() : advance())}
        onPickPicture={() => requestPermission.request('photo', () => void pick())}
        onTakePicture={() => requestPermission.request('camera', () => setCameraOpen(true))}
        onClose={leave}
      />
      {/* The card stays for the next pose, which a second tap would skip as well. */}
      <DoubleTapGuard key={current} />
      {isCameraOpen && current !== 'text' && (
        <Portal>
          <Layer aria-label="Camera" style={StyleSheet.absoluteFill}>
            <PhotoCamera
              side={texts.dialog[current]}
              onCancel={() => setCameraOpen(false)}
              onPhotoTaken={(picture) => {
                setCameraOpen(false);
                advance(picture);
              }}
            />
          </Layer>
        </Portal>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  bar: { width: '100%', height: 4, borderRadius: 2, overflow: 'hidden', backgroundColor: colors.lightGray2 },
  progress: { height: '100%', backgroundColor: colors.lightBlue },
});
