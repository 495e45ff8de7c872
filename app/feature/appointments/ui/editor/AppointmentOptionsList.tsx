import { Fragment, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Label } from '@/ui/components/Label';
import { ListItem } from '@/ui/components/list/ListItem';
import { ListDivider, ListTitle } from '@/ui/components/list/ListParts';
import { ListSection } from '@/ui/components/list/ListSection';
import { DATE_MODE, picker } from '@/ui/components/picker/nativeDatePicker';
import { PickerModal } from '@/ui/components/picker/PickerModal';
import { TextLinkButton } from '@/ui/components/TextLinkButton';
import { dayjs } from '@/ui/format/day';
import { appt as texts } from '@/ui/texts/appointments';
import { colors } from '@/ui/theme/colors';
import { atOtherTime, onOtherDay } from '../../form';
import type { AppointmentOptions, OptionKey, OptionRow } from '../../options';

type Save = <Key extends OptionKey>(key: Key, value: AppointmentOptions[Key]) => void;

interface Props {
  options: AppointmentOptions;
  rows: readonly OptionRow[];
  onSave: Save;
  /** Several weekdays are chosen on a page of their own. */
  onChooseDays: () => void;
}

/** What kind of appointment, when, and how often. */
export const AppointmentOptionsList = ({ options, rows, onSave, onChooseDays }: Props) => (
  <View>
    <ListSection title="Options" />
    {rows.map((row, index) => (
      <Fragment key={row.ownKey}>
        {index > 0 && <ListDivider offset={16} />}
        <ListItem size="dynamic">
          <View style={styles.row}>
            <View style={styles.title}>
              <ListTitle>{row.title}</ListTitle>
            </View>
            <Value {...{ row, options, onSave, onChooseDays }} />
          </View>
        </ListItem>
      </Fragment>
    ))}
  </View>
);

/** Every quarter of an hour, "HH:mm". */
const START_TIMES = Array.from({ length: 96 }, (_, index) => {
  const time = dayjs('2000-01-01').minute(index * 15);
  return { value: time.format('HH:mm'), label: time.format('h:mm a') };
});

function Value({ row, options, onSave, onChooseDays }: Omit<Props, 'rows'> & { row: OptionRow }): ReactNode {
  const { ownKey, title, data } = row;
  if (ownKey === 'startTime') {
    const start = dayjs(options.startTime);
    const [day, time] = [start.format('DD MMM YYYY'), start.format('h:mma')];
    const chooseDay = () =>
      picker(start, (chosen) => onSave('startTime', onOtherDay(options, chosen)), {
        mode: DATE_MODE,
        saveButtonText: texts.apply,
        cancelButtonText: texts.cancel,
      });
    return (
      <View style={styles.start}>
        <TextLinkButton text={day} accessibilityLabel={`Start day, ${day}`} onPress={chooseDay} />
        <PickerModal
          touchable={false}
          data={START_TIMES}
          defaultValue={start.format('HH:mm')}
          onSave={(time) => onSave('startTime', atOtherTime(options, time))}
        >
          <TextLinkButton text={time} accessibilityLabel={`${title}, ${time}`} />
        </PickerModal>
      </View>
    );
  }
  if (ownKey === 'repeatOn') {
    const days = data.filter(({ id }) => options.repeatOn.includes(id)).map((day) => day.title.slice(0, 3));
    const text = days.join(', ') || 'Select days';
    return (
      <TextLinkButton
        text={text}
        accessibilityLabel={`${title}, ${text}`}
        textColor={colors.gray}
        onPress={onChooseDays}
        style={styles.value}
        textStyle={styles.valueText}
      />
    );
  }
  const chosen = data.find(({ id }) => id === options[ownKey])?.title ?? '';
  if (ownKey === 'duration') return <Label style={styles.fixed}>{chosen}</Label>;
  return (
    <PickerModal
      touchable={false}
      data={data.map(({ id, title: label }) => ({ value: id, label }))}
      defaultValue={options[ownKey]}
      onSave={(id) => onSave(ownKey, id)}
    >
      <TextLinkButton
        text={chosen}
        accessibilityLabel={`${title}, ${chosen}`}
        style={styles.value}
        textStyle={styles.valueText}
      />
    </PickerModal>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 16 },
  title: { flexShrink: 0 },
  value: { flexShrink: 1, paddingVertical: 4 },
  valueText: { textAlign: 'right' },
  start: { flexDirection: 'row', gap: 24 },
  fixed: { fontSize: 16, color: colors.gray },
});
