import { useRef, useState } from 'react';
import { Keyboard, StyleSheet, View, type TextInput } from 'react-native';
import { useDispatch, useStore } from 'react-redux';
import { showInfo } from '@/base/alerts/actions';
import * as User from '@/base/account/selectors';
import { useSave } from '@/base/saving/useSave';
import { convertMeasures } from '@/base/settings/convertMeasures';
import { unitsShort } from '@/base/settings/units';
import { MissingItem } from '@/feature/calendar/ui/item/MissingItem';
import { openComment } from '@/feature/comments/actions';
import { CommentButton } from '@/feature/comments/CommentButton';
import { numberOfComments } from '@/feature/comments/selectors';
import { HideTalkingHead } from '@/base/talkingHead/TalkingHeadHold';
import { useProfileOf } from '@/feature/profile/ui/useProfileOf';
import { navigateBack } from '@/navigation/actions';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { NavbarText, PrimaryText } from '@/navigation/bar/items';
import type { ScreenProps } from '@/navigation/model';
import { useClientID } from '@/navigation/useClientID';
import { useKept, useKeptForm } from '@/navigation/workflow/useKept';
import type { RootState } from '@/root/types';
import { commonAlerts } from '@/ui/components/dialog/commonAlerts';
import { ListDivider } from '@/ui/components/list/ListParts';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { MeasureInput } from '@/ui/components/measures/MeasureInput';
import { MeasureValueRow } from '@/ui/components/measures/MeasureValueRow';
import { ThickDivider } from '@/ui/components/measures/ThickDivider';
import { PageModal } from '@/ui/components/overlay/PageModal';
import { ScrollView } from '@/ui/components/scrolling';
import { SideToggleButton } from '@/ui/components/SideToggleButton';
import { useBackButton } from '@/ui/components/useBackButton';
import { useToday } from '@/ui/components/useToday';
import { getDayLabel } from '@/ui/format/datetime';
import { useAppSelector } from '@/ui/store';
import { bodyStats as texts } from '@/ui/texts/body';
import { colors } from '@/ui/theme/colors';
import { saveBodyStats } from '../actions';
import { calculateBF3Site, calculateBF7Site, SEVEN_SITES } from '../caliper';
import {
  describeMeasures,
  hasChanged,
  LEFT,
  MEASURE_TITLES,
  ORDER,
  RIGHT,
  type MeasureField,
  type TypedMeasure,
} from '../form';
import { MEASURE_UNITS, sexOf, toWorkingMeasures, type BodyStatEntry, type WorkingMeasures } from '../model';
import { BodyPartImage } from './BodyPartImage';
import { CaliperPanel, type CaliperResult } from './caliperbodyfat/CaliperPanel';
import { MeasurementArea } from './MeasurementArea';
import { useEntry } from './useEntry';

type Props = ScreenProps<'BodyStats'>;

/** Where a day's body stats are entered. */
export default function BodyStats({ params }: Props) {
  const { id, date, isCreatedFromGraph = false } = params;
  const today = useToday();
  const { entry, isBusy, ...missing } = useEntry(id, true);
  if (entry) return <Form entry={entry} isCreatedFromGraph={isCreatedFromGraph} />;
  return <MissingItem {...missing} isBusy={isBusy} title={date ? getDayLabel(date, today) : texts.scheduledTitle} />;
}

interface FormProps {
  entry: BodyStatEntry;
  isCreatedFromGraph: boolean;
}

function Form({ entry, isCreatedFromGraph }: FormProps) {
  const dispatch = useDispatch();
  const today = useToday();
  const { id, date, status } = entry;
  const { unitWeight, unitBodystats } = useAppSelector(unitsShort);
  const userID = useClientID();
  const sex = sexOf(useProfileOf(userID));
  const age = useAppSelector((state) => User.age(state, userID));
  const comments = useAppSelector((state) => numberOfComments(state, id, 'bodyStats'));

  const stored = toWorkingMeasures(entry.bodyMeasures);
  const store = useStore<RootState>();
  const { form, fields, values, first, isValid } = useKeptForm(
    describeMeasures(stored, () => unitsShort(store.getState()).unitWeight),
    (texts, change) => convertMeasures(texts, change, MEASURE_UNITS),
  );
  const [skinfolds, setSkinfolds] = useKept<Partial<CaliperResult>>('skinfolds', {});
  const typed = Object.entries(values).filter(([name, text]) => text !== first[name as MeasureField]);
  // The rest is as the service has it by now.
  const measures: WorkingMeasures = { ...stored, ...skinfolds, ...Object.fromEntries(typed) };
  const [isCaliperOpen, setCaliperOpen] = useKept('isCaliperOpen', false);
  const [bodyPart, setBodyPart] = useState<string>();
  const [showRightSide, setRightSide] = useState(false);

  const goBack = () => dispatch(navigateBack());
  const { save, isSaving } = useSave(goBack);
  const cancel = () => {
    if (isCreatedFromGraph || !hasChanged(measures, stored)) goBack();
    else commonAlerts.showDiscardAlert(goBack);
  };
  useBackButton(cancel);
  const checkAndSave = () => {
    Keyboard.dismiss();
    form.setDirty(true);
    if (!hasChanged(measures, stored)) goBack();
    else if (isValid) {
      const { bodyMeasures: known } = entry;
      save(saveBodyStats({ ...entry, known, userID, bodyMeasures: measures, isCreatedFromGraph }));
    } else commonAlerts.unableToSaveAlert();
  };

  const openCaliper = () => {
    if (age !== null && sex !== null) setCaliperOpen(true);
    else dispatch(showInfo(texts.errorProfileTitle, texts.errorProfile));
  };
  const takeSkinfolds = (result: CaliperResult) => {
    const calculate = result.caliperMode === SEVEN_SITES ? calculateBF7Site : calculateBF3Site;
    setSkinfolds({ ...skinfolds, ...result });
    form.setState({ caliperBF: sex === null || age === null ? '' : calculate(sex, age, result) });
    setCaliperOpen(false);
  };

  const inputs = useRef<Partial<Record<TypedMeasure, TextInput | null>>>({});
  const input = (name: TypedMeasure, unit = unitBodystats) => (
    <MeasureInput
      ref={(field) => {
        inputs.current[name] = field;
      }}
      title={MEASURE_TITLES[name]}
      value={fields[name].value}
      unit={unit}
      valid={!fields[name].hasError}
      onChangeText={fields[name].onChangeText}
      onFocus={() => {
        setBodyPart(name);
        // The keys lead on to the other side, too.
        if (LEFT.includes(name)) setRightSide(false);
        else if (RIGHT.includes(name)) setRightSide(true);
      }}
      onSubmitEditing={() => inputs.current[ORDER[ORDER.indexOf(name) + 1] ?? name]?.focus()}
    />
  );
  const site = (name: TypedMeasure) => (
    <View key={name} style={name === 'rightThigh' && styles.apart}>
      {input(name)}
      <ListDivider />
    </View>
  );
  return (
    <View style={styles.page}>
      <HideTalkingHead />
      <Header
        {...buildHeaderProps({
          headerTitle: getDayLabel(date, today),
          headerLeft: <NavbarText text={texts.navigationBarCancelText} onPress={cancel} />,
          headerRight: (
            <>
              {status === 'tracked' && (
                <CommentButton
                  count={comments}
                  onPress={() =>
                    dispatch(openComment({ commentType: 'bodyStats', attachTo: id, attachToUser: userID, status }))
                  }
                />
              )}
              <PrimaryText text={texts.navigationBarSaveText} onPress={checkAndSave} />
            </>
          ),
          disabled: isSaving,
        })}
      />
      <ScrollView automaticallyAdjustKeyboardInsets keyboardShouldPersistTaps="handled">
        <View style={styles.row}>{input('bodyWeight', unitWeight)}</View>
        <ListDivider offset={16} />
        <View style={styles.row}>{input('bodyFatPercent', '%')}</View>
        <ListDivider offset={16} />
        <MeasureValueRow
          title="Caliper Body Fat %"
          value={fields.caliperBF.value}
          unit="%"
          valid={fields.caliperBF.isValid}
          disableGraphs={false}
          handlePress={openCaliper}
        />
        <ThickDivider />
        <View role="tablist" style={styles.sides}>
          <SideToggleButton text="Left Side" selected={!showRightSide} onPress={() => setRightSide(false)} />
          <SideToggleButton text="Right Side" selected={showRightSide} onPress={() => setRightSide(true)} />
        </View>
        <MeasurementArea
          showRightSide={showRightSide}
          left={<View style={styles.left}>{LEFT.map(site)}</View>}
          body={<BodyPartImage sex={sex} bodyPart={bodyPart} />}
          right={<View style={styles.right}>{RIGHT.map(site)}</View>}
        />
      </ScrollView>
      <PageModal label="Caliper Body Fat %" visible={isCaliperOpen} onRequestClose={() => setCaliperOpen(false)}>
        <CaliperPanel
          bodyMeasures={measures}
          unit="mm"
          sex={sex}
          onSave={takeSkinfolds}
          onClose={() => setCaliperOpen(false)}
        />
      </PageModal>
      <LoadingOverlay inProgress={isSaving} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  row: { paddingHorizontal: 16, paddingVertical: 2 },
  sides: { flexDirection: 'row', marginTop: 8, marginBottom: 8 },
  left: { paddingLeft: 16, paddingRight: 4 },
  right: { paddingLeft: 4, paddingRight: 16 },
  apart: { marginTop: 20 },
});
