import { showAlert } from '@/platform/alert';
import { os } from '@/platform/os';
import { permissions } from '@/platform/permissions';
import type { PermissionKind, PermissionStatus } from '@/platform/permissions/types';
import { openAppSettings } from '@/platform/systemSettings';
import { dialogs, permission as texts } from './texts/dialogs';

const DENIED_TEXTS: { [Kind in PermissionKind]?: string } = {
  photo: texts.deninedPhotoText,
  camera: texts.deninedCameraText,
  microphone: texts.deninedMicrophoneText,
  notification: texts.notificationText,
};

const showSettingsAlert = (kind: PermissionKind) =>
  showAlert('', DENIED_TEXTS[kind] ?? `To grant Quellorand access to ${kind}, you need to open your settings`, [
    { text: texts.deniedOk, style: 'cancel' },
    { text: texts.deniedRetry, onPress: openAppSettings },
  ]);

/** `before` is how the permission stood when it was requested; nothing when the user had refused it once. */
type OnAnswer = (status: PermissionStatus, before?: PermissionStatus) => void;

async function ask(kind: PermissionKind, onAnswer: OnAnswer, before?: PermissionStatus): Promise<void> {
  const status = await permissions.ask(kind);
  if (status === 'authorized' || status === 'undetermined') onAnswer(status, before);
}

async function request(kind: PermissionKind, onAnswer: OnAnswer, callOnDenied = false): Promise<void> {
  const status = await permissions.check(kind);
  if (status === 'authorized') return onAnswer(status, status);
  const mayAsk = status === 'undetermined' || (status === 'denied' && os === 'android');
  if (!mayAsk) showSettingsAlert(kind);
  if (callOnDenied) onAnswer(status);
  if (mayAsk) await ask(kind, onAnswer, status === 'undetermined' ? status : undefined);
}

/**
 * Asks for a permission where it is needed, and calls back once it is there. A user who refused it before is shown the
 * way to the settings. With `callOnDenied` the callback also hears of a permission that is not there yet.
 */
export const requestPermission = {
  request: (kind: PermissionKind, onAnswer: OnAnswer, callOnDenied?: boolean): void =>
    void request(kind, onAnswer, callOnDenied),
  /** Android asks again who refused once: they read first what it is for. */
  requestExplained: (kind: PermissionKind, title: string, reason: string, onAnswer: OnAnswer): void =>
    void permissions.check(kind).then((status) => {
      const ask = () => requestPermission.request(kind, onAnswer);
      if (status === 'denied' && os === 'android') showAlert(title, reason, [{ text: dialogs.ok, onPress: ask }]);
      else ask();
    }),
  /** Android stores the picture among the user's photos: both permissions are needed there. */
  requestTakePhoto: (onAnswer: OnAnswer = () => undefined): void =>
    void request('camera', os === 'ios' ? onAnswer : () => requestPermission.request('photo', onAnswer)),
};

export const openSettingAction = openAppSettings;
