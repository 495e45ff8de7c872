import { createEmitter } from '@/core/emitter';
import { isNotEmpty } from '../../format/validators';

export interface DialogButton {
  text: string;
  /** Called with the entered text. */
  onPress?: (value: string | undefined) => void;
  style?: 'cancel' | 'destructive' | undefined;
  /** Disabled while the entered text is not valid. */
  disableAble?: boolean;
}
type Callback = (value: string | undefined) => void;

export interface AlertRequest {
  title: string;
  message?: string | null | undefined;
  /** A function gives the buttons "Cancel" and "Ok". */
  callbackOrButtons?: Callback | DialogButton[] | null | undefined;
}
export interface PromptRequest extends AlertRequest {
  placeholder: string;
  defaultValue: string;
  validator: (value: string) => boolean;
  /** Hears of each change, for who keeps the text through a restart. */
  onType?: ((value: string) => void) | undefined;
}

export const AlertEmitter = createEmitter<{ prompt: PromptRequest; alert: AlertRequest; dismiss: undefined }>();

type Arguments = [title: string, message?: string | null, callbackOrButtons?: AlertRequest['callbackOrButtons']];

/** Raises the app's own dialog from anywhere. A new request replaces the open one, whose callbacks never run. */
export const alertPrompt = {
  prompt(
    ...[title, message, callbackOrButtons, options = {}]: [
      ...Arguments,
      options?: Partial<Pick<PromptRequest, 'placeholder' | 'defaultValue' | 'validator' | 'onType'>>,
    ]
  ): void {
    const { placeholder = '', defaultValue = '', validator = isNotEmpty, onType } = options;
    AlertEmitter.emit('prompt', { title, message, callbackOrButtons, placeholder, defaultValue, validator, onType });
  },
  alert(...[title, message, callbackOrButtons]: Arguments): void {
    AlertEmitter.emit('alert', { title, message, callbackOrButtons });
  },
  dismiss(): void {
    AlertEmitter.emit('dismiss');
  },
};
