import { StyleSheet, View } from 'react-native';
import { os } from '@/platform/os';
import { Label } from '@/ui/components/Label';
import { ListItem } from '@/ui/components/list/ListItem';
import { ItemValue } from '@/ui/components/list/ListParts';
import { ListTouchable } from '@/ui/components/list/ListTouchable';
import { GrayLabel } from '@/ui/components/measures/GrayLabel';
import {
  DATE_MODE,
  DATE_TIME_MODE,
  picker,
  TIME_MODE,
  type PickerConfig,
} from '@/ui/components/picker/nativeDatePicker';
import { FINGER, Touchable } from '@/ui/components/Touchable';
import { dayjs, DisplayDateFormat, type Dayjs } from '@/ui/format/day';
import { colors } from '@/ui/theme/colors';

interface Props {
  title: string;
  value: Dayjs;
  valid?: boolean;
  /** The pickers open at its midnight. */
  startDate: string;
  onChange: (value: Dayjs) => void;
}

/** A day and a time of day. iOS asks for both at once, other phones for one after the other. */
export function TimeRow({ title, value, valid = true, startDate, onChange }: Props) {
  const ask = (mode: PickerConfig['mode'], toValue: (picked: Dayjs) => Dayjs) => () =>
    picker(dayjs(startDate).startOf('day'), (picked) => onChange(toValue(picked)), { mode });
  const label = <GrayLabel text={title} style={!valid && styles.invalid} />;
  if (os === 'ios') {
    const text = value.format('DD MMM YYYY, h:mm a');
    return (
      <ListTouchable accessibilityLabel={`${title}: ${text}`} onPress={ask(DATE_TIME_MODE, (picked) => picked)}>
        <ListItem>
          <View style={styles.row}>
            {label}
            <ItemValue noMargin text={text} />
          </View>
        </ListItem>
      </ListTouchable>
    );
  }
  const part = (name: string, text: string, onPress: () => void) => (
    <Touchable accessibilityLabel={`${title}, ${name}: ${text}`} onPress={onPress} style={styles.part}>
      <Label style={styles.value}>{text}</Label>
    </Touchable>
  );
  const withTime = (day: Dayjs, time: Dayjs) => day.startOf('day').hour(time.hour()).minute(time.minute());
  return (
    <ListItem>
      <View style={styles.row}>
        {label}
        <View style={styles.parts}>
          {part(
            'date',
            `${value.format(DisplayDateFormat)},`,
            ask(DATE_MODE, (picked) => withTime(picked, value)),
          )}
          {part(
            'time',
            value.format('HH:mm'),
            ask(TIME_MODE, (picked) => withTime(value, picked)),
          )}
        </View>
      </View>
    </ListItem>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  invalid: { color: colors.inputError },
  parts: { flexDirection: 'row', gap: 4 },
  part: { minWidth: FINGER, minHeight: FINGER, alignItems: 'center', justifyContent: 'center' },
  value: { fontSize: 16, color: colors.dark },
});
