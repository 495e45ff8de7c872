import { Keyboard } from 'react-native';
import { useDispatch } from 'react-redux';
import { useSave } from '@/base/saving/useSave';
import { NoteEditor } from '@/feature/notes/ui/NoteEditor';
import { navigateBack } from '@/navigation/actions';
import type { ScreenProps } from '@/navigation/model';
import { NavigationFocusEvents } from '@/navigation/NavigationFocusEvents';
import { readDeviceFacts } from '@/platform/deviceFacts';
import { zendeskEmail as texts } from '@/ui/texts/support';
import { sendEmailToZendesk } from '../actions';
import { buildTicket } from '../model';

/** Lets a user describe a problem with the app. */
export default function EmailAppSupport({ params: { subject } }: ScreenProps<'EmailAppSupport'>) {
  const dispatch = useDispatch();
  const { save, isSaving } = useSave(() => dispatch(navigateBack()));
  const send = async (note: string) => save(sendEmailToZendesk(buildTicket(note, await readDeviceFacts()), subject));
  return (
    <>
      <NavigationFocusEvents onWillBlur={Keyboard.dismiss} />
      <NoteEditor
        isEmail
        isSaving={isSaving}
        title={texts.noteTitle}
        placeholder={texts.notePlaceholder}
        closeNoteEditor={() => dispatch(navigateBack())}
        saveNote={(note) => void send(note)}
      />
    </>
  );
}
