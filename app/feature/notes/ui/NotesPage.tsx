import { useContext, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { useIsBusy } from '@/base/busy/useIsBusy';
import { useSave } from '@/base/saving/useSave';
import { PagedRows } from '@/base/pagedList/PagedRows';
import { RetryRow } from '@/base/pagedList/RetryRow';
import { usePages } from '@/base/pagedList/usePages';
import type { OpenMode } from '@/feature/profile/model';
import { useIsOnTop } from '@/navigation/focusEvents';
import { useKept } from '@/navigation/workflow/useKept';
import { ListDivider } from '@/ui/components/list/ListParts';
import { ListSection } from '@/ui/components/list/ListSection';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { NullScreen } from '@/ui/components/nullscreen/NullScreen';
import { PageModal } from '@/ui/components/overlay/PageModal';
import { useAppSelector } from '@/ui/store';
import { trainerNote as texts } from '@/ui/texts/clients';
import { colors } from '@/ui/theme/colors';
import * as actions from '../actions';
import { busyNotes, busyWorkoutNote, getShownNotes, noteType, type TrainerNote } from '../model';
import { NoteEditor } from './NoteEditor';
import { NoteEditingContext, type NoteDraft } from './noteEditing';
import { NoteHeader } from './NoteHeader';
import { MissingNoteRow, TEXT_OFFSET, TrainerNoteRow } from './TrainerNoteRow';

interface Props {
  /** The client. */
  id: number;
  /** The daily workout whose notes are shown; null for all notes of the client. */
  workoutID: number | null;
  mode: OpenMode;
}

const NEW: NoteDraft = { noteID: null, content: '', attachTo: null, injury: false };

/** What trainers wrote down about a client. */
export function NotesPage({ id, workoutID, mode }: Props) {
  const dispatch = useDispatch();
  const filter = useAppSelector((state) => state.notes.filter[0]);
  const isSearching = useAppSelector((state) => state.notes.searchTerm !== '');
  /** Undefined before it was loaded. */
  const workoutNote = useAppSelector((state) => (workoutID === null ? null : state.notes.workoutNote[workoutID]));
  const [text, setText] = useState<string | null>(null);
  /** What the editor was opened for. */
  const [draft, edit] = useKept<NoteDraft | null>('note', null);
  const close = () => edit(null);

  const load = useEffectEvent(() => {
    // A notification can lead here from another page of notes, whose search is still open.
    if (isSearching) dispatch(actions.resetNoteSearch());
    dispatch(filter ? actions.getFilteredNotes(id, workoutID, filter) : actions.getTrainerNotes(id));
    if (workoutID !== null) dispatch(actions.getTrainerNote(id, noteType.workout, workoutID));
  });
  const endSearch = useEffectEvent(() => {
    if (text) dispatch(actions.resetNoteSearch());
  });
  useEffect(() => {
    load();
    return () => endSearch();
  }, []);
  const isOnTop = useIsOnTop();
  const searchAgain = useEffectEvent(() => {
    if (text) dispatch(actions.getSearchedNotes(id, null, text));
  });
  // Such a page has ended the search of the one below.
  useEffect(() => {
    if (isOnTop && !isSearching) searchAgain();
  }, [isOnTop, isSearching]);

  return (
    <NoteEditingContext value={{ clientID: id, workoutID, edit }}>
      <View style={styles.page}>
        <NoteHeader
          clientID={id}
          mode={mode}
          text={text}
          onText={setText}
          onAdd={workoutID === null ? () => edit(NEW) : undefined}
        />
        {workoutID !== null && !isSearching && <WorkoutNote workoutID={workoutID} note={workoutNote} />}
        <NoteList id={id} workoutID={workoutID} workoutNote={workoutNote ?? null} typed={text ?? ''} />
        <PageModal label="Note" visible={draft !== null} onRequestClose={close}>
          <DraftEditor clientID={id} draft={draft ?? NEW} onClose={close} />
        </PageModal>
      </View>
    </NoteEditingContext>
  );
}

interface DraftProps {
  clientID: number;
  draft: NoteDraft;
  onClose: () => void;
}

function DraftEditor({ clientID, draft, onClose }: DraftProps) {
  const { noteID, attachTo, content } = draft;
  const [injury, setInjury] = useKept('pinned', draft.injury);
  const { save, isSaving } = useSave(onClose);
  return (
    <NoteEditor
      showFlag
      value={content}
      isFlagged={injury}
      toggleFlag={() => setInjury(!injury)}
      isSaving={isSaving}
      closeNoteEditor={onClose}
      saveNote={(text) => save(actions.saveTrainerNote(noteID, clientID, attachTo, text, injury))}
    />
  );
}

function WorkoutNote({ workoutID, note }: { workoutID: number; note: TrainerNote | null | undefined }) {
  const dispatch = useDispatch();
  const { clientID } = useContext(NoteEditingContext);
  const isLoading = useIsBusy(busyWorkoutNote(workoutID));
  const [hasBegun, setBegun] = useState(false);
  if (!hasBegun && isLoading) setBegun(true);
  // There may be one, which a new one would not replace.
  const hasFailed = hasBegun && !isLoading && note === undefined;
  const load = () => dispatch(actions.getTrainerNote(clientID, noteType.workout, workoutID));
  return (
    <View>
      <ListSection title={texts.header.workoutNote} />
      {hasFailed ? (
        <RetryRow onPress={load} />
      ) : note ? (
        <TrainerNoteRow item={note} />
      ) : (
        <MissingNoteRow workoutID={workoutID} />
      )}
      <ListSection title={texts.header.otherNotes} />
      <LoadingOverlay inProgress={isLoading} />
    </View>
  );
}

const NOTHING: TrainerNote[] = [];

interface ListProps extends Omit<Props, 'mode'> {
  workoutNote: TrainerNote | null;
  /** May not have been found yet, unlike the list's own term. */
  typed: string;
}

function NoteList({ id, workoutID, workoutNote, typed }: ListProps) {
  const dispatch = useDispatch();
  const list = useAppSelector((state) => getShownNotes(state.notes, id));
  const { loading, failed } = usePages(busyNotes(id));
  const searchTerm = useAppSelector((state) => state.notes.searchTerm);
  const filter = useAppSelector((state) => state.notes.filter[0]);
  const notes = list?.notes ?? NOTHING;
  const isComplete = list !== undefined && notes.length >= list.total;
  const rows = workoutNote ? notes.filter((note) => note.id !== workoutNote.id) : notes;
  const refresh = () => {
    if (typed) dispatch(actions.getSearchedNotes(id, workoutID, typed));
    // A filter whose notes have not come needs these.
    else if (filter && (!list || failed)) dispatch(actions.getFilteredNotes(id, workoutID, filter));
    else dispatch(actions.getTrainerNotes(id));
  };
  const title = searchTerm ? texts.header.searchResults : workoutID === null ? texts.header.mostRecentFirst : '';
  const isAlone = workoutNote !== null && !searchTerm;
  return (
    <View style={styles.page}>
      {title !== '' && rows.length > 0 && <ListSection title={title} />}
      <PagedRows
        rows={rows}
        foundBy={`${filter} ${searchTerm}`}
        Row={TrainerNoteRow}
        Separator={Separator}
        empty={<NullScreen type={isAlone ? 'workoutNotes' : 'trainerNotes'} />}
        isComplete={isComplete}
        loading={loading}
        failed={failed}
        mayExtend={list !== undefined}
        onRefresh={refresh}
        onExtend={() => dispatch(actions.getMoreTrainerNotes(id))}
      />
    </View>
  );
}

const Separator = () => <ListDivider offset={TEXT_OFFSET} />;

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white } });
