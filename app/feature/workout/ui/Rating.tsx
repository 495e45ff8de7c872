import { useRef, useState } from 'react';
import { StyleSheet, View, type TextInput } from 'react-native';
import { useDispatch, useStore } from 'react-redux';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { HideTalkingHead } from '@/base/talkingHead/TalkingHeadHold';
import { useIsBusy } from '@/base/busy/useIsBusy';
import { busyWorkout } from '@/feature/workout/selectors';
import { BackButton } from '@/navigation/bar/items';
import type { ScreenProps } from '@/navigation/model';
import { useWorkflowRoute } from '@/navigation/workflow/useWorkflowRoute';
import type { RootState } from '@/root/types';
import { PrimaryButton } from '@/ui/components/Button';
import { KeyboardListener, KeyboardSpacer } from '@/ui/components/keyboard/keyboard';
import { Label } from '@/ui/components/Label';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { ScrollView } from '@/ui/components/scrolling';
import { Slider } from '@/ui/components/sheet/Slider';
import { TextButton } from '@/ui/components/TextButton';
import { TextField } from '@/ui/components/texts';
import { useBackButton } from '@/ui/components/useBackButton';
import { rpe } from '@/ui/texts/summary';
import { colors } from '@/ui/theme/colors';
import { rpeCancel, rpeDone, saveRpe } from '../actions';

type Status = keyof typeof colors.RPEstatuses;
const MAX_LENGTH = 150;

/** Asks how hard a workout was. Whoever goes back has not saved it yet, and finds what was said again. */
export default function Rating({ params: { attachTo = 0, data } }: ScreenProps<'RPE'>) {
  const dispatch = useDispatch();
  const { top, bottom } = useSafeAreaInsets();
  const inProgress = useIsBusy(busyWorkout(attachTo));
  useWorkflowRoute();
  const store = useStore<RootState>();
  // Its own: once the workout is saved the store forgets it, and the page still shows for a while.
  const [said, setSaid] = useState(() => ({ value: 1, comment: '', ...store.getState().rpe[attachTo] }));
  const { value, comment } = said;
  const step = value - 1;
  const say = (more: Partial<typeof said>) => {
    const now = { value, comment, ...more };
    setSaid(now);
    dispatch(saveRpe({ attachTo, ...now }));
  };
  const [isEditing, setEditing] = useState(false);
  const [isTyping, setTyping] = useState(false);
  const input = useRef<TextInput>(null);
  const cancel = () => dispatch(rpeCancel());
  useBackButton(cancel);
  const edit = () => {
    setEditing(true);
    input.current?.focus();
  };
  const isPreview = !isEditing;
  return (
    <KeyboardSpacer>
      <HideTalkingHead />
      <KeyboardListener onShow={() => setTyping(true)} onHide={() => setTyping(false)} />
      <View style={[styles.bar, { marginTop: top }]}>
        <BackButton color={colors.dark} onPress={cancel} />
      </View>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <Label role="heading" fontWeight="bold" style={styles.title}>
          {rpe.title}
        </Label>
        <Label
          aria-live="polite"
          fontWeight="bold"
          style={[styles.level, { color: colors.RPEstatuses[`status${step}` as Status] }]}
        >
          {rpe.statusText[step]?.toUpperCase()}
        </Label>
        <Slider
          accessibilityLabel="Difficulty"
          valueText={`${step + 1} of ${rpe.statusText.length}, ${rpe.statusText[step]}`}
          value={step}
          minimumValue={0}
          maximumValue={rpe.statusText.length - 1}
          minimumTrackTintColor={colors.RPEstatuses[`status${step}` as Status]}
          onValueChange={(chosen) => say({ value: chosen + 1 })}
          style={styles.slider}
        />
        {isPreview && comment === '' && (
          <TextButton text="Tap to comment" textColor={colors.gray3} textSize={16} onPress={edit} />
        )}
        {isPreview && comment !== '' && (
          <>
            <Label style={styles.comment}>{comment}</Label>
            <TextButton text={rpe.editComment} textColor={colors.lightBlue} textSize={16} onPress={edit} />
          </>
        )}
        {isEditing && (
          <TextField
            ref={input}
            autoFocus
            accessibilityLabel={rpe.placeholder}
            placeholder={rpe.placeholder}
            placeholderTextColor={colors.gray3}
            multiline
            maxLength={MAX_LENGTH}
            spellCheck={false}
            submitBehavior="blurAndSubmit"
            value={comment}
            onChangeText={(text) => say({ comment: text })}
            onBlur={() => setEditing(false)}
            style={styles.input}
          />
        )}
      </ScrollView>
      {!isTyping && (
        <View style={[styles.button, { marginBottom: bottom }]}>
          <PrimaryButton
            text={rpe.submitButton}
            disabled={inProgress}
            onPress={() => data && dispatch(rpeDone({ attachTo, value, comment, data }))}
          />
        </View>
      )}
      <LoadingOverlay inProgress={inProgress} />
    </KeyboardSpacer>
  );
}

const styles = StyleSheet.create({
  bar: { height: 44, flexDirection: 'row', paddingHorizontal: 8 },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 24, gap: 24 },
  title: { fontSize: 28, lineHeight: 36, textAlign: 'center', color: colors.dark },
  level: { fontSize: 22, textAlign: 'center' },
  slider: { alignSelf: 'stretch' },
  comment: { maxWidth: 315, fontSize: 16, lineHeight: 22, textAlign: 'center', color: colors.dark },
  input: {
    width: 315,
    height: 90,
    padding: 8,
    borderWidth: 1,
    borderRadius: 6,
    borderColor: colors.gray6,
    fontSize: 16,
    textAlignVertical: 'top',
    color: colors.dark,
  },
  button: { alignItems: 'center', paddingBottom: 32 },
});
