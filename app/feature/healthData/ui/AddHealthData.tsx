import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { DatePickerModal } from '@/feature/calendar/ui/datePicker/DatePickerModal';
import { useSave } from '@/base/saving/useSave';
import { HideTalkingHead } from '@/base/talkingHead/TalkingHeadHold';
import { navigateBack } from '@/navigation/actions';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { CloseButton, PrimaryText } from '@/navigation/bar/items';
import type { ScreenProps } from '@/navigation/model';
import { useKept, useKeptForm } from '@/navigation/workflow/useKept';
import { useClientID } from '@/navigation/useClientID';
import { os } from '@/platform/os';
import { commonAlerts } from '@/ui/components/dialog/commonAlerts';
import { Label } from '@/ui/components/Label';
import { ListItem } from '@/ui/components/list/ListItem';
import { ItemValue, ListDivider } from '@/ui/components/list/ListParts';
import { ListTouchable } from '@/ui/components/list/ListTouchable';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { GrayLabel } from '@/ui/components/measures/GrayLabel';
import { MeasureInput } from '@/ui/components/measures/MeasureInput';
import { ScrollView } from '@/ui/components/scrolling';
import { useBackButton } from '@/ui/components/useBackButton';
import { useToday } from '@/ui/components/useToday';
import { getDayLabel } from '@/ui/format/datetime';
import { APIDateTimeFormat, dayjs, type Dayjs } from '@/ui/format/day';
import { navbar } from '@/ui/texts/dialogs';
import { colors } from '@/ui/theme/colors';
import { addManualHealthData } from '../actions';
import { ADD_DESCRIPTION, getUnitByHealthDataType, isHealthDataType, TITLE } from '../kinds';
import { ENTRY_FIELDS, isNight, toEntryData } from '../manualEntry';
import { TYPE } from '../model';
import { PressureInput } from './PressureInput';
import { TimeRow } from './TimeRow';

const toText = (time: Dayjs) => time.format(APIDateTimeFormat);

/** A heart rate, a blood pressure or a night's sleep, entered by hand. */
export default function AddHealthData({ params }: ScreenProps<'AddHealthData'>) {
  const { type = '' } = params;
  const dispatch = useDispatch();
  const userID = useClientID();
  const today = useToday();
  const [date, setDate] = useKept('date', params.date);
  const [isPicking, setPicking] = useState(false);
  const [times, setTimes] = useKept('night', () => {
    const start = toText(os === 'ios' ? dayjs().startOf('day') : dayjs());
    return { bed: start, wakeUp: start };
  });
  const night = { bed: dayjs(times.bed), wakeUp: dayjs(times.wakeUp) };
  const { fields, values, isValid } = useKeptForm(ENTRY_FIELDS);
  const { restingHeartRate, systolic, diastolic } = fields;

  const close = () => dispatch(navigateBack());
  useBackButton(close);
  const { save, isSaving } = useSave(close);
  const isNightValid = isNight(night);
  const checkAndSave = () => {
    Keyboard.dismiss();
    const isEmpty = type !== TYPE.sleep && Object.values(values).every((value) => value === '');
    if (isEmpty) close();
    else if (!isValid || !isNightValid) commonAlerts.unableToSaveAlert();
    else save(addManualHealthData({ userID, type, date, source: 'manual', data: toEntryData(type, values, night) }));
  };
  const [title = '', description] = isHealthDataType(type) ? [TITLE[type], ADD_DESCRIPTION[type]] : [];
  const unit = getUnitByHealthDataType(type) ?? '';
  return (
    <View style={styles.page}>
      <HideTalkingHead />
      <Header
        {...buildHeaderProps({
          disabled: isSaving,
          headerTitle: title,
          headerLeft: <CloseButton disabled={isSaving} onPress={close} />,
          headerRight: <PrimaryText text={navbar.save} onPress={checkAndSave} />,
        })}
      />
      <View style={styles.page}>
        <ScrollView keyboardShouldPersistTaps="handled">
          {description !== undefined && (
            <>
              <Label style={styles.note}>{description}</Label>
              <ListDivider />
            </>
          )}
          {(type === TYPE.restingHeartRate || type === TYPE.bloodPressure) && (
            <>
              <ListTouchable accessibilityLabel={`Date: ${getDayLabel(date, today)}`} onPress={() => setPicking(true)}>
                <ListItem>
                  <View style={styles.row}>
                    <GrayLabel text="Date" />
                    <ItemValue noMargin text={getDayLabel(date, today)} />
                  </View>
                </ListItem>
              </ListTouchable>
              <ListDivider offset={16} />
            </>
          )}
          {type === TYPE.restingHeartRate && (
            <View style={styles.measure}>
              <MeasureInput
                title={title}
                unit={unit}
                value={restingHeartRate.value}
                valid={!restingHeartRate.hasError}
                onChangeText={restingHeartRate.onChangeText}
              />
            </View>
          )}
          {type === TYPE.bloodPressure && (
            <PressureInput title={title} unit={unit} systolic={systolic} diastolic={diastolic} />
          )}
          {type === TYPE.sleep && (
            <>
              <TimeRow
                title="Bed Time"
                value={night.bed}
                startDate={date}
                onChange={(bed) => setTimes({ ...times, bed: toText(bed) })}
              />
              <ListDivider offset={16} />
              <TimeRow
                title="Wake Up Time"
                valid={isNightValid}
                value={night.wakeUp}
                startDate={date}
                onChange={(wakeUp) => setTimes({ ...times, wakeUp: toText(wakeUp) })}
              />
            </>
          )}
          <ListDivider />
        </ScrollView>
        <LoadingOverlay inProgress={isSaving} />
      </View>
      <DatePickerModal
        mode="select"
        subtitle={false}
        visible={isPicking}
        onDatesPicked={([picked]) => picked && setDate(picked)}
        onRequestClose={() => setPicking(false)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  note: { padding: 16, fontSize: 14, lineHeight: 19, color: colors.gray, backgroundColor: colors.settingsBackground },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  measure: { minHeight: 48, justifyContent: 'center', paddingHorizontal: 16 },
});
