import { Keyboard, StyleSheet, View } from 'react-native';
import { os } from '@/platform/os';
import { dialogs } from '../../texts/dialogs';
import { colors } from '../../theme/colors';
import { useTheme } from '../../theme/theme';
import { Label } from '../Label';
import { Layer } from '../overlay/Layer';
import { ScrollView } from '../scrolling';
import { TextField } from '../texts';
import { Touchable } from '../Touchable';
import { useBackButton } from '../useBackButton';
import type { AlertRequest, DialogButton, PromptRequest } from './alertPrompt';

export interface Open {
  id: string;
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
    { text: dialogs.cancel, style: 'cancel', isBold: false },
    { text: dialogs.ok, onPress, disableAble: true, isBold: true },
  ];
}

const isIos = os === 'ios';

interface Props extends Open {
  keyboardHeight: number;
  onChange: (open: Open | null) => void;
}

/**
 * Above everything else, in the part of the page that the keyboard leaves free. Neither a tap outside nor the back button
 * closes it.
 */
export function Dialog({ onChange, keyboardHeight, ...open }: Props) {
  const { primaryColor } = useTheme();
  useBackButton(() => undefined);
  const { request, value } = open;
  const canConfirm = isValid(open);
  const buttons = buttonsOf(request);
  const isColumn = isIos && buttons.length > 2;
  const press = ({ onPress }: DialogButton) => {
    Keyboard.dismiss();
    // First, or a dialog that the callback raises would be closed at once.
    onChange(null);
    onPress?.(value);
  };
  /** The keyboard's key confirms where only one button can be meant. */
  const submit = () => {
    const [button, ...others] = buttons.filter(({ style }) => style !== 'cancel' && style !== 'destructive');
    if (canConfirm && button && others.length === 0) press(button);
  };
  const isBlocked = ({ disableAble }: ShownButton) => disableAble === true && !canConfirm;
  const colorOf = (button: ShownButton) => {
    const { style, text } = button;
    if (isBlocked(button)) return colors.gray2;
    if (style === 'destructive') return colors.delete;
    const isPlainCancel = !Array.isArray(request.callbackOrButtons) && text === dialogs.cancel;
    return isIos || isPlainCancel ? colors.lightBlue : primaryColor;
  };
  return (
    <Layer role="alertdialog" aria-label={request.title} style={[styles.dim, { paddingBottom: keyboardHeight }]}>
      <View style={styles.box}>
        <ScrollView style={styles.texts}>
          <Label style={styles.title}>{request.title}</Label>
          {request.message ? <Label style={styles.message}>{request.message}</Label> : null}
        </ScrollView>
        {isPrompt(request) && (
          <TextField
            key={request.title}
            autoFocus
            aria-label={request.placeholder || request.title}
            placeholder={request.placeholder}
            placeholderTextColor={colors.grayAluminium}
            value={value}
            onChangeText={(text) => {
              onChange({ ...open, value: text });
              request.onType?.(text);
            }}
            onSubmitEditing={submit}
            submitBehavior="submit"
            style={styles.input}
          />
        )}
        <View style={[styles.buttons, isColumn && styles.column]}>
          {buttons.map((button, index) => (
            <Touchable
              key={button.text}
              disabled={isBlocked(button)}
              onPress={() => press(button)}
              style={[
                styles.button,
                isColumn && styles.inColumn,
                index > 0 && (isColumn ? styles.below : isIos && styles.beside),
              ]}
            >
              <Label
                fontWeight={button.isBold ? 'bold' : 'regular'}
                style={[styles.buttonText, { color: colorOf(button) }, isBlocked(button) && styles.blocked]}
              >
                {button.text}
              </Label>
            </Touchable>
          ))}
        </View>
      </View>
    </Layer>
  );
}

const styles = StyleSheet.create({
  dim: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.greyWithOpacity,
  },
  /** Only its texts give way on a small screen. */
  box: {
    width: 290,
    maxHeight: '90%',
    paddingTop: 20,
    borderRadius: isIos ? 14 : 4,
    backgroundColor: colors.white,
    overflow: 'hidden',
  },
  texts: { flexGrow: 0, flexShrink: 1 },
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
    minHeight: 44,
    marginTop: 16,
    marginHorizontal: 20,
    paddingHorizontal: 10,
    borderWidth: isIos ? 1 : 0,
    borderBottomWidth: 1,
    borderColor: isIos ? colors.inputBorder : colors.gray,
    borderRadius: isIos ? 8 : 0,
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
    flexShrink: 1,
    flexBasis: isIos ? 120 : 'auto',
    minHeight: 48,
    paddingHorizontal: 16,
    paddingVertical: 8,
    alignItems: 'center',
    justifyContent: 'center',
  },
  buttonText: { fontSize: 17, textAlign: 'center' },
  blocked: { opacity: 0.5 },
  column: { flexDirection: 'column' },
  inColumn: { flexBasis: 'auto' },
  beside: { borderLeftWidth: StyleSheet.hairlineWidth, borderColor: colors.lightGray },
  below: { borderTopWidth: StyleSheet.hairlineWidth, borderColor: colors.lightGray },
});
