import { Keyboard, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { useSave } from '@/base/saving/useSave';
import { isDeepEqual } from '@/core/isDeepEqual';
import { HideTalkingHead } from '@/base/talkingHead/TalkingHeadHold';
import { NoteEditor } from '@/feature/notes/ui/NoteEditor';
import { navigateBack } from '@/navigation/actions';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { NavbarText, PrimaryText } from '@/navigation/bar/items';
import { useKept } from '@/navigation/workflow/useKept';
import { useWorkflowRoute } from '@/navigation/workflow/useWorkflowRoute';
import { commonAlerts } from '@/ui/components/dialog/commonAlerts';
import { DoubleTapGuard } from '@/ui/components/DoubleTapGuard';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { PageModal } from '@/ui/components/overlay/PageModal';
import { useBackButton } from '@/ui/components/useBackButton';
import { fms as texts } from '@/ui/texts/body';
import { navbar } from '@/ui/texts/dialogs';
import { colors } from '@/ui/theme/colors';
import { saveFMS } from '../actions';
import {
  convertResult,
  toEntries,
  withEntered,
  type FmsAssessment,
  type FmsEntries,
  type FmsTestResult,
} from '../model';
import { FmsResults, type ValueField } from './FmsResults';
import { ScorePicker, type ScoreInput } from './ScorePicker';

/** The value that is being chosen. */
interface Choosing {
  input: ScoreInput;
  test: string;
  field: ValueField;
}

interface Props {
  record: FmsAssessment;
  title: string;
}

/** Where the results of an assessment are entered. */
export function FmsForm({ record, title }: Props) {
  const dispatch = useDispatch();
  useWorkflowRoute();
  const [changed, setChanged] = useKept<FmsEntries>('exercises', {}, (entries, change) =>
    toEntries({ exercises: Object.values(entries).map((result) => convertResult(result, change)) }),
  );
  // The rest is as the service has it by now.
  const exercises = withEntered(toEntries(record), changed);
  const results = Object.values(exercises);
  const [picker, setPicker] = useKept<Choosing | null>('picker', null);
  const closePicker = () => setPicker(null);
  /** The test on which something is being written. */
  const [noteOf, setNoteOf] = useKept<string | null>('noteOf', null);
  const closeNote = () => setNoteOf(null);
  const enter = (test: string, result: Partial<FmsTestResult>) => {
    setChanged((old) => ({ ...old, [test]: { ...old[test], type: test, ...result } }));
    closePicker();
    closeNote();
  };

  const goBack = () => dispatch(navigateBack());
  const cancel = () => (isDeepEqual(results, record.exercises) ? goBack() : commonAlerts.showDiscardAlert(goBack));
  useBackButton(cancel);
  const { save, isSaving } = useSave(goBack);
  const saveResults = () => {
    Keyboard.dismiss();
    save(saveFMS(record, changed));
  };
  return (
    <View style={styles.page}>
      <HideTalkingHead />
      <Header
        {...buildHeaderProps({
          headerTitle: title,
          headerLeft: <NavbarText text={navbar.cancel} onPress={cancel} />,
          headerRight: <PrimaryText text={navbar.save} onPress={saveResults} />,
          disabled: isSaving,
        })}
      />
      <FmsResults
        type={record.type}
        results={exercises}
        editing={{
          onType: (test, field, text) => enter(test, { [field]: text }),
          onPick: (test, field, input) => {
            Keyboard.dismiss();
            setPicker({ test, field, input });
          },
          onNote: setNoteOf,
        }}
      />
      {picker && (
        <ScorePicker
          input={picker.input}
          onPick={(value) => enter(picker.test, { [picker.field]: value })}
          onClose={closePicker}
        />
      )}
      <PageModal label={texts.commentTitle} visible={noteOf !== null} onRequestClose={closeNote}>
        <NoteEditor
          title={texts.commentTitle}
          placeholder={texts.commentPlaceholder}
          value={(noteOf && exercises[noteOf]?.notes) || ''}
          closeNoteEditor={closeNote}
          saveNote={(notes) => noteOf && enter(noteOf, { notes })}
        />
      </PageModal>
      <LoadingOverlay inProgress={isSaving} />
      {/* It takes the place of "Add Stats Now". */}
      <DoubleTapGuard />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white } });
