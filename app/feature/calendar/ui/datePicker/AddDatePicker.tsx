import { useState } from 'react';
import { PrimaryText } from '@/navigation/bar/items';
import { PickerCalendar } from '@/ui/components/calendar/PickerCalendar';
import { getCurrentDate } from '@/ui/format/dateHelper';
import { formatMenuAddTitle } from '@/ui/format/dayTitles';
import { appStrings } from '@/ui/texts/appStrings';
import { markChosen, toggleDay } from './model';
import { PickerPage, type PickerProps } from './PickerPage';

export interface AddProps {
  requireDate?: boolean;
  onDatesPicked: (dates: string[]) => void;
  title?: string;
}

const { addPicker: texts } = appStrings;

export function AddDatePicker({ requireDate = true, onDatesPicked, title, onRequestClose }: AddProps & PickerProps) {
  const [chosen, setChosen] = useState<string[]>([]);
  const save = () => {
    onDatesPicked(chosen);
    onRequestClose();
  };
  return (
    <PickerPage
      title={formatMenuAddTitle(chosen, title || texts.title)}
      cancelText={texts.cancel}
      confirmButton={<PrimaryText text={texts.save} disabled={requireDate && chosen.length === 0} onPress={save} />}
      onRequestClose={onRequestClose}
    >
      <PickerCalendar
        current={getCurrentDate()}
        markedDates={markChosen(chosen)}
        onDayPress={({ dateString }) => setChosen(toggleDay(chosen, dateString))}
      />
    </PickerPage>
  );
}
