import { useContext, type ReactNode } from 'react';
import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { useDispatch } from 'react-redux';
import { formateFileDescription } from '@/feature/files/description';
import { Label } from '@/ui/components/Label';
import { ListItem } from '@/ui/components/list/ListItem';
import { ListOptionButton } from '@/ui/components/list/ListOptionButton';
import { ListTouchable } from '@/ui/components/list/ListTouchable';
import { buildActionSheet } from '@/ui/components/sheet/actionSheet';
import { useActionSheet } from '@/ui/components/sheet/ActionSheetProvider';
import { useNow } from '@/ui/components/useNow';
import { allNotesStrings, trainerNote } from '@/ui/texts/clients';
import { colors } from '@/ui/theme/colors';
import { deleteTrainerNote, saveTrainerNote } from '../actions';
import { noteType, type TrainerNote } from '../model';
import { NoteEditingContext, toDraft } from './noteEditing';
import { getNoteIcon } from './noteImages';

const { actionOptions } = allNotesStrings;

interface FrameProps {
  icon: ImageSourcePropType;
  isPinned?: boolean;
  onPress: () => void;
  children: ReactNode;
}

const Frame = ({ icon, isPinned = false, onPress, children }: FrameProps) => (
  <ListTouchable onPress={onPress}>
    <ListItem size="dynamic">
      <View style={styles.row}>
        <Image source={icon} aria-label={isPinned ? 'Pinned' : undefined} style={styles.icon} />
        {children}
      </View>
    </ListItem>
  </ListTouchable>
);

/** A note. A touch opens it in the editor. */
export function TrainerNoteRow({ item }: { item: TrainerNote }) {
  const { id, type, injury, content, attachData, createdBy, date } = item;
  const dispatch = useDispatch();
  const showSheet = useActionSheet();
  const { clientID, workoutID, edit } = useContext(NoteEditingContext);
  const draft = toDraft(item, workoutID);
  const showOptions = buildActionSheet(
    [
      { option: actionOptions.edit, action: () => edit(draft) },
      {
        option: injury ? actionOptions.unpin : actionOptions.pin,
        action: () => dispatch(saveTrainerNote(id, clientID, draft.attachTo, content, !injury)),
      },
      { option: actionOptions.delete, action: () => dispatch(deleteTrainerNote(id, clientID, draft.attachTo)) },
      { option: actionOptions.cancel },
    ],
    showSheet,
  );
  const name = type === noteType.general ? '' : (attachData?.name ?? '');
  const author = `${createdBy?.firstName ?? ''} ${createdBy?.lastName ?? ''}`.trim();
  const description = useNow((now) => formateFileDescription(author, date, now));
  return (
    <View>
      <Frame icon={getNoteIcon(type, injury)} isPinned={injury} onPress={() => edit(draft)}>
        <View style={[styles.text, styles.besideOptions]}>
          {name !== '' && (
            <Label numberOfLines={1} fontWeight="medium" style={styles.name}>
              {name}
            </Label>
          )}
          <Label numberOfLines={3} style={styles.content}>
            {content}
          </Label>
          <Label style={styles.detail}>{description}</Label>
        </View>
      </Frame>
      {/* Not inside the row's own button: screen readers find none there. */}
      <View style={styles.options}>
        <ListOptionButton buttonType="options" onPress={showOptions} />
      </View>
    </View>
  );
}

/** Stands in place of a workout's own note, and lets the trainer write it. */
export function MissingNoteRow({ workoutID }: { workoutID: number }) {
  const { edit } = useContext(NoteEditingContext);
  return (
    <Frame
      icon={getNoteIcon(noteType.workout, false)}
      onPress={() => edit({ noteID: null, content: '', attachTo: workoutID, injury: false })}
    >
      <View style={[styles.text, styles.invitation]}>
        <Label style={[styles.content, styles.invitationText]}>{trainerNote.nullScreen.content}</Label>
      </View>
    </Frame>
  );
}

/** Where the texts of a note begin. */
export const TEXT_OFFSET = 52;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingVertical: 12 },
  icon: { width: 24, height: 24, marginRight: 12 },
  text: { flex: 1, gap: 4 },
  name: { fontSize: 16, lineHeight: 22, color: colors.dark },
  content: { fontSize: 16, lineHeight: 22, color: colors.dark },
  detail: { fontSize: 13, lineHeight: 18, color: colors.gray3 },
  besideOptions: { marginRight: 30 },
  // Beside the first line: the button brings room above it.
  options: { position: 'absolute', top: -7, right: 16 },
  invitation: { minHeight: 196 },
  invitationText: { color: colors.grayAluminium },
});
