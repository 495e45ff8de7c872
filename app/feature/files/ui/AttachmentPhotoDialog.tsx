import { useState } from 'react';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import type { ScreenProps } from '@/navigation/model';
import { useLeave } from '@/navigation/useLeave';
import { useKept } from '@/navigation/workflow/useKept';
import { showAlert } from '@/platform/alert';
import { files } from '@/platform/files';
import { alertPrompt } from '@/ui/components/dialog/alertPrompt';
import { useFirstDialog } from '@/ui/components/dialog/useFirstDialog';
import { useAppSelector } from '@/ui/store';
import { attachment as texts } from '@/ui/texts/activity';
import { dialogs } from '@/ui/texts/dialogs';
import { addAttachmentFile } from '../actions';
import { contentTypeOf } from '../localFiles';
import { PhotoPage } from './PhotoPage';

/** Takes a photo for a client's files, unless one was chosen, and asks for its name. */
export default function AttachmentPhotoDialog({ params: { id, uri } }: ScreenProps<'AttachmentPhotoDialog'>) {
  const dispatch = useDispatch();
  const userID = useAppSelector(User.signedInId);
  const [photo, setPhoto] = useKept('photo', uri);
  /** What is being typed; null: it was not asked for yet. */
  const [typedName, setTypedName] = useKept<string | null>('name', null);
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
  function askForName(address: string): void {
    const defaultValue = typedName ?? '';
    setTypedName(defaultValue);
    alertPrompt.prompt(
      texts.photoDialog.title,
      texts.photoDialog.description,
      [
        // The keyboard's key presses the button without a style: it must not be the one that drops the photo.
        { text: dialogs.cancel, style: 'cancel', onPress: leave },
        { text: dialogs.save, disableAble: true, onPress: (name = '') => void save(address, name) },
      ],
      { defaultValue, onType: setTypedName },
    );
  }
  useFirstDialog(() => {
    if (photo && typedName !== null) askForName(photo);
  });
  return (
    <PhotoPage
      label="Photo"
      photo={photo}
      onChange={setPhoto}
      cameraType="back"
      isBusy={isSaving}
      onCancel={leave}
      onPick={askForName}
    />
  );
}
