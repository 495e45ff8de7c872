import { showAlert } from '@/platform/alert';
import { mail } from '@/platform/mail';
import { sharing } from '@/platform/sharing';
import { InfoBlock } from '@/ui/components/overlay/infoBlock';
import { requestPermission } from '@/ui/permissions';
import { dialogs } from '@/ui/texts/dialogs';
import { zendeskEmail } from '@/ui/texts/support';

const NOT_AVAILABLE = 'not_available';

const tellNotLoaded = () => showAlert('Image is not yet downloaded');

/** Adds a picture to the phone's own. */
export const savePicture = (findAddress: () => Promise<string>): void =>
  requestPermission.requestExplained(
    'photo',
    'Quellorand Storage Permission ',
    'Quellorand would like to save photos to your photo gallery',
    () =>
      void findAddress()
        .then((address) => sharing.saveToPhotos(address))
        .then(InfoBlock.showSavedBlock, () => showAlert(dialogs.errorSave)),
  );

/** The same for a photo on the screen, if it has come already. */
export function savePhoto(address?: string | null): void {
  if (address) savePicture(() => Promise.resolve(address));
  else tellNotLoaded();
}

async function send(address: string): Promise<void> {
  try {
    await mail.compose(address);
  } catch (error) {
    const { message } = error as Error;
    const reason = message === NOT_AVAILABLE ? 'Please configure email account to send email' : message;
    showAlert(zendeskEmail.errorMessage, reason, [{ text: dialogs.ok }]);
  }
}

export function mailPhoto(address?: string | null): void {
  if (address) void send(address);
  else tellNotLoaded();
}
