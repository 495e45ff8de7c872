import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { NavbarText, PrimaryText } from '@/navigation/bar/items';
import { KeyboardSpacer } from '@/ui/components/keyboard/keyboard';
import { Label } from '@/ui/components/Label';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { MultilineInput } from '@/ui/components/noteEditor/MultilineInput';
import { NullScreen } from '@/ui/components/nullscreen/NullScreen';
import { ScrollView } from '@/ui/components/scrolling';
import { useAppSelector } from '@/ui/store';
import { consultation as texts } from '@/ui/texts/clients';
import { colors } from '@/ui/theme/colors';
import { userGetConsultation, userSetConsultation } from '@/feature/clientAdmin/actions';
import { LeaveProfile, type ProfileTabProps } from '@/feature/profile/ui/LeaveProfile';

/** What the client told before the training began: one text, which trainers may change. */
export function Consultation({ id, mode }: ProfileTabProps) {
  const dispatch = useDispatch();
  /** Undefined before it was loaded, null when the service has none. */
  const stored = useAppSelector((state) => state.user.userConsulation[id]);
  const inProgress = useAppSelector((state) => state.clientList.inProgress);
  const isOnline = useAppSelector((state) => state.connectivityState.connectivityInfo);
  const name = useAppSelector((state) => User.userName(User.profileById(state, id) ?? {}));
  const [isEditing, setEditing] = useState(false);
  const [text, setText] = useState(stored);

  const [lastStored, setLastStored] = useState(stored);
  if (stored !== lastStored) {
    setLastStored(stored);
    setText(stored);
  }
  const [wasInProgress, setWasInProgress] = useState(inProgress);
  if (inProgress !== wasInProgress) {
    setWasInProgress(inProgress);
    if (!inProgress) setEditing(false);
  }
  // Offline nothing is asked for.
  const [hasBegun, setBegun] = useState(false);
  if (!hasBegun && (inProgress || !isOnline)) setBegun(true);
  const hasFailed = hasBegun && !inProgress && stored === undefined;
  const load = () => dispatch(userGetConsultation(id));
  const loadFirst = useEffectEvent(load);
  useEffect(() => void loadFirst(), []);

  const cancel = () => {
    setText(stored);
    setEditing(false);
  };
  const hasText = typeof text === 'string';
  return (
    <View style={styles.page}>
      <Header
        {...buildHeaderProps({
          headerTitle: name,
          headerTitleReplaceable: false,
          disabled: inProgress,
          headerLeft: isEditing ? <NavbarText text={texts.cancel} onPress={cancel} /> : <LeaveProfile mode={mode} />,
          headerRight: isEditing ? (
            <PrimaryText text={texts.save} onPress={() => dispatch(userSetConsultation(id, text ?? ''))} />
          ) : (
            hasText && <NavbarText text={text === '' ? texts.add : texts.edit} onPress={() => setEditing(true)} />
          ),
        })}
      />
      {isEditing ? (
        <KeyboardSpacer>
          <MultilineInput
            autoFocus
            aria-label="Consultation"
            value={text ?? ''}
            onChangeText={setText}
            textAlignVertical="top"
            style={[styles.text, styles.input]}
          />
        </KeyboardSpacer>
      ) : hasFailed ? (
        <NullScreen onRetry={load} />
      ) : text === '' ? (
        <NullScreen type="emptyForm" />
      ) : (
        <ScrollView>
          <Label selectable style={[styles.text, styles.margin]}>
            {text}
          </Label>
        </ScrollView>
      )}
      <LoadingOverlay inProgress={inProgress} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  text: { fontSize: 16, lineHeight: 22, color: colors.dark },
  input: { flex: 1, outlineStyle: 'solid', outlineWidth: 0 },
  margin: { padding: 16 },
});
