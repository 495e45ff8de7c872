import { useEffect, useEffectEvent, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { useSave } from '@/base/saving/useSave';
import { useNewUnits } from '@/base/settings/useNewUnits';
import { isDeepEqual } from '@/core/isDeepEqual';
import { HideTalkingHead } from '@/base/talkingHead/TalkingHeadHold';
import { NoteEditor } from '@/feature/notes/ui/NoteEditor';
import { navigateBack } from '@/navigation/actions';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { NavbarText, PrimaryText } from '@/navigation/bar/items';
import { useWorkflow } from '@/navigation/workflow/useWorkflow';
import { commonAlerts } from '@/ui/components/dialog/commonAlerts';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { PageModal } from '@/ui/components/overlay/PageModal';
import { useBackButton } from '@/ui/components/useBackButton';
import { fms as texts } from '@/ui/texts/body';
import { navbar } from '@/ui/texts/dialogs';
import { colors } from '@/ui/theme/colors';
import { saveFMS } from '../actions';
import { convertResult, toEntries, withEntry, type FmsAssessment, type FmsEntries, type FmsTestResult } from '../model';
import { FmsResults, type ValueField } from './FmsResults';
import { ScorePicker, type ScoreInput } from './ScorePicker';

/** What outlives the app. */
interface Work {
  exercises: FmsEntries;
  /** The value that is being chosen. */
  picker: { input: ScoreInput; test: string; field: ValueField } | null;
  /** The test on which something is being written. */
  noteOf: string | null;
}

interface Props {
  record: FmsAssessment;
  title: string;
  inProgress: boolean;
}

/** Where the results of an assessment are entered. */
export function FmsForm({ record, title, inProgress }: Props) {
  const dispatch = useDispatch();
  const { saved, save: keep } = useWorkflow<Work>();
  const [work, setWork] = useState<Work>(() => ({
    exercises: toEntries(record),
    picker: null,
    noteOf: null,
    ...saved,
  }));
  const { exercises, picker, noteOf } = work;
  const results = Object.values(exercises);
  const change = (changes: Partial<Work>) => setWork((old) => ({ ...old, ...changes }));
  useNewUnits(
    (now) => change({ exercises: toEntries({ exercises: results.map((result) => convertResult(result, now)) }) }),
    saved?.units,
  );
  const keepWork = useEffectEvent(() => keep(work));
  useEffect(() => keepWork(), [work]);

  const enter = (test: string, result: Partial<FmsTestResult>) =>
    setWork((old) => ({ ...old, exercises: withEntry(old.exercises, test, result), picker: null, noteOf: null }));

  const goBack = () => dispatch(navigateBack());
  const cancel = () => (isDeepEqual(results, record.exercises) ? goBack() : commonAlerts.showDiscardAlert(goBack));
  useBackButton(cancel);
  const { save, isSaving } = useSave(goBack);
  const isBusy = inProgress || isSaving;
  const saveResults = () => {
    Keyboard.dismiss();
    save(saveFMS({ ...record, exercises: results }));
  };
  const closeNote = () => change({ noteOf: null });
  return (
    <View style={styles.page}>
      <HideTalkingHead />
      <Header
        {...buildHeaderProps({
          headerTitle: title,
          headerLeft: <NavbarText text={navbar.cancel} onPress={cancel} />,
          headerRight: <PrimaryText text={navbar.save} onPress={saveResults} />,
          disabled: isBusy,
        })}
      />
      <FmsResults
        type={record.type}
        results={exercises}
        editing={{
          onType: (test, field, text) => enter(test, { [field]: text }),
          onPick: (test, field, input) => {
            Keyboard.dismiss();
            change({ picker: { test, field, input } });
          },
          onNote: (test) => change({ noteOf: test }),
        }}
      />
      {picker && (
        <ScorePicker
          input={picker.input}
          onPick={(value) => enter(picker.test, { [picker.field]: value })}
          onClose={() => change({ picker: null })}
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
      <LoadingOverlay inProgress={isBusy} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white } });
