import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { NavbarText, PrimaryText } from '@/navigation/bar/items';
import { useKeptFields } from '@/navigation/workflow/useKept';
import { commonAlerts } from '@/ui/components/dialog/commonAlerts';
import { KeyboardSpacer } from '@/ui/components/keyboard/keyboard';
import { Label } from '@/ui/components/Label';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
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
  /** Others may change the text meanwhile: theirs shows as long as nothing is typed. */
  isShared?: boolean;
  /** Lets the user pin the note, in place of a title. */
  showFlag?: boolean;
  isFlagged?: boolean;
  toggleFlag?: () => void;
  /** The text is sent, not saved. */
  isEmail?: boolean;
  /** Null accepts every text. */
  validator?: Validator | null;
  /** The text is on its way, and stays here until it has arrived. */
  isSaving?: boolean;
  /** Closed without saving. Its owner takes the editor away in either case. */
  closeNoteEditor: () => void;
  /** Gets the text as it was typed. */
  saveNote: (text: string) => void;
}

/** A page for one long text. Over a screen it stands in a `PageModal`. */
export function NoteEditor({
  title = 'Add Notes',
  placeholder = 'Type notes here',
  value: oldText = '',
  isShared = false,
  showFlag = false,
  isFlagged = false,
  toggleFlag,
  isEmail = false,
  validator = isNotEmpty,
  isSaving = false,
  closeNoteEditor,
  saveNote,
}: Props) {
  // The owner may forget it while the editor slides away.
  const [first] = useState(oldText);
  const [{ text }, write] = useKeptFields('written', { text: isShared ? oldText : first });
  const cancel = () => (text === oldText ? closeNoteEditor() : commonAlerts.showDiscardAlert(closeNoteEditor));
  useBackButton(cancel);
  const isAccepted = !validator || validator(text);
  return (
    <View style={styles.page}>
      <Header
        {...buildHeaderProps({
          disabled: isSaving,
          headerTitle: showFlag ? <PinToggle isFlagged={isFlagged} onPress={() => toggleFlag?.()} /> : title,
          headerTitleReplaceable: false,
          headerLeft: <NavbarText text={navbar.cancel} onPress={cancel} />,
          headerRight: (
            <PrimaryText
              text={isEmail ? navbar.send : navbar.save}
              disabled={!isAccepted}
              onPress={() => saveNote(text)}
            />
          ),
        })}
      />
      <View style={styles.page}>
        <KeyboardSpacer>
          <MultilineInput
            autoFocus
            aria-label={title}
            value={text}
            onChangeText={(typed) => write({ text: typed })}
            placeholder={placeholder}
            placeholderTextColor={colors.grayAluminium}
            underlineColorAndroid="transparent"
            textAlignVertical="top"
            style={styles.input}
            editable={!isSaving}
          />
        </KeyboardSpacer>
        <LoadingOverlay inProgress={isSaving} />
      </View>
    </View>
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
  page: { flex: 1, backgroundColor: colors.white },
  input: { flex: 1, fontSize: 16, lineHeight: 22, color: colors.dark, outlineStyle: 'solid', outlineWidth: 0 },
  pin: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 44 },
  pinIcon: { width: 24, height: 24 },
  pinText: { fontSize: 17, lineHeight: 22 },
});
