import { useDispatch } from 'react-redux';
import { retryUpload } from '@/core/actions';
import { navigateTo } from '@/navigation/actions';
import { pickMedia } from '@/platform/mediaPicker';
import { buildActionSheet } from '@/ui/components/sheet/actionSheet';
import { useActionSheet } from '@/ui/components/sheet/ActionSheetProvider';
import { requestPermission } from '@/ui/permissions';
import { useAppSelector } from '@/ui/store';
import { dialogs } from '@/ui/texts/dialogs';
import { moreMenu } from '@/ui/texts/moreMenu';
import { profile } from '@/ui/texts/profile';
import { upload } from '@/ui/texts/uploads';
import { showInfo } from '@/base/alerts/actions';
import { failedProfilePhoto } from '../selectors';

const texts = profile.moreMenu;

/**
 * Gives what asks for the source of a new profile picture of this user, or whether the last one shall be sent again.
 * `onCut` runs just before it is sent.
 */
export function useNewPicture(id: number, onCut?: () => void): () => void {
  const dispatch = useDispatch();
  const show = useActionSheet();
  const failed = useAppSelector((state) => failedProfilePhoto(state, id));
  const cut = (uri?: string) =>
    dispatch(navigateTo('ImageCropper', { id, uri, onUploadCallback: onCut, transition: { type: 'none' } }));
  const pick = () =>
    pickMedia({ mediaType: 'photo', maxWidth: 1200, maxHeight: 1200, quality: 0.7 }).then(
      (picture) => picture?.uri && cut(picture.uri),
      () => dispatch(showInfo('', dialogs.errorAdd)),
    );
  return buildActionSheet(
    [
      ...(failed ? [{ option: upload.retry, action: () => dispatch(retryUpload({ id: failed.id })) }] : []),
      { option: texts.takeAPhoto, action: () => requestPermission.requestTakePhoto(() => cut()) },
      { option: texts.pickFromLibrary, action: () => void pick() },
      { option: moreMenu.cancel },
    ],
    show,
    failed && upload.errorUpload,
  );
}
