import { memo, useEffect, useEffectEvent, useImperativeHandle, useRef, useState, type Ref } from 'react';
import { Image, StyleSheet, View, type ImageSourcePropType, type TextInput } from 'react-native';
import { Pressable } from '@/platform/pressable';
import { KEEPS_FOCUS } from '@/platform/textInput';
import { Label } from '@/ui/components/Label';
import { chipsImages } from '@/ui/components/searchBar/chipsImages';
import { TextField } from '@/ui/components/texts';
import { Touchable } from '@/ui/components/Touchable';
import { clientPickerStrings } from '@/ui/texts/clients';
import { colors } from '@/ui/theme/colors';
import { ProfileImage } from '@/feature/profile/ui/ProfileImage';

export interface Chip {
  id: number;
  /** The person's name. Without one the chip is not drawn. */
  text: string;
  profileIconUrl?: string | null | undefined;
}

export interface ChipsInputHandle {
  /** Shortens a long row of chips, when the user is done with the field. */
  combineChips: () => void;
  clearValue: (refocus?: boolean) => void;
  forceInputFocus: () => void;
}

interface Props {
  ref?: Ref<ChipsInputHandle>;
  data?: readonly Chip[];
  /** Null for none. */
  inputIcon?: ImageSourcePropType | null;
  autofocus?: boolean;
  /** Done with the field, the user sees one chip that stands for all. Nobody can be removed meanwhile. */
  collapsible?: boolean;
  /** The field shows who was chosen, and no touch changes anything. */
  isFixed?: boolean;
  onRemove: (id: number) => void;
  onChange: (text: string) => void;
  onFocusInput?: () => void;
  onBlurInput?: () => void;
  /** The text has lost the focus, for whatever reason. */
  onBlur?: () => void;
}

/** More chips than these are combined. */
const MOST_CHIPS = 2;
/** While the user searches, the last chosen of a long list are shown, and as many more with each touch. */
const CHIPS_AT_ONCE = 30;
const NO_CHIPS: readonly Chip[] = [];

const LONGEST_NAME = 15;

/** "Ann Lee & 2 more..." */
function summaryOf(name: string, others: number): string {
  const start = name.slice(0, LONGEST_NAME);
  const isWhole = start === name;
  // Cut between two words, the name needs no dots.
  const shown = isWhole ? name : start.endsWith(' ') ? start.slice(0, -1) : `${start}...`;
  return `${shown} & ${others} more...`;
}

/** The chosen people as chips, and a field to search for more. */
export function ChipsInput({
  ref,
  data = NO_CHIPS,
  inputIcon = chipsImages.user,
  autofocus = true,
  collapsible = false,
  isFixed = false,
  onRemove,
  onChange,
  onFocusInput,
  onBlurInput,
  onBlur,
}: Props) {
  const input = useRef<TextInput>(null);
  const [value, setValue] = useState('');
  // Whoever comes back to people who were chosen before is done with the field.
  const [isInputShown, setInputShown] = useState(!collapsible || data.length === 0);
  const [limit, setLimit] = useState(CHIPS_AT_ONCE);
  const forceInputFocus = () => {
    onFocusInput?.();
    setInputShown(true);
    if (autofocus) input.current?.focus();
  };
  useImperativeHandle(ref, () => ({
    combineChips() {
      onBlurInput?.();
      if (data.length > 0) setInputShown(false);
    },
    clearValue(refocus = false) {
      if (refocus) forceInputFocus();
      setValue('');
    },
    forceInputFocus,
  }));
  const tellFocus = useEffectEvent(() => {
    if (isInputShown) onFocusInput?.();
  });
  useEffect(() => tellFocus(), []);

  const isCollapsed = collapsible && !isInputShown;
  const isCombined = !collapsible && !isInputShown && data.length > MOST_CHIPS;
  const hidden = isCombined ? 0 : Math.max(data.length - limit, 0);
  const [first, second] = data;
  if (isCollapsed && first) {
    const text = data.length > 1 ? summaryOf(first.text, data.length - 1) : first.text;
    return (
      <Pressable role="button" aria-label={text} disabled={isFixed} onPress={forceInputFocus} style={styles.field}>
        <ChipView {...first} text={text} />
      </Pressable>
    );
  }
  return (
    <Pressable accessible={false} focusable={false} disabled={isFixed} onPress={forceInputFocus} style={styles.field}>
      {inputIcon && <Image source={inputIcon} style={styles.icon} />}
      {hidden > 0 && (
        <Touchable
          accessibilityLabel={`Show more of the ${hidden} others`}
          onPress={() => setLimit(limit + CHIPS_AT_ONCE)}
        >
          <View style={[styles.chip, styles.more]}>
            <Label style={styles.name}>{`& ${hidden} more...`}</Label>
          </View>
        </Touchable>
      )}
      {(isCombined ? data.slice(0, 1) : data.slice(hidden)).map((chip) => (
        <ChipView key={chip.id} {...chip} onRemove={isFixed ? undefined : onRemove} />
      ))}
      {isCombined && (
        <View style={styles.chip}>
          <ProfileImage size="small" profileIconUrl={second?.profileIconUrl} />
          <Label style={styles.name}>{`& ${data.length - 1} more...`}</Label>
        </View>
      )}
      {isInputShown && !isFixed && (
        <TextField
          ref={input}
          autoFocus={autofocus}
          aria-label={clientPickerStrings.input.placeholder}
          placeholder={data.length === 0 ? clientPickerStrings.input.placeholder : ''}
          placeholderTextColor={colors.grayAluminium}
          underlineColorAndroid="transparent"
          autoCorrect={false}
          value={value}
          onChangeText={(text) => {
            setValue(text);
            onChange(text);
          }}
          onFocus={onFocusInput}
          onBlur={onBlur}
          style={styles.input}
        />
      )}
    </Pressable>
  );
}

const ChipView = memo(({ id, text, profileIconUrl, onRemove }: Chip & { onRemove?: Props['onRemove'] | undefined }) =>
  text === '' ? null : (
    <View {...KEEPS_FOCUS} style={styles.chip}>
      <ProfileImage size="small" profileIconUrl={profileIconUrl} />
      <Label numberOfLines={1} style={styles.name}>
        {text}
      </Label>
      {onRemove && (
        <Touchable accessibilityLabel={`Remove ${text}`} hitSlop={14} onPress={() => onRemove(id)}>
          <Image source={chipsImages.close} style={styles.close} />
        </Touchable>
      )}
    </View>
  ),
);

const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: 8,
    rowGap: 10,
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.lightGray,
    backgroundColor: colors.white,
  },
  icon: { width: 20, height: 20 },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    height: 34,
    maxWidth: '100%',
    paddingLeft: 3,
    paddingRight: 10,
    borderRadius: 17,
    backgroundColor: colors.accentTint,
  },
  more: { paddingLeft: 10 },
  name: { flexShrink: 1, maxWidth: 250, fontSize: 16, color: colors.dark },
  close: { width: 16, height: 16 },
  input: {
    flex: 1,
    minWidth: 80,
    height: 34,
    padding: 0,
    fontSize: 14,
    color: colors.dark,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
});
