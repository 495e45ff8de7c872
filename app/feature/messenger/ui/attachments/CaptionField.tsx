import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { MarkedInput } from '@/platform/markedInput';
import { toFontStyle } from '@/ui/components/Label';
import { useAppSelector } from '@/ui/store';
import { messenger as texts } from '@/ui/texts/messenger';
import { colors } from '@/ui/theme/colors';
import { overrideBackspaceBehaviour, toMentionUser } from '../../mentions';
import { renderMentions } from '../composer/renderMentions';

/** Beside a file. */
export const LONGEST_CAPTION = 160;
const NOBODY: never[] = [];

interface Props {
  value: string;
  onChange: (text: string) => void;
  placeholder: string;
  /** Everybody is called, unless the user takes that out. */
  callsEveryone: boolean;
  maxLength?: number | undefined;
  autoFocus?: boolean;
}

/** A few words to what is posted. */
export function CaptionField({ value, onChange, placeholder, callsEveryone, maxLength, autoFocus = false }: Props) {
  const members =
    useAppSelector(({ userGroups, messenger }) => userGroups.members[messenger.threadInfo.id ?? 0]?.users) ?? NOBODY;
  const lastKey = useRef('');
  const selection = useRef({ start: 0, end: 0 });
  const change = (text: string) =>
    onChange((lastKey.current === 'Backspace' ? overrideBackspaceBehaviour(text, selection.current) : null) ?? text);
  return (
    <MarkedInput
      autoFocus={autoFocus}
      allowFontScaling={false}
      aria-label={placeholder}
      maxLength={maxLength}
      numberOfLines={10}
      value={value}
      parts={renderMentions(value, members.map(toMentionUser))}
      onChangeText={change}
      onFocus={() => value === '' && callsEveryone && onChange(`${texts.atEveryone} `)}
      onKeyPress={({ nativeEvent }) => {
        lastKey.current = nativeEvent.key;
      }}
      onSelectionChange={({ nativeEvent }) => {
        selection.current = nativeEvent.selection;
      }}
      placeholder={placeholder}
      placeholderTextColor={colors.grayAluminium}
      underlineColorAndroid="transparent"
      textAlignVertical="top"
      style={toFontStyle(styles.field, 'regular')}
    />
  );
}

const styles = StyleSheet.create({
  field: {
    flexGrow: 1,
    minHeight: 88,
    padding: 16,
    fontSize: 16,
    lineHeight: 22,
    color: colors.dark,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
});
