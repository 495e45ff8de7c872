import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, Easing, Image, StyleSheet, useWindowDimensions } from 'react-native';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { NavbarText, PrimaryText } from '@/navigation/bar/items';
import { timing, useAnimatedValue } from '@/ui/components/animate';
import { commonAlerts } from '@/ui/components/dialog/commonAlerts';
import { KeyboardSpacer } from '@/ui/components/keyboard/keyboard';
import { Label } from '@/ui/components/Label';
import { MultilineInput } from '@/ui/components/noteEditor/MultilineInput';
import { noteEditorImages } from '@/ui/components/noteEditor/noteEditorImages';
import { Touchable } from '@/ui/components/Touchable';
import { useBackButton } from '@/ui/components/useBackButton';
import { isNotEmpty, type Validator } from '@/ui/format/validators';
import { navbar } from '@/ui/texts/dialogs';
import { colors } from '@/ui/theme/colors';
import { useTheme } from '@/ui/theme/theme';

interface Props {
  title?: string;
  placeholder?: string;
  /** The text to start with. */
  value?: string;
  /** Lets the user pin the note, in place of a title. */
  showFlag?: boolean;
  isFlagged?: boolean;
  toggleFlag?: () => void;
  /** The text is sent, not saved. */
  isEmail?: boolean;
  /** Slides in from below, and out again. */
  animate?: boolean;
  /** Null accepts every text. */
  validator?: Validator | null;
  /** Closed without saving. Its owner takes the editor away in either case. */
  closeNoteEditor: () => void;
  /** Gets the text as it was typed. */
  saveNote: (text: string) => void;
}

/** A page for one long text, drawn over a screen. */
export function NoteEditor({
  title = 'Add Notes',
  placeholder = 'Type notes here',
  value: oldText = '',
  showFlag = false,
  isFlagged = false,
  toggleFlag,
  isEmail = false,
  animate = false,
  validator = isNotEmpty,
  closeNoteEditor,
  saveNote,
}: Props) {
  const { height } = useWindowDimensions();
  const [text, setText] = useState(oldText);
  const [isSaving, setSaving] = useState(false);
  const shown = useAnimatedValue(animate ? 0 : 1);
  const slide = (to: 0 | 1) => timing(shown, to, 300, Easing.linear);
  const leave = (then: () => void) => {
    if (animate) slide(0).start(({ finished }) => finished && then());
    else then();
  };
  const open = useEffectEvent(() => animate && slide(1).start());
  useEffect(() => void open(), []);

  const cancel = () => {
    if (isSaving) return;
    if (text === oldText) leave(closeNoteEditor);
    else commonAlerts.showDiscardAlert(() => leave(closeNoteEditor));
  };
  useBackButton(cancel);

  const save = () => {
    setSaving(true);
    leave(() => saveNote(text));
  };
  const isAccepted = !validator || validator(text);
  const translateY = shown.interpolate({ inputRange: [0, 1], outputRange: [height, 0] });
  return (
    <Animated.View style={[styles.page, { transform: [{ translateY }] }]}>
      <Header
        {...buildHeaderProps({
          headerTitle: showFlag ? <PinToggle isFlagged={isFlagged} onPress={() => toggleFlag?.()} /> : title,
          headerTitleReplaceable: false,
          headerLeft: <NavbarText text={navbar.cancel} onPress={cancel} />,
          headerRight: (
            <PrimaryText text={isEmail ? navbar.send : navbar.save} disabled={isSaving || !isAccepted} onPress={save} />
          ),
        })}
      />
      <KeyboardSpacer>
        <MultilineInput
          autoFocus
          aria-label={title}
          value={text}
          onChangeText={setText}
          placeholder={placeholder}
          placeholderTextColor={colors.grayAluminium}
          underlineColorAndroid="transparent"
          textAlignVertical="top"
          style={styles.input}
        />
      </KeyboardSpacer>
    </Animated.View>
  );
}

function PinToggle({ isFlagged, onPress }: { isFlagged: boolean; onPress: () => void }) {
  const { color = colors.white } = useTheme().appBar.button.text;
  const { flagged, unflagged } = noteEditorImages;
  return (
    <Touchable role="switch" aria-checked={isFlagged} accessibilityLabel="Pinned" onPress={onPress} style={styles.pin}>
      <Image source={isFlagged ? flagged : unflagged} tintColor={color} style={styles.pinIcon} />
      <Label style={[styles.pinText, { color }]}>{isFlagged ? 'Pinned' : 'Unpinned'}</Label>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  page: { ...StyleSheet.absoluteFill, backgroundColor: colors.white },
  input: { flex: 1, fontSize: 16, lineHeight: 22, color: colors.dark, outlineStyle: 'solid', outlineWidth: 0 },
  pin: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 44 },
  pinIcon: { width: 24, height: 24 },
  pinText: { fontSize: 17, lineHeight: 22 },
});
