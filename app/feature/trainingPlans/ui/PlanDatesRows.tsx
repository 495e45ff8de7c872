import { StyleSheet } from 'react-native';
import { os } from '@/platform/os';
import { EditableSelectRow } from '@/ui/components/detail/EditableSelectRow';
import { Label } from '@/ui/components/Label';
import { ListDivider } from '@/ui/components/list/ListParts';
import { DATE_MODE, picker } from '@/ui/components/picker/nativeDatePicker';
import { PickerModal } from '@/ui/components/picker/PickerModal';
import { APIFormat, dayjs, DisplayDateFormat } from '@/ui/format/day';
import { dialogs } from '@/ui/texts/dialogs';
import { colors } from '@/ui/theme/colors';
import { changeDates, getLengthText, lengths, type DurationType, type PlanDates } from '../planForm';

const TYPES: { value: DurationType; label: string }[] = [
  { value: 'week', label: 'By Weeks' },
  { value: 'month', label: 'By Months' },
  { value: 'specificDate', label: 'Ends on a date' },
];

const toText = (date: string) => dayjs(date).format(DisplayDateFormat);

const pickDay = (day: string, onPick: (day: string) => void) =>
  picker(day, (picked) => onPick(picked.format(APIFormat)), {
    mode: DATE_MODE,
    saveButtonText: dialogs.save,
    cancelButtonText: dialogs.cancel,
  });

interface Props {
  dates: PlanDates;
  onChange: (dates: Partial<PlanDates>) => void;
}

/** When a phase begins, and how long it goes on. */
export function PlanDatesRows({ dates, onChange }: Props) {
  const { startDate, endDate, duration, durationType } = dates;
  const isPicked = durationType === 'specificDate';
  return (
    <>
      <EditableSelectRow
        editable
        title="Start"
        item={startDate}
        formateText={toText}
        onPress={() => pickDay(startDate, (day) => onChange(changeDates(dates, { startDate: day })))}
      />
      <ListDivider offset={16} />
      <PickerModal
        touchable={false}
        data={TYPES}
        defaultValue={durationType}
        onSave={(type) => onChange(changeDates(dates, { durationType: type }))}
      >
        <EditableSelectRow
          editable
          title="Duration"
          item={TYPES.find(({ value }) => value === durationType)?.label ?? ''}
        />
      </PickerModal>
      <ListDivider offset={16} />
      {isPicked ? (
        <EditableSelectRow
          editable
          title="Ends on"
          item={endDate}
          formateText={toText}
          onPress={() => pickDay(endDate, (day) => onChange({ endDate: day }))}
        />
      ) : (
        <>
          <PickerModal
            touchable={false}
            data={lengths[durationType].options.map((count) => ({
              value: count,
              // On iOS the unit stands beside the wheel.
              label: os === 'ios' ? String(count) : getLengthText(durationType, count),
            }))}
            unit={lengths[durationType].units}
            defaultValue={duration}
            onSave={(count) => onChange(changeDates(dates, { duration: count }))}
          >
            <EditableSelectRow editable title="Ends in" item={getLengthText(durationType, duration)} />
          </PickerModal>
          <ListDivider />
          <Label style={styles.end}>
            {`This training phase will end on ${dayjs(endDate).format(`${DisplayDateFormat} (dddd)`)}.`}
          </Label>
        </>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  end: { paddingHorizontal: 16, paddingVertical: 12, fontSize: 13, lineHeight: 18, color: colors.gray },
});
