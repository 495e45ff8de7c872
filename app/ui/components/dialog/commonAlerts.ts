import { showAlert } from '@/platform/alert';
import { dialogs } from '../../texts/dialogs';

/** Questions that many screens ask. Only their buttons close them. */
export const commonAlerts = {
  showDiscardAlert: (onDiscard: () => void) =>
    showAlert(dialogs.discardText, undefined, [
      { text: dialogs.cancel, style: 'cancel' },
      { text: dialogs.discard, style: 'destructive', onPress: onDiscard },
    ]),
  showDeleteAlert: (onDelete: () => void, title: string = dialogs.deleteText, message?: string) =>
    showAlert(title, message, [
      { text: dialogs.cancel, style: 'cancel' },
      { text: dialogs.delete, style: 'destructive', onPress: onDelete },
    ]),
  unableToSaveAlert: () => showAlert(dialogs.errorSave, dialogs.errorSaveValidation, [{ text: dialogs.ok }]),
  notInstalledAlert: () =>
    showAlert('Could not open the app', 'Unfortunately the app is not installed. Please install the app first.', [
      { text: dialogs.ok, style: 'cancel' },
    ]),
};
