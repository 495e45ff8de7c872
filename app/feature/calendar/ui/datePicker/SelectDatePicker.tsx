import { useState, type ComponentType } from 'react';
import { StyleSheet } from 'react-native';
import { PrimaryText } from '@/navigation/bar/items';
import { PickerCalendar, type CalendarDayProps } from '@/ui/components/calendar/PickerCalendar';
import { Label } from '@/ui/components/Label';
import { useToday } from '@/ui/components/useToday';
import { datePicker, selectPicker as texts } from '@/ui/texts/dialogs';
import { colors } from '@/ui/theme/colors';
import { markChosen } from './model';
import { PickerPage, type PickerProps } from './PickerPage';

export interface SelectProps {
  /** Shows a hint above the calendar. */
  subtitle?: boolean;
  selectButton?: string;
  /** In place of the calendar's own day cell. */
  dayComponent?: ComponentType<CalendarDayProps>;
  /** Gets the one chosen day. */
  onDatesPicked: (dates: string[]) => void;
  title?: string;
}

export function SelectDatePicker({
  subtitle = true,
  selectButton = texts.select,
  dayComponent,
  onDatesPicked,
  title,
  onRequestClose,
}: SelectProps & PickerProps) {
  const [chosen, setChosen] = useState<string[]>([]);
  const select = () => {
    onDatesPicked(chosen);
    onRequestClose();
  };
  return (
    <PickerPage
      title={title || texts.title}
      cancelText={datePicker.cancel}
      confirmButton={<PrimaryText text={selectButton} disabled={chosen.length === 0} onPress={select} />}
      onRequestClose={onRequestClose}
    >
      {subtitle && <Label style={styles.hint}>{texts.subheader}</Label>}
      <PickerCalendar
        current={useToday()}
        markedDates={markChosen(chosen)}
        dayComponent={dayComponent}
        onDayPress={({ dateString }) => setChosen(chosen.includes(dateString) ? [] : [dateString])}
      />
    </PickerPage>
  );
}

const styles = StyleSheet.create({
  hint: {
    padding: 10,
    fontSize: 17,
    textAlign: 'center',
    color: colors.grayAluminium,
    backgroundColor: colors.white,
  },
});
