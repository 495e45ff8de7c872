import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { useIsBusy } from '@/base/busy/useIsBusy';
import { loadingConsultation } from '@/feature/clientAdmin/model';
import * as User from '@/base/account/selectors';
import { useSave } from '@/base/saving/useSave';
import { NoteEditor } from '@/feature/notes/ui/NoteEditor';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { NavbarText } from '@/navigation/bar/items';
import { useKept } from '@/navigation/workflow/useKept';
import { Label } from '@/ui/components/Label';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { NullScreen } from '@/ui/components/nullscreen/NullScreen';
import { PageModal } from '@/ui/components/overlay/PageModal';
import { ScrollView } from '@/ui/components/scrolling';
import { useAppSelector } from '@/ui/store';
import { consultation as texts } from '@/ui/texts/clients';
import { colors } from '@/ui/theme/colors';
import { userGetConsultation, userSetConsultation } from '@/feature/clientAdmin/actions';
import { LeaveProfile, type ProfileTabProps } from '@/feature/profile/ui/LeaveProfile';

/** What the client told before the training began: one text, which trainers may change. */
export function Consultation({ id, mode, isShown }: ProfileTabProps & { isShown: boolean }) {
  const dispatch = useDispatch();
  /** Undefined before it was loaded, null when the service has none. */
  const stored = useAppSelector((state) => state.user.userConsulation[id]);
  const inProgress = useIsBusy(loadingConsultation(id));
  const isOnline = useAppSelector((state) => state.connectivityState.connectivityInfo);
  const name = useAppSelector((state) => User.userName(User.profileById(state, id) ?? {}));
  const [isEditing, setEditing] = useKept('isConsultationOpen', false);
  // Offline nothing is asked for.
  const [hasBegun, setBegun] = useState(false);
  if (!hasBegun && (inProgress || !isOnline)) setBegun(true);
  const hasFailed = hasBegun && !inProgress && stored === undefined;
  const load = () => dispatch(userGetConsultation(id));

  const close = () => setEditing(false);
  // What is saved takes the place of everything, also of what the client has filled in since this page was opened.
  const { save: loadThenEdit } = useSave(() => setEditing(isShown));
  return (
    <View style={styles.page}>
      <Header
        {...buildHeaderProps({
          headerTitle: name,
          headerTitleReplaceable: false,
          disabled: inProgress,
          headerLeft: <LeaveProfile mode={mode} />,
          headerRight: typeof stored === 'string' && (
            <NavbarText
              text={stored === '' ? texts.add : texts.edit}
              onPress={() => loadThenEdit(userGetConsultation(id))}
            />
          ),
        })}
      />
      {hasFailed ? (
        <NullScreen onRetry={load} />
      ) : stored === '' ? (
        <NullScreen type="emptyForm" />
      ) : (
        <ScrollView>
          <Label selectable style={styles.text}>
            {stored}
          </Label>
        </ScrollView>
      )}
      <LoadingOverlay inProgress={inProgress} />
      <PageModal label="Consultation" visible={isEditing && typeof stored === 'string'} onRequestClose={close}>
        <ConsultationEditor id={id} name={name} old={stored ?? ''} onClose={close} />
      </PageModal>
    </View>
  );
}

interface EditorProps {
  id: number;
  name: string;
  old: string;
  onClose: () => void;
}

function ConsultationEditor({ id, name, old, onClose }: EditorProps) {
  const { save, isSaving } = useSave(onClose);
  return (
    <NoteEditor
      title={name}
      placeholder=""
      value={old}
      isShared
      // Also none at all.
      validator={null}
      isSaving={isSaving}
      closeNoteEditor={onClose}
      saveNote={(text) => save(userSetConsultation(id, text))}
    />
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  text: { padding: 16, fontSize: 16, lineHeight: 22, color: colors.dark },
});
