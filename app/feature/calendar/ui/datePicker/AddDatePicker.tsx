import { useState } from 'react';
import { PrimaryText } from '@/navigation/bar/items';
import { PickerCalendar } from '@/ui/components/calendar/PickerCalendar';
import { useToday } from '@/ui/components/useToday';
import { formatMenuAddTitle } from '@/ui/format/dayTitles';
import { addPicker, datePicker as texts } from '@/ui/texts/dialogs';
import { markChosen, toggleDay } from './model';
import { PickerPage, type PickerProps } from './PickerPage';

export interface AddProps {
  requireDate?: boolean;
  onDatesPicked: (dates: string[]) => void;
  title?: string;
}

export function AddDatePicker({ requireDate = true, onDatesPicked, title, onRequestClose }: AddProps & PickerProps) {
  const today = useToday();
  const [chosen, setChosen] = useState<string[]>([]);
  const save = () => {
    onDatesPicked(chosen);
    onRequestClose();
  };
  return (
    <PickerPage
      title={formatMenuAddTitle(chosen, today, title || addPicker.title)}
      cancelText={texts.cancel}
      confirmButton={<PrimaryText text={texts.save} disabled={requireDate && chosen.length === 0} onPress={save} />}
      onRequestClose={onRequestClose}
    >
      <PickerCalendar
        current={today}
        markedDates={markChosen(chosen)}
        onDayPress={({ dateString }) => setChosen(toggleDay(chosen, dateString))}
      />
    </PickerPage>
  );
}
