import { useState } from 'react';
import { Keyboard } from 'react-native';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { messengerMaxVideoDuration } from '@/core/config';
import { isImage, isVideo } from '@/feature/files/fileTypes';
import { openProductShareScreen } from '@/feature/products/actions';
import { showAlert } from '@/platform/alert';
import { CameraCapture } from '@/ui/components/cameraControls/CameraCapture';
import { ImagePreview } from '@/ui/components/imagePreview/ImagePreview';
import { PageModal } from '@/ui/components/overlay/PageModal';
import { requestPermission } from '@/ui/permissions';
import { useAppSelector } from '@/ui/store';
import { messenger as texts } from '@/ui/texts/messenger';
import * as actions from '../../actions';
import type { MessageAttachment, MessengerMessage, SendMode, ThreadInfo } from '../../model';
import { getRecipients } from '../../threadKinds';
import type { ThreadItemEvents } from '../thread/rowModel';
import { usePickers } from './usePickers';
import { VideoOfMessage } from './VideoOfMessage';

interface Options {
  threadInfo: ThreadInfo;
  /** Of a new message. */
  selectedClients: { id: number }[];
  messageSendType: SendMode;
  mentionsAvailable: boolean;
  isGroupAdmin: boolean;
  blurComposer: () => void;
}

/** Everything of a thread that has to do with files. The screen draws `overlays` once. */
export function useAttachments(options: Options) {
  const { threadInfo, selectedClients, messageSendType, mentionsAvailable, isGroupAdmin, blurComposer } = options;
  const dispatch = useDispatch();
  const ownID = useAppSelector(User.signedInId);
  const [isRecording, setRecording] = useState(false);
  /** The message whose video is open. */
  const [videoID, setVideoID] = useState<MessengerMessage['messageID'] | null>(null);
  const post = { threadInfo, selectedClients, isGroupAdmin, mentionsAvailable, messageSendType };
  const { pickFromGallery, pickDocument, take } = usePickers((attachmentInfo) =>
    dispatch(actions.openCommentDialog({ ...post, attachmentInfo })),
  );
  const hasReceivers = Boolean(threadInfo.threadID) || getRecipients(threadInfo, selectedClients).length > 0;
  const leaveComposer = (then: () => void) => () => {
    blurComposer();
    Keyboard.dismiss();
    if (hasReceivers) then();
    else showAlert(texts.chooseWhoFirst);
  };
  const closeCamera = () => setRecording(false);

  const composer = {
    onClickCamera: leaveComposer(() =>
      requestPermission.request('camera', () =>
        requestPermission.request('microphone', () => requestPermission.request('photo', () => setRecording(true))),
      ),
    ),
    onClickImagePicker: leaveComposer(pickFromGallery),
    onClickAttach: leaveComposer(pickDocument),
    onClickShareProduct: leaveComposer(() =>
      dispatch(
        openProductShareScreen(ownID, threadInfo, messageSendType, selectedClients, mentionsAvailable, isGroupAdmin),
      ),
    ),
    onClickWODButton: () =>
      dispatch(actions.openImportMasterWorkoutsFromMessenger({ ...post, attachmentInfo: { isWOD: true } })),
  };

  const rows: Pick<ThreadItemEvents, 'onPress' | 'playVideo' | 'openMessengerFile'> = {
    onPress: ({ attachment }) => {
      if (attachment && isImage(attachment.contentType)) dispatch(actions.openImagePreview(pictureOf(attachment)));
    },
    playVideo: ({ tempFilePath, messageID, attachmentID }) => {
      if (!tempFilePath && !(attachmentID > 0)) return;
      dispatch(actions.fetchVideoUrl(attachmentID, tempFilePath));
      setVideoID(messageID);
    },
    openMessengerFile: ({ tempFilePath, fileName, id, contentType }) =>
      dispatch(actions.openMessengerFile(tempFilePath, fileName, ownID, id, contentType)),
  };

  /** Saves a picture, or begins to fetch a video: `onStart` then shows how far it is. */
  const download = ({ attachment }: Pick<MessengerMessage, 'attachment'>, onStart?: () => void) => {
    if (!attachment) return;
    const { id, fileName, contentType, tempFilePath } = attachment;
    if (isImage(contentType)) dispatch(actions.saveFullImage(pictureOf(attachment)));
    // One that was just sent is still here, and has no number yet.
    else if (tempFilePath) dispatch(actions.saveFullImage({ path: tempFilePath }));
    else if (isVideo(contentType))
      requestPermission.request('photo', () => {
        dispatch(actions.downloadVideoItem(id, fileName));
        onStart?.();
      });
  };

  const overlays = (
    <>
      <PageModal label="Camera" visible={isRecording} onRequestClose={closeCamera}>
        <CameraCapture
          mediaType="photo"
          allowSwitchMediaType
          maxDuration={messengerMaxVideoDuration}
          quality="480p"
          cameraType="back"
          onCancel={closeCamera}
          onFinish={(media) => {
            closeCamera();
            take(media);
          }}
        />
      </PageModal>
      <PicturePage />
      <VideoOfMessage videoID={videoID} onClose={() => setVideoID(null)} />
    </>
  );
  return { composer, rows, download, overlays };
}

const pictureOf = ({ id, tempFilePath, tempThumbFilePath: path = tempFilePath }: MessageAttachment) => ({
  id,
  ...(path && { path }),
});

/** The picture that was tapped, over the whole screen. */
function PicturePage() {
  const dispatch = useDispatch();
  const { path, show } = useAppSelector(({ messenger }) => messenger.previewInfo);
  const close = () => dispatch(actions.closeImagePreview());
  return (
    <PageModal label="Picture" visible={show} onRequestClose={close}>
      <ImagePreview
        imagePath={path}
        inProgress={path === ''}
        onClose={close}
        onSave={() => path && dispatch(actions.saveFullImage({ path }))}
      />
    </PageModal>
  );
}
