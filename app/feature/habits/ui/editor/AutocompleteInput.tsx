import { useState } from 'react';
import { Keyboard, StyleSheet, useWindowDimensions, View } from 'react-native';
import { getAppBarHeight } from '@/navigation/bar/measures';
import { KEEPS_FOCUS, TextInput } from '@/platform/textInput';
import { KeyboardListener } from '@/ui/components/keyboard/keyboard';
import { FAMILIES } from '@/ui/components/Label';
import { ListItem } from '@/ui/components/list/ListItem';
import { ListDivider, ListTitle } from '@/ui/components/list/ListParts';
import { ListTouchable } from '@/ui/components/list/ListTouchable';
import { FlatList } from '@/ui/components/scrolling';
import { FOCUS_INSIDE } from '@/ui/components/Touchable';
import { colors } from '@/ui/theme/colors';

interface Props {
  label: string;
  value: string;
  /** What may be chosen in place of typing it. */
  names: readonly string[];
  placeholder?: string;
  maxLength?: number;
  editable?: boolean;
  /** From the top of the window to what belongs to the field. */
  heightBeforeDropdown?: number;
  /** Of a typed text, or of the one that was chosen. */
  onChange: (text: string) => void;
}

const FIELD_HEIGHT = 48;

/** A field under which the names that were used before are offered. */
export function AutocompleteInput({
  label,
  value,
  names,
  placeholder,
  maxLength,
  editable = true,
  heightBeforeDropdown = 0,
  onChange,
}: Props) {
  const windowHeight = Math.round(useWindowDimensions().height);
  /** Null while the list is closed. All names show until something is typed. */
  const [filter, setFilter] = useState<string | null>(null);
  /** Null until it has come. From then on the window of a browser ends there. */
  const [keyboardTop, setKeyboardTop] = useState<number | null>(null);
  const maxHeight =
    keyboardTop === null
      ? windowHeight / 3
      : keyboardTop - getAppBarHeight(false) - FIELD_HEIGHT - heightBeforeDropdown;

  const choose = (name: string) => {
    onChange(name);
    setFilter(null);
    Keyboard.dismiss();
  };
  const shown = filter === null ? [] : names.filter((name) => name.toLowerCase().includes(filter.toLowerCase()));
  return (
    <View>
      <KeyboardListener onShow={({ height }) => setKeyboardTop(windowHeight - height)} />
      <TextInput
        accessibilityLabel={label}
        value={value}
        editable={editable}
        maxLength={maxLength}
        placeholder={placeholder}
        placeholderTextColor={colors.grayAluminium}
        onFocus={() => setFilter((old) => old ?? '')}
        onBlur={() => setFilter(null)}
        onChangeText={(text) => {
          setFilter(text);
          onChange(text);
        }}
        style={[styles.field, FOCUS_INSIDE, !editable && styles.locked]}
      />
      {shown.length > 0 && (
        <View {...KEEPS_FOCUS} style={{ maxHeight }}>
          <ListDivider />
          <FlatList
            data={shown}
            keyboardShouldPersistTaps="always"
            keyExtractor={(name) => name}
            ItemSeparatorComponent={Separator}
            renderItem={({ item: name }) => (
              <ListTouchable onPress={() => choose(name)}>
                <ListItem>
                  <ListTitle>{name}</ListTitle>
                </ListItem>
              </ListTouchable>
            )}
          />
        </View>
      )}
    </View>
  );
}

const Separator = () => <ListDivider offset={20} />;

const styles = StyleSheet.create({
  field: {
    height: FIELD_HEIGHT,
    paddingHorizontal: 16,
    fontFamily: FAMILIES.regular,
    fontSize: 17,
    color: colors.dark,
    backgroundColor: colors.white,
  },
  locked: { color: colors.gray },
});
