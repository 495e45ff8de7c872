import { useState } from 'react';
import { PrimaryText } from '@/navigation/bar/items';
import { showAlert } from '@/platform/alert';
import { PickerCalendar } from '@/ui/components/calendar/PickerCalendar';
import { useToday } from '@/ui/components/useToday';
import { formatMenuAddTitle } from '@/ui/format/dayTitles';
import { datePicker as texts } from '@/ui/texts/dialogs';
import { markAllowed, markChosen, markLocked, sortDays, toggleDay } from './model';
import { PickerPage, type PickerProps } from './PickerPage';

export interface PickProps {
  /** Days as "YYYY-MM-DD", all read when the picker opens. */
  dates: readonly string[];
  /** Scheduled, and not to be changed. */
  disabledDates?: readonly string[];
  /** The only days that a trainer may change. */
  selectableDates?: readonly string[];
  isTrainer?: boolean;
  openCurrentDate?: boolean;
  requireDate?: boolean;
  onDatesPicked: (dates: string[]) => void;
  title?: string;
}

const NO_DAYS: readonly string[] = [];

export function PickDatePicker({
  dates,
  disabledDates = NO_DAYS,
  selectableDates = NO_DAYS,
  isTrainer = false,
  openCurrentDate = false,
  requireDate = true,
  onDatesPicked,
  title,
  onRequestClose,
}: PickProps & PickerProps) {
  const today = useToday();
  const [chosen, setChosen] = useState(() => sortDays(dates));
  const [locked] = useState(disabledDates);
  const [allowed] = useState(selectableDates);
  const press = (day: string) => {
    if (locked.includes(day))
      showAlert(texts.disabledAlertTitle, texts.disabledAlertText, [{ text: texts.alertButton }]);
    else if (!isTrainer || allowed.includes(day)) setChosen(toggleDay(chosen, day));
  };
  const save = () => {
    if (requireDate && chosen.length === 0) {
      showAlert(texts.alertText, undefined, [{ text: texts.alertButton }]);
      return;
    }
    onDatesPicked(chosen);
    onRequestClose();
  };
  return (
    <PickerPage
      title={formatMenuAddTitle(chosen, today, title || texts.title)}
      cancelText={texts.cancel}
      confirmButton={<PrimaryText text={texts.save} onPress={save} />}
      onRequestClose={onRequestClose}
    >
      <PickerCalendar
        current={(openCurrentDate ? undefined : chosen[0]) ?? today}
        isSelectable={isTrainer}
        markedDates={{ ...(isTrainer && markAllowed(allowed)), ...markChosen(chosen), ...markLocked(locked) }}
        onDayPress={({ dateString }) => press(dateString)}
      />
    </PickerPage>
  );
}
