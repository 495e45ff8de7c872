import { NoteEditor } from '@/feature/notes/ui/NoteEditor';
import { useKept } from '@/navigation/workflow/useKept';
import { PageModal } from '@/ui/components/overlay/PageModal';
import { manageExercise as texts } from '@/ui/texts/workouts';
import type { EditedExercise } from '../../editorModel';
import { buildFilterItemsList } from '../../tags';
import { recordTypes } from '../../vocabulary';
import { askExerciseName } from './askExerciseName';
import { OptionSlideList } from './OptionSlideList';

type Values = Pick<EditedExercise, 'name' | 'recordType' | 'description'>;
type Text = 'name' | 'description';

/** The ways to change an exercise's own values. The screen draws `editor` on top while one is open. */
export function useExerciseEditors(exercise: Values, onChange: (change: Partial<Values>) => void) {
  const [open, setOpen] = useKept<'type' | 'instructions' | null>('editor', null);
  const [recordType, setRecordType] = useKept('recordType', exercise.recordType);
  /** What may not have been saved, though its editor has closed. */
  const [written, setWritten] = useKept<{ [Name in Text]?: { over: string; text: string } }>('written', {});
  const close = () => setOpen(null);
  const change = <Name extends keyof Values>(name: Name, value: Values[Name]) => {
    if (value !== exercise[name]) onChange({ [name]: value });
  };
  const write = (name: Text, text: string) => {
    setWritten({ ...written, [name]: { over: exercise[name], text } });
    change(name, text);
  };
  const textOf = (name: Text) => {
    const last = written[name];
    return last?.over === exercise[name] ? last.text : exercise[name];
  };
  return {
    onPressName: () => askExerciseName((name) => write('name', name), textOf('name')),
    onPressRecordType: () => {
      setRecordType(exercise.recordType);
      setOpen('type');
    },
    onPressInstructions: () => setOpen('instructions'),
    editor: (
      <>
        {open === 'type' && (
          <OptionSlideList
            title={recordTypes.title}
            options={buildFilterItemsList(recordType, recordTypes)}
            onPress={(value) => setRecordType(value as Values['recordType'])}
            onBack={() => {
              close();
              change('recordType', recordType);
            }}
          />
        )}
        <PageModal
          label={texts.options.instructions.editorTitle}
          visible={open === 'instructions'}
          onRequestClose={close}
        >
          <NoteEditor
            title={texts.options.instructions.editorTitle}
            placeholder={texts.options.instructions.placeholder}
            value={textOf('description')}
            closeNoteEditor={close}
            saveNote={(text) => {
              close();
              write('description', text);
            }}
          />
        </PageModal>
      </>
    ),
  };
}
