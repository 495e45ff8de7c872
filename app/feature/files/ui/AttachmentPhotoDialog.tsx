import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import type { ScreenProps } from '@/navigation/model';
import { useLeave } from '@/navigation/useLeave';
import { showAlert } from '@/platform/alert';
import { files } from '@/platform/files';
import { CameraCapture } from '@/ui/components/cameraControls/CameraCapture';
import { PhotoPreview } from '@/ui/components/cameraControls/PhotoPreview';
import { alertPrompt } from '@/ui/components/dialog/alertPrompt';
import { LoadingOverlay, Type } from '@/ui/components/loading/LoadingOverlay';
import { Layer } from '@/ui/components/overlay/Layer';
import { Portal } from '@/ui/components/overlay/portal';
import { useAppSelector } from '@/ui/store';
import { attachment as texts } from '@/ui/texts/activity';
import { dialogs } from '@/ui/texts/dialogs';
import { addAttachmentFile } from '../actions';
import { contentTypeOf } from '../localFiles';

/** Takes a photo for a client's files, unless one was chosen, and asks for its name. */
export default function AttachmentPhotoDialog({ params: { id, uri } }: ScreenProps<'AttachmentPhotoDialog'>) {
  const dispatch = useDispatch();
  const userID = useAppSelector(User.signedInId);
  const [photo, setPhoto] = useState(uri);
  const [isSaving, setSaving] = useState(false);
  const leave = useLeave();

  async function save(address: string, fileName: string): Promise<void> {
    setSaving(true);
    try {
      await files.locate(address);
      const contentType = contentTypeOf(address) ?? 'image/jpeg';
      dispatch(addAttachmentFile({ attachTo: id, uri: address, fileName, contentType, userID }));
      leave();
    } catch {
      setSaving(false);
      showAlert(texts.errorOnFilePath);
    }
  }
  const askForName = (address: string) =>
    alertPrompt.prompt(texts.photoDialog.title, texts.photoDialog.description, [
      { text: dialogs.cancel, onPress: leave },
      { text: dialogs.save, style: 'cancel', disableAble: true, onPress: (name = '') => void save(address, name) },
    ]);
  return (
    <Portal>
      <Layer aria-label="Photo" style={StyleSheet.absoluteFill}>
        {photo ? (
          <PhotoPreview
            uri={photo}
            onCancel={leave}
            onRetake={() => setPhoto(undefined)}
            onPick={() => askForName(photo)}
          />
        ) : (
          <CameraCapture
            mediaType="photo"
            cameraType="back"
            onCancel={leave}
            onFinish={(taken) => setPhoto(taken.uri)}
          />
        )}
        <LoadingOverlay inProgress={isSaving} type={Type.Media} />
      </Layer>
    </Portal>
  );
}
