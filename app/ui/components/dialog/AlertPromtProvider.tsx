import { useEffect, useState } from 'react';
import { Keyboard, StyleSheet, TextInput, View } from 'react-native';
import { onBackButton } from '../../../platform/backButton';
import { os } from '../../../platform/os';
import { appStrings } from '../../texts/appStrings';
import { colors } from '../../theme/colors';
import { useTheme } from '../../theme/theme';
import { FAMILIES, Label } from '../Label';
import { Touchable } from '../Touchable';
import { AlertEmitter, type AlertRequest, type DialogButton, type PromptRequest } from './alertPrompt';

interface Open {
  request: AlertRequest | PromptRequest;
  value: string | undefined;
}

const isPrompt = (request: Open['request']): request is PromptRequest => 'validator' in request;
const isRecord = (value: unknown) => typeof value === 'object' && value !== null;

const isValid = ({ request, value }: Open) => !isPrompt(request) || request.validator(value ?? '');

interface ShownButton extends DialogButton {
  isBold: boolean;
}

/** A request without a list has the buttons "Cancel" and "Ok"; a list that holds anything but buttons gives none. */
function buttonsOf({ callbackOrButtons }: AlertRequest): ShownButton[] {
  if (Array.isArray(callbackOrButtons)) {
    return callbackOrButtons.every(isRecord)
      ? callbackOrButtons.map((button) => ({ ...button, isBold: button.style === 'cancel' }))
      : [];
  }
  const onPress = callbackOrButtons ?? undefined;
  return [
    { text: appStrings.dialogs.cancel, style: 'cancel', isBold: false },
    { text: appStrings.dialogs.ok, onPress, disableAble: true, isBold: true },
  ];
}

/** The one host of the app's own dialogs. Neither a tap outside nor the back button closes them. */
export function AlertPromtProvider() {
  const { primaryColor } = useTheme();
  const [open, setOpen] = useState<Open | null>(null);
  const isOpen = open !== null;
  useEffect(() => {
    const subscriptions = [
      AlertEmitter.on('prompt', (request) => setOpen({ request, value: request.defaultValue })),
      AlertEmitter.on('alert', (request) => setOpen({ request, value: undefined })),
      AlertEmitter.on('dismiss', () => setOpen(null)),
    ];
    return () => subscriptions.forEach((unsubscribe) => unsubscribe());
  }, []);
  useEffect(() => (isOpen ? onBackButton(() => true) : undefined), [isOpen]);
  if (!open) return null;

  const { request, value } = open;
  const canConfirm = isValid(open);
  const buttons = buttonsOf(request);
  const press = ({ onPress }: DialogButton) => {
    Keyboard.dismiss();
    setOpen(null);
    onPress?.(value);
  };
  /** The keyboard's key confirms where only one button can be meant. */
  const submit = () => {
    const [button, ...others] = buttons.filter(({ style }) => style !== 'cancel' && style !== 'destructive');
    if (canConfirm && button && others.length === 0) press(button);
  };
  const colorOf = ({ disableAble, style, text }: ShownButton) => {
    if (disableAble && !canConfirm) return colors.gray2;
    if (style === 'destructive') return colors.delete;
    const isPlainCancel = !Array.isArray(request.callbackOrButtons) && text === appStrings.dialogs.cancel;
    return os === 'android' && !isPlainCancel ? primaryColor : colors.lightBlue;
  };
  return (
    <View style={styles.dim}>
      <View role="alertdialog" aria-modal aria-label={request.title} style={styles.box}>
        <Label style={styles.title}>{request.title}</Label>
        {request.message ? <Label style={styles.message}>{request.message}</Label> : null}
        {isPrompt(request) && (
          <TextInput
            key={request.title}
            autoFocus
            aria-label={request.placeholder || request.title}
            placeholder={request.placeholder}
            placeholderTextColor={colors.grayAluminium}
            underlineColorAndroid={colors.gray}
            value={value}
            onChangeText={(text) => setOpen({ request, value: text })}
            onSubmitEditing={submit}
            submitBehavior="submit"
            style={styles.input}
          />
        )}
        <View style={styles.buttons}>
          {buttons.map((button) => (
            <Touchable
              key={button.text}
              disabled={button.disableAble === true && !canConfirm}
              onPress={() => press(button)}
              style={styles.button}
            >
              <Label fontWeight={button.isBold ? 'bold' : 'regular'} style={{ fontSize: 17, color: colorOf(button) }}>
                {button.text}
              </Label>
            </Touchable>
          ))}
        </View>
      </View>
    </View>
  );
}

const isIos = os === 'ios';

const styles = StyleSheet.create({
  dim: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.greyWithOpacity,
  },
  box: { width: 290, paddingTop: 20, borderRadius: isIos ? 14 : 4, backgroundColor: colors.white, overflow: 'hidden' },
  title: {
    marginHorizontal: 20,
    fontSize: 17,
    fontWeight: 'bold',
    color: colors.dark,
    textAlign: isIos ? 'center' : 'left',
  },
  message: {
    marginTop: 4,
    marginHorizontal: 20,
    fontSize: 14,
    lineHeight: 19,
    color: colors.dark,
    textAlign: isIos ? 'center' : 'left',
  },
  input: {
    minHeight: 40,
    marginTop: 16,
    marginHorizontal: 20,
    paddingHorizontal: 10,
    borderWidth: isIos ? 1 : 0,
    borderBottomWidth: 1,
    borderColor: colors.inputBorder,
    borderRadius: isIos ? 8 : 0,
    fontFamily: FAMILIES.regular,
    fontSize: 16,
    color: colors.dark,
  },
  buttons: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: isIos ? 'space-between' : 'flex-end',
    marginTop: 20,
    borderTopWidth: isIos ? StyleSheet.hairlineWidth : 0,
    borderColor: colors.lightGray,
  },
  button: {
    flexGrow: isIos ? 1 : 0,
    minHeight: 48,
    paddingHorizontal: 16,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
