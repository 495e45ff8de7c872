import { useDispatch } from 'react-redux';
import { navigateTo } from '@/navigation/actions';
import { pickMedia } from '@/platform/mediaPicker';
import { os } from '@/platform/os';
import { requestPermission } from '@/ui/permissions';
import { useAppSelector } from '@/ui/store';
import { attachment } from '@/ui/texts/activity';
import { dialogs } from '@/ui/texts/dialogs';
import { colors } from '@/ui/theme/colors';
import * as User from '@/base/account/selectors';
import { showInfo } from '@/base/alerts/actions';
import { openFileBrowser } from '@/feature/files/actions';
import { attachmentMenuImages } from './menuImages';
import { SmallMenu } from './SmallMenu';

const texts = attachment.addMenu;
const PICTURE = { mediaType: 'photo', maxWidth: 1200, maxHeight: 1200, quality: 0.7 } as const;

/** Attaches pictures and files to the client whose profile is open. */
export function AttachmentMenu({ isOpen, onClose }: { isOpen: boolean; onClose: () => void }) {
  const dispatch = useDispatch();
  const id = useAppSelector((state) =>
    Number(state.nav.routes[state.nav.index]?.params?.id ?? User.openAccountId(state)),
  );
  const openPhoto = (uri?: string) =>
    dispatch(navigateTo('AttachmentPhotoDialog', { id, ...(uri && { uri }), transition: { type: 'none' } }));
  const takePhoto = () =>
    requestPermission.requestTakePhoto(() => {
      openPhoto();
      onClose();
    });
  const pickPhoto = () =>
    void pickMedia(PICTURE)
      .then(
        (picture) => picture && openPhoto(picture.uri),
        () => dispatch(showInfo('', dialogs.errorAdd)),
      )
      .finally(onClose);
  const browse = () => {
    onClose();
    const open = () => void dispatch(openFileBrowser(id));
    if (os === 'ios') open();
    else requestPermission.request('photo', open);
  };
  const item = (title: string, icon: keyof typeof attachmentMenuImages, onPress: () => void) => ({
    title,
    icon: attachmentMenuImages[icon],
    circleColor: colors.grayAluminium,
    onPress,
  });
  return (
    <SmallMenu
      isOpen={isOpen}
      onClose={onClose}
      items={[
        item(texts.takePhoto, 'camera', takePhoto),
        item(texts.pickFromGallery, 'gallery', pickPhoto),
        item(texts.browseFile, 'file', browse),
      ]}
    />
  );
}
