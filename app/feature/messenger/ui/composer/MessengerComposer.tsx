import { useImperativeHandle, useRef, type Ref } from 'react';
import { Image, StyleSheet, View, type ImageSourcePropType, type TextInput } from 'react-native';
import { takeFocus } from '@/platform/covering';
import { MarkedInput } from '@/platform/markedInput';
import { Label, toFontStyle } from '@/ui/components/Label';
import { TextLinkButton } from '@/ui/components/TextLinkButton';
import { FINGER, Touchable } from '@/ui/components/Touchable';
import { messenger as texts } from '@/ui/texts/messenger';
import { colors } from '@/ui/theme/colors';
import { useTheme } from '@/ui/theme/theme';
import type { MentionUser } from '../thread/rowModel';
import { composerImages } from './composerImages';
import { renderMentions } from './renderMentions';
import { useDraft } from './useDraft';

interface Selection {
  start: number;
  end: number;
}

export interface ComposerHandle {
  refGetComposerInput: () => string;
  /** Counts as typed. */
  refSetComposerInput: (text: string) => void;
  refGetInputCursorLocation: () => Selection;
  refFocusComposerInput: () => void;
  refBlurComposerInput: () => void;
}

interface Props {
  ref?: Ref<ComposerHandle>;
  /** Where a text that is not sent waits to be written on. */
  place?: string | undefined;
  /** False: the text has nobody to go to, and stays. */
  onClickSend: (text: string) => unknown;
  onClickCamera?: () => void;
  onClickImagePicker?: () => void;
  onClickAttach?: () => void;
  onClickShareProduct?: () => void;
  onClickMagicWand?: () => void;
  onClickAt?: () => void;
  onClickWODButton?: () => void;
  onFocus?: () => void;
  onKeyPress?: (key: string) => void;
  onInputChangeText?: (text: string) => void;
  onCancelEditing?: () => void;
  /** Each of several people gets the message alone; then names can stand for their own. */
  isSeparateGroupMessage?: boolean;
  isProductShareEnable?: boolean;
  isTrainer?: boolean;
  isGroupMessage?: boolean;
  /** People can be mentioned. */
  showAt?: boolean;
  /** Only words: for comments. */
  simpleMode?: boolean;
  editMode?: boolean;
  placeholder?: string;
  /** Who can be mentioned. */
  userList?: readonly MentionUser[];
  /** The message has a file, so it needs no words. */
  hasAttachment: boolean;
}

const LONGEST = 4000;

/** Behind what has just been typed or deleted. Phones tell the place before the text, browsers after it. */
function cursorAfter(before: string, after: string): Selection {
  const longest = Math.min(before.length, after.length);
  let same = 0;
  while (same < longest && before.at(-1 - same) === after.at(-1 - same)) same++;
  const end = after.length - same;
  return { start: end, end };
}

/** Where a message is written. It keeps the text; all else is the screen's. */
export function MessengerComposer({ ref, onClickSend, onInputChangeText, ...props }: Props) {
  const { simpleMode = false, editMode = false, showAt = false, isSeparateGroupMessage = false } = props;
  const { placeholder = texts.typeMessage, hasAttachment } = props;
  const [inputValue, setInputValue] = useDraft(props.place);
  const inputCursorLocation = useRef<Selection>({ start: 0, end: 0 });
  const field = useRef<TextInput>(null);

  const change = (text: string) => {
    inputCursorLocation.current = cursorAfter(inputValue, text);
    setInputValue(text);
    onInputChangeText?.(text);
  };
  useImperativeHandle(ref, () => ({
    refGetComposerInput: () => inputValue,
    refSetComposerInput: change,
    refGetInputCursorLocation: () => inputCursorLocation.current,
    refFocusComposerInput: () => field.current?.focus(),
    refBlurComposerInput: () => field.current?.blur(),
  }));

  const isEmpty = !hasAttachment && inputValue.trim() === '';
  const send = () => {
    if (isEmpty) return;
    if (onClickSend(inputValue) !== false) setInputValue('');
    // The button goes to sleep, and would take the focus along.
    if (field.current) takeFocus(field.current);
  };

  const icons = editMode
    ? []
    : ([
        ['Camera', composerImages.camera, props.onClickCamera, true],
        ['Gallery', composerImages.photos, props.onClickImagePicker, true],
        ['Attach a file', composerImages.attach, props.onClickAttach, true],
        ['Names', composerImages.magicWand, props.onClickMagicWand, isSeparateGroupMessage],
        ['Share a product', composerImages.product, props.onClickShareProduct, props.isProductShareEnable],
        ['Workout of the day', composerImages.wod, props.onClickWODButton, props.isTrainer && props.isGroupMessage],
      ] as const);
  return (
    <View style={styles.bar}>
      {editMode && (
        <View style={styles.editing}>
          <Label style={styles.editingText}>Editing message</Label>
          <TextLinkButton text={texts.cancel} onPress={props.onCancelEditing} />
        </View>
      )}
      <View style={styles.line}>
        <MarkedInput
          ref={field}
          allowFontScaling={false}
          maxLength={LONGEST}
          aria-label={placeholder}
          placeholder={placeholder}
          placeholderTextColor={colors.grayAluminium}
          value={inputValue}
          parts={showAt && !simpleMode ? renderMentions(inputValue, props.userList) : undefined}
          onChangeText={change}
          style={toFontStyle(styles.field, 'regular')}
          {...(!simpleMode && {
            onFocus: props.onFocus,
            onKeyPress: ({ nativeEvent }) => props.onKeyPress?.(nativeEvent.key),
            onSelectionChange: ({ nativeEvent }) => {
              inputCursorLocation.current = nativeEvent.selection;
            },
          })}
        />
        <SendButton isEditing={editMode} isDisabled={isEmpty} onPress={send} />
      </View>
      {!simpleMode && (
        <View style={styles.icons}>
          {showAt && <ComposerIcon label="Mention" icon={composerImages.mention} onPress={props.onClickAt} />}
          {icons.map(
            ([label, icon, onPress, isShown]) =>
              isShown && onPress && <ComposerIcon key={label} label={label} icon={icon} onPress={onPress} />,
          )}
        </View>
      )}
    </View>
  );
}

interface IconProps {
  label: string;
  icon: ImageSourcePropType;
  onPress?: (() => void) | undefined;
}
const ComposerIcon = ({ label, icon, onPress }: IconProps) => (
  <Touchable aria-label={label} onPress={onPress} style={styles.icon}>
    <Image source={icon} tintColor={colors.gray2} style={styles.picture} />
  </Touchable>
);

function SendButton({
  isEditing,
  isDisabled,
  onPress,
}: {
  isEditing: boolean;
  isDisabled: boolean;
  onPress: () => void;
}) {
  const { general, link } = useTheme().buttons;
  const backgroundColor = general.backgroundColor || colors.lightBlue;
  return (
    <Touchable
      aria-label={isEditing ? texts.save : 'Send'}
      aria-disabled={isDisabled}
      onPress={onPress}
      style={[styles.send, { backgroundColor }, isDisabled && styles.idle]}
    >
      <Image
        source={isEditing ? composerImages.save : composerImages.send}
        tintColor={isDisabled ? (link.text.disabledColor ?? colors.disabledLightBlue) : colors.white}
        style={styles.picture}
      />
    </Touchable>
  );
}

const LINE = 22;

const styles = StyleSheet.create({
  bar: {
    paddingHorizontal: 16,
    paddingTop: 8,
    paddingBottom: 4,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.lightGray2,
    backgroundColor: colors.white,
  },
  editing: {
    height: FINGER,
    marginTop: -8,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  editingText: { fontSize: 14, lineHeight: 18, color: colors.gray },
  line: { flexDirection: 'row', alignItems: 'flex-end', gap: 10 },
  field: {
    flex: 1,
    minHeight: FINGER,
    // Three lines; then it scrolls.
    maxHeight: 3 * LINE + 22,
    paddingHorizontal: 16,
    paddingVertical: 11,
    borderRadius: FINGER / 2,
    fontSize: 16,
    lineHeight: LINE,
    color: colors.dark,
    backgroundColor: colors.dashboardBg,
  },
  send: {
    width: FINGER,
    height: FINGER,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: FINGER / 2,
  },
  idle: { backgroundColor: colors.dashboardBg },
  icons: { flexDirection: 'row', marginHorizontal: -10 },
  icon: { width: FINGER, height: FINGER, alignItems: 'center', justifyContent: 'center' },
  picture: { width: 24, height: 24 },
});
