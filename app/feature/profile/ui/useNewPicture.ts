import { useDispatch } from 'react-redux';
import { navigateTo } from '@/navigation/actions';
import { pickMedia } from '@/platform/mediaPicker';
import { buildActionSheet } from '@/ui/components/sheet/actionSheet';
import { useActionSheet } from '@/ui/components/sheet/ActionSheetProvider';
import { requestPermission } from '@/ui/permissions';
import { dialogs } from '@/ui/texts/dialogs';
import { moreMenu } from '@/ui/texts/moreMenu';
import { profile } from '@/ui/texts/profile';
import { showInfo } from '@/base/alerts/actions';

const texts = profile.moreMenu;

/** Gives what asks for the source of a new profile picture of this user. `onCut` runs just before it is sent. */
export function useNewPicture(id: number, onCut?: () => void): () => void {
  const dispatch = useDispatch();
  const show = useActionSheet();
  const cut = (uri?: string) =>
    dispatch(navigateTo('ImageCropper', { id, uri, onUploadCallback: onCut, transition: { type: 'none' } }));
  const pick = () =>
    pickMedia({ mediaType: 'photo', maxWidth: 1200, maxHeight: 1200, quality: 0.7 }).then(
      (picture) => picture?.uri && cut(picture.uri),
      () => dispatch(showInfo('', dialogs.errorAdd)),
    );
  return buildActionSheet(
    [
      { option: texts.takeAPhoto, action: () => requestPermission.requestTakePhoto(() => cut()) },
      { option: texts.pickFromLibrary, action: () => void pick() },
      { option: moreMenu.cancel },
    ],
    show,
  );
}
