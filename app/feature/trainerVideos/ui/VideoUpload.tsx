import { useState, type ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { useIsBusy } from '@/base/busy/useIsBusy';
import * as User from '@/base/account/selectors';
import { showInfo } from '@/base/alerts/actions';
import { cancelUpload, retryUpload } from '@/core/actions';
import { Uploader } from '@/feature/files/uploadModel';
import { useVideoQuality } from '@/feature/videos/useVideoQuality';
import { navigateBack } from '@/navigation/actions';
import { navbarImages } from '@/navigation/bar/barImages';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { BackButton, NavbarItem } from '@/navigation/bar/items';
import type { PickedMedia } from '@/platform/mediaPicker/types';
import type { CapturedMedia } from '@/ui/components/cameraControls/CameraCapture';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { ProcessingVideo } from '@/ui/components/processingVideo/ProcessingVideo';
import { buildActionSheet } from '@/ui/components/sheet/actionSheet';
import { useActionSheet } from '@/ui/components/sheet/ActionSheetProvider';
import { useBackButton } from '@/ui/components/useBackButton';
import { VideoRecorder } from '@/ui/components/videoRecorder/VideoRecorder';
import { VideoQuality } from '@/ui/media/videoQuality';
import { requestPermission } from '@/ui/permissions';
import { useAppSelector } from '@/ui/store';
import { dialogs } from '@/ui/texts/dialogs';
import { videoUpload as texts } from '@/ui/texts/videos';
import { colors } from '@/ui/theme/colors';
import { busyRemoving, findStatus, type VideoKind } from '../model';
import { pickVideo } from '../pickVideo';
import { PhoneFramePreview, type PhoneFrame } from './PhoneFramePreview';

interface Props {
  kind: VideoKind;
  title: string;
  /** The video may also come from the phone's library. */
  canPick?: boolean;
  explanation: ReactElement;
  frame: PhoneFrame;
  playWithFullScreen?: boolean;
}

/** Records a trainer's video, follows it on its way, and shows it. */
export function VideoUpload({ kind, title, canPick = false, explanation, frame, playWithFullScreen }: Props) {
  const { actions, limits, name } = kind;
  const dispatch = useDispatch();
  const showSheet = useActionSheet();
  const video = useAppSelector(kind.stored);
  const flags = useAppSelector((state) => state[name]);
  const queued = useAppSelector((state) => Uploader.getItemsByType(state.uploader, name, User.signedInId(state))[0]);
  const quality = useVideoQuality();
  const [isReplacing, setReplacing] = useState(false);
  const [isRecording, setRecording] = useState(false);
  const [isPlaying, setPlaying] = useState(false);

  const status = findStatus(flags, queued);
  const hasVideo = typeof video?.id === 'number';
  const isMaking = isReplacing || isRecording;
  const hasRecorder = isMaking || (!hasVideo && status === null);
  const hasPreview = hasVideo && status === null && !isMaking;

  const send = (file: CapturedMedia | PickedMedia) => {
    setRecording(false);
    setReplacing(false);
    if (file.uri) dispatch(actions.recorded({ ...file, uri: file.uri }));
  };
  const record = () =>
    requestPermission.request('camera', () => requestPermission.request('microphone', () => setRecording(true)));
  const pick = () => pickVideo(limits, send, () => dispatch(showInfo('', dialogs.errorAdd)));
  const chooseSource = buildActionSheet(
    [{ option: texts.takeVideo, action: record }, { option: texts.pickVideo, action: pick }, { option: texts.cancel }],
    showSheet,
  );
  const remove = () => {
    if (queued) dispatch(cancelUpload({ id: queued.id }));
    else if (video?.id !== undefined) dispatch(actions.remove(video.id));
  };
  const openMenu = () => {
    setPlaying(false);
    buildActionSheet(
      [
        { option: texts.replaceVideo, action: canPick ? () => setReplacing(true) : record, hide: !hasPreview },
        { option: texts.removeVideo, action: remove },
        { option: texts.cancel },
      ],
      showSheet,
    )();
  };
  useBackButton(() => setReplacing(false), isReplacing && !isRecording);
  return (
    <View style={styles.page}>
      <Header
        {...buildHeaderProps({
          hide: isRecording,
          headerTitle: title,
          headerLeft: <BackButton onPress={() => (isReplacing ? setReplacing(false) : dispatch(navigateBack()))} />,
          // An upload that can't succeed any more must not block the way to another video.
          headerRight: (hasPreview || status === 'failed') && (
            <NavbarItem icon={navbarImages.more} label="More" onPress={openMenu} />
          ),
        })}
      />
      {hasRecorder && (
        <VideoRecorder
          recording={isRecording}
          videoLimits={limits}
          cameraType="front"
          buttonText={canPick ? texts.addVideoButton : texts.startRecording}
          onStart={canPick ? chooseSource : record}
          onFinish={send}
          onCancel={() => setRecording(false)}
        >
          {explanation}
        </VideoRecorder>
      )}
      {hasPreview && (
        <PhoneFramePreview
          frame={frame}
          video={video}
          videoType={canPick ? video.storageType : name}
          uri={VideoQuality.extractStorageVideoUri(quality, video)}
          isPlaying={isPlaying}
          onPlayingChange={setPlaying}
          playWithFullScreen={playWithFullScreen}
        />
      )}
      {status !== null && !isMaking && (
        <ProcessingVideo type={status} onRetry={() => queued && dispatch(retryUpload({ id: queued.id }))} />
      )}
      <LoadingOverlay inProgress={useIsBusy(busyRemoving(name))} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white } });
