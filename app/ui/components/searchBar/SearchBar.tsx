import { useImperativeHandle, useRef, useState, type Ref } from 'react';
import { Image, StyleSheet, View, type TextInput, type TextInputProps } from 'react-native';
import { imageTable } from '../../media/imageTable';
import { colors } from '../../theme/colors';
import { TextField } from '../texts';
import { FINGER, Touchable } from '../Touchable';

const searchBarImages = imageTable({
  search: require('./images/search.png'),
  clear: require('./images/clear.png'),
});

export interface SearchBarHandle {
  focus: () => void;
  blur: () => void;
  clear: () => void;
}

interface Props extends Omit<TextInputProps, 'style'> {
  ref?: Ref<SearchBarHandle>;
}

/** The search field at the top of a list. */
export function SearchBar({ ref, value, defaultValue = '', onChangeText, onFocus, onBlur, ...input }: Props) {
  const field = useRef<TextInput>(null);
  const [typed, setTyped] = useState(defaultValue);
  const [hasFocus, setFocus] = useState(false);
  const change = (text: string) => {
    setTyped(text);
    onChangeText?.(text);
  };
  const clear = () => change('');
  useImperativeHandle(ref, () => ({
    focus: () => field.current?.focus(),
    blur: () => field.current?.blur(),
    clear,
  }));
  const text = value ?? typed;
  return (
    <View style={[styles.bar, hasFocus && styles.focus]}>
      <Image source={searchBarImages.search} style={styles.icon} />
      <TextField
        aria-label={input.placeholder}
        placeholderTextColor={colors.grayAluminium}
        underlineColorAndroid="transparent"
        autoCorrect={false}
        returnKeyType="search"
        {...input}
        ref={field}
        value={text}
        onChangeText={change}
        onFocus={(event) => {
          setFocus(true);
          onFocus?.(event);
        }}
        onBlur={(event) => {
          setFocus(false);
          onBlur?.(event);
        }}
        style={styles.input}
      />
      {text !== '' && (
        <Touchable accessibilityLabel="Clear" hitSlop={10} onPress={clear}>
          <Image source={searchBarImages.clear} style={styles.icon} />
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'stretch',
    gap: 12,
    height: FINGER,
    paddingHorizontal: 16,
    borderBottomWidth: 2,
    borderBottomColor: colors.transparent,
    backgroundColor: colors.white,
  },
  focus: { borderBottomColor: colors.lightBlue },
  icon: { width: 24, height: 24 },
  input: {
    flex: 1,
    // Browsers keep a field twenty letters wide.
    minWidth: 0,
    height: FINGER,
    // As high as a finger: it reaches over the line.
    marginBottom: -2,
    padding: 0,
    fontSize: 17,
    color: colors.dark,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
});
