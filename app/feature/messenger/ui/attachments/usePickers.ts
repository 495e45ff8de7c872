import { messengerMaxAttachmentFileSize, messengerMaxVideoDuration } from '@/core/config';
import { documentTypes } from '@/feature/files/localFiles';
import { showAlert } from '@/platform/alert';
import { pickDocument } from '@/platform/documentPicker';
import { pickMedia } from '@/platform/mediaPicker';
import type { PickerOptions } from '@/platform/mediaPicker/types';
import { os } from '@/platform/os';
import { videoFiles } from '@/platform/videoFile';
import type { CapturedMedia } from '@/ui/components/cameraControls/CameraCapture';
import { buildActionSheet } from '@/ui/components/sheet/actionSheet';
import { useActionSheet } from '@/ui/components/sheet/ActionSheetProvider';
import { useIsOpen } from '@/ui/components/useIsOpen';
import { VideoRecording } from '@/ui/media/videoRecording';
import { requestPermission } from '@/ui/permissions';
import { dialogs } from '@/ui/texts/dialogs';
import { messenger as texts } from '@/ui/texts/messenger';
import type { AttachmentInfo } from '../../model';
import { documentInfo, photoInfo, videoInfo } from '../../pickedFiles';

/** Lets the user choose what goes into a message. What is too large never gets there. */
export function usePickers(onPick: (file: AttachmentInfo) => void) {
  const showSheet = useActionSheet();
  const isOpen = useIsOpen();
  /** The thread may have been left while the user chose. */
  const hand = (choice: Promise<AttachmentInfo | null>) =>
    void choice.then(
      (file) => isOpen.current && file && onPick(file),
      () => isOpen.current && showAlert(dialogs.errorAdd),
    );

  async function chooseMedia(mediaType: PickerOptions['mediaType']): Promise<AttachmentInfo | null> {
    const file = await pickMedia(VideoRecording.getGalleryOptions(mediaType, messengerMaxVideoDuration));
    if (!file) return null;
    if (!file.type.startsWith('video/')) return photoInfo(file);
    const { supported } = await VideoRecording.checkVideoLimits(file, messengerMaxVideoDuration);
    if (supported) return videoInfo(file, await videoFiles.makeThumbnail(file.uri));
    showAlert(texts.unableToUpload, texts.videoIsTooLong);
    return null;
  }
  const pickMediaOf = (mediaType: PickerOptions['mediaType']) => () =>
    requestPermission.request('photo', () => hand(chooseMedia(mediaType)));

  async function chooseDocument(): Promise<AttachmentInfo | null> {
    const document = await pickDocument(documentTypes);
    if (!document) return null;
    if (document.size / 1000 <= messengerMaxAttachmentFileSize) return documentInfo(document);
    showAlert(texts.fileIsToBig);
    return null;
  }

  return {
    pickFromGallery: () => {
      if (os === 'ios') return pickMediaOf('mixed')();
      const options = [
        { option: texts.pickPhoto, action: pickMediaOf('photo') },
        { option: texts.pickVideo, action: pickMediaOf('video') },
        { option: dialogs.cancel },
      ];
      buildActionSheet(options, showSheet)();
    },
    pickDocument: () => {
      const pick = () => hand(chooseDocument());
      if (os === 'ios') pick();
      else requestPermission.request('storage', pick);
    },
    take: (media: CapturedMedia) =>
      hand(
        media.mediaType === 'video'
          ? videoFiles.makeThumbnail(media.uri).then((still) => videoInfo(media, still))
          : Promise.resolve(photoInfo(media)),
      ),
  };
}
