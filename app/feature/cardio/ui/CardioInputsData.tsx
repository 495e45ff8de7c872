import { useRef, useState } from 'react';
import { Keyboard, StyleSheet, View, type TextInput } from 'react-native';
import { useDispatch } from 'react-redux';
import { useSave } from '@/base/saving/useSave';
import { convertMeasures } from '@/base/settings/convertMeasures';
import { unitsShort } from '@/base/settings/units';
import { isDeepEqual } from '@/core/isDeepEqual';
import { TIME_UNITS } from '@/core/units';
import { MissingItem } from '@/feature/calendar/ui/item/MissingItem';
import { useItemMenu } from '@/feature/calendar/ui/item/useItemMenu';
import { openComment } from '@/feature/comments/actions';
import { CommentButton } from '@/feature/comments/CommentButton';
import { numberOfComments } from '@/feature/comments/selectors';
import { openExerciseDetails } from '@/feature/exercises/actions';
import { HideTalkingHead } from '@/base/talkingHead/TalkingHeadHold';
import { navigateBack } from '@/navigation/actions';
import { navbarImages } from '@/navigation/bar/barImages';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { NavbarItem, NavbarText, PrimaryText } from '@/navigation/bar/items';
import type { ScreenProps } from '@/navigation/model';
import { useClientID } from '@/navigation/useClientID';
import { useKeptForm } from '@/navigation/workflow/useKept';
import { useWorkflowRoute } from '@/navigation/workflow/useWorkflowRoute';
import { commonAlerts } from '@/ui/components/dialog/commonAlerts';
import { DoubleTapGuard } from '@/ui/components/DoubleTapGuard';
import { KeyboardListener } from '@/ui/components/keyboard/keyboard';
import { Label } from '@/ui/components/Label';
import { ListDivider } from '@/ui/components/list/ListParts';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { ScrollView } from '@/ui/components/scrolling';
import { useBackButton } from '@/ui/components/useBackButton';
import { cardioImages } from '@/ui/media/cardioImages';
import { useAppSelector } from '@/ui/store';
import { moreMenu } from '@/ui/texts/moreMenu';
import { cardio as texts } from '@/ui/texts/tracking';
import { colors } from '@/ui/theme/colors';
import { deleteCardio, revertToScheduled, saveInputData } from '../actions';
import { describeInputs, toInputs, toSavedStats } from '../inputs';
import { CardioTypes, type CardioEntry } from '../model';
import { inputRows, type InputName } from '../rows';
import { formatUnitsByExercise } from '../stats';
import { CardioInfo } from './CardioInfo';
import { StatInput } from './StatInput';
import { useEntry } from './useEntry';

/** Where the results of a cardio session are typed in. */
export default function CardioInputsData({ params: { id, time } }: ScreenProps<'CardioInputsData'>) {
  const { entry, ...missing } = useEntry(id, true);
  if (!entry) return <MissingItem {...missing} title="Cardio" />;
  return <InputsForm entry={entry} measured={time} isBusy={missing.isBusy} />;
}

const LABELS: Partial<Record<InputName, string>> = {
  timeHours: 'Hours',
  timeMinutes: 'Minutes',
  timeoutSeconds: 'Seconds',
};

interface FormProps {
  entry: CardioEntry;
  measured: number | undefined;
  isBusy: boolean;
}

function InputsForm({ entry, measured, isBusy }: FormProps) {
  const dispatch = useDispatch();
  const { id, exerciseID, status, date, name } = entry;
  const { unitDistance } = useAppSelector(unitsShort);
  const shownUnit = formatUnitsByExercise({ unitDistance }, exerciseID).unitDistance;
  const userID = useClientID();
  const comments = useAppSelector((state) => numberOfComments(state, id));
  const [isTyping, setTyping] = useState(false);
  const [isDeleting, setDeleting] = useState(false);

  useWorkflowRoute();
  const { fields, values, first, isValid } = useKeptForm(
    describeInputs(toInputs(entry, unitDistance, measured), exerciseID),
    // A rower's metres stay what they are.
    (inputs, change) => (exerciseID === CardioTypes.rowing ? inputs : convertMeasures(inputs, change)),
  );
  const hasChanged = !isDeepEqual(values, first);
  const goBack = () => dispatch(navigateBack());
  const cancel = () => (measured || hasChanged ? commonAlerts.showDiscardAlert(goBack) : goBack());
  useBackButton(cancel);
  const { save, isSaving } = useSave(goBack);
  const rows = inputRows(exerciseID);
  const checkAndSave = () => {
    const typed = rows.filter(({ inputs }) => inputs.some((field) => values[field] !== first[field]));
    const results = {
      // The rest is as the service has it by now.
      ...toInputs(entry, unitDistance, measured),
      ...Object.fromEntries(typed.flatMap(({ inputs }) => inputs.map((field) => [field, values[field]]))),
    };
    if (isTyping) Keyboard.dismiss();
    else if (isValid) save(saveInputData(id, toSavedStats(results)));
    else commonAlerts.unableToSaveAlert();
  };
  const { showMenu, picker } = useItemMenu({
    item: { date, id, type: 'cardio' },
    others: [
      {
        option: moreMenu.revertToScheduled,
        action: () => save(revertToScheduled(id)),
        hide: status === 'scheduled',
      },
    ],
    onDelete: () => {
      setDeleting(true);
      dispatch(deleteCardio(id, userID));
    },
  });
  // Its own screen below loads after a restart, which need not keep anybody from typing.
  const isCovered = isSaving || (isDeleting && isBusy);

  const order = rows.flatMap(({ inputs }) => inputs);
  const boxes = useRef<Partial<Record<InputName, TextInput | null>>>({});
  const unitOf: Partial<Record<InputName, string>> = {
    timeHours: TIME_UNITS.unitHour,
    timeMinutes: TIME_UNITS.unitMin,
    timeoutSeconds: TIME_UNITS.unitSec,
    distance: shownUnit,
    speed: `${shownUnit}/h`,
  };
  const input = (field: InputName, title: string) => {
    const next = order[order.indexOf(field) + 1];
    const unit = unitOf[field];
    return (
      <StatInput
        key={field}
        ref={(box) => {
          boxes.current[field] = box;
        }}
        label={LABELS[field] ?? title}
        value={fields[field].value}
        {...(unit !== undefined && { unit })}
        isWhole={field === 'distance' && exerciseID === CardioTypes.rowing}
        onNext={next && (() => boxes.current[next]?.focus())}
        onChangeText={fields[field].onChangeText}
      />
    );
  };
  return (
    <View style={styles.page}>
      <HideTalkingHead />
      <KeyboardListener onShow={() => setTyping(true)} onHide={() => setTyping(false)} />
      {/* A second tap on "Done" is not meant for "Save", which takes its place. */}
      {!isTyping && <DoubleTapGuard />}
      <Header
        {...buildHeaderProps({
          headerTitle: '',
          headerLeft: <NavbarText text="CANCEL" disableInteraction={false} onPress={cancel} />,
          headerRight: (
            <>
              <NavbarItem
                icon={navbarImages.graph}
                label="Exercise details"
                onPress={() => dispatch(openExerciseDetails(exerciseID))}
              />
              <CommentButton
                count={comments}
                onPress={() =>
                  dispatch(openComment({ commentType: 'cardio', attachTo: id, attachToUser: userID, status }))
                }
              />
              <NavbarItem icon={navbarImages.more} label="More" onPress={showMenu} />
              <PrimaryText text={isTyping ? 'DONE' : 'SAVE'} onPress={checkAndSave} />
            </>
          ),
          disabled: isCovered,
        })}
      />
      <ScrollView automaticallyAdjustKeyboardInsets keyboardShouldPersistTaps="handled">
        <Label style={styles.banner}>{texts.banner}</Label>
        <ListDivider />
        <View style={styles.info}>
          <CardioInfo title={name} exerciseImage={cardioImages[exerciseID]} />
        </View>
        {rows.map(({ title, inputs }) => (
          <View key={title}>
            <View style={styles.row}>
              <Label style={[styles.title, inputs.some((field) => fields[field].hasError) && styles.wrong]}>
                {title}
              </Label>
              {inputs.map((field) => input(field, title))}
            </View>
            <ListDivider offset={16} />
          </View>
        ))}
      </ScrollView>
      {picker}
      <LoadingOverlay inProgress={isCovered} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  banner: { margin: 16, fontSize: 16, lineHeight: 22, textAlign: 'center', color: colors.dark },
  info: { marginVertical: 38 },
  row: { minHeight: 56, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16, gap: 8 },
  title: { flex: 1, fontSize: 16, color: colors.dark },
  wrong: { color: colors.inputError },
});
