import { useState, type ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { dayjs, type Dayjs } from '../../format/day';
import { DATE_MODE, MINUTE_INTERVAL, TIME_MODE, type PickerConfig } from './nativeDatePicker';
import { Wheel, type Option } from './Wheel';

interface Props {
  mode: PickerConfig['mode'];
  value: Dayjs;
  onChange: (value: Dayjs) => void;
}

const range = (first: number, last: number, step = 1) =>
  Array.from({ length: Math.floor((last - first) / step) + 1 }, (_, index) => first + index * step);
const toOptions = (numbers: number[], format: (value: number) => string = String): Option<number>[] =>
  numbers.map((value) => ({ value, label: format(value) }));

const MONTHS = toOptions(range(0, 11), (month) => dayjs(new Date(2000, month)).format('MMMM'));
const YEARS = toOptions(range(1900, dayjs().year() + 20));
const HOURS = toOptions(range(0, 11), (hour) => String(hour || 12));
const HALVES = toOptions([0, 12], (hour) => (hour === 0 ? 'AM' : 'PM'));

/** The steps, and whatever minute the value had. */
function minuteOptions(minute: number) {
  const minutes = new Set([...range(0, 59, MINUTE_INTERVAL), minute]);
  return toOptions(
    [...minutes].sort((a, b) => a - b),
    (value) => String(value).padStart(2, '0'),
  );
}

/** Wheels for a day, a time of day or both. */
export function DateWheels({ mode, value, onChange }: Props) {
  const [minutes] = useState(() => minuteOptions(value.minute()));
  const half = value.hour() < 12 ? 0 : 12;
  return (
    <>
      {mode !== TIME_MODE && (
        <View style={styles.row}>
          <NumberWheel
            label="Day"
            options={toOptions(range(1, value.daysInMonth()))}
            value={value.date()}
            onChange={(day) => onChange(value.date(day))}
          />
          <NumberWheel
            label="Month"
            width={1.6}
            options={MONTHS}
            value={value.month()}
            onChange={(month) => onChange(value.month(month))}
          />
          <NumberWheel
            label="Year"
            options={YEARS}
            value={value.year()}
            onChange={(year) => onChange(value.year(year))}
          />
        </View>
      )}
      {mode !== DATE_MODE && (
        <View style={styles.row}>
          <NumberWheel
            label="Hour"
            options={HOURS}
            value={value.hour() % 12}
            onChange={(hour) => onChange(value.hour(hour + half))}
          />
          <NumberWheel
            label="Minute"
            options={minutes}
            value={value.minute()}
            onChange={(minute) => onChange(value.minute(minute))}
          />
          <NumberWheel
            label="Half of the day"
            options={HALVES}
            value={half}
            onChange={(start) => onChange(value.hour((value.hour() % 12) + start))}
          />
        </View>
      )}
    </>
  );
}

/** Its width is a share of the row. */
const NumberWheel = ({ width = 1, ...wheel }: ComponentProps<typeof Wheel<number>> & { width?: number }) => (
  <View style={{ flex: width }}>
    <Wheel {...wheel} />
  </View>
);

const styles = StyleSheet.create({ row: { flexDirection: 'row' } });
