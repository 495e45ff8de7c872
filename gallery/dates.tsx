import { useState } from 'react';
import { DatePickerModal } from '@/feature/calendar/ui/datePicker/DatePickerModal';
import { PrimaryButton } from '@/ui/components/Button';
import { Label } from '@/ui/components/Label';
import { DATE_MODE, DATE_TIME_MODE, picker, TIME_MODE } from '@/ui/components/picker/nativeDatePicker';
import { APIDateTimeFormat } from '@/ui/format/day';

const month = new Date().toISOString().slice(0, 8);
const days = (...dates: string[]) => dates.map((date) => month + date);

export default function Dates() {
  const [open, setOpen] = useState('');
  const [message, setMessage] = useState('Nothing yet');
  const common = (name: string) => ({ visible: open === name, onRequestClose: () => setOpen('') });
  const onDatesPicked = (dates: string[]) => setMessage(dates.join(' ') || 'No day');
  return (
    <>
      <Label>{message}</Label>
      {['Move', 'Pick', 'Trainer', 'Add', 'Choose'].map((name) => (
        <PrimaryButton key={name} text={name} onPress={() => setOpen(name)} />
      ))}
      {([DATE_MODE, TIME_MODE, DATE_TIME_MODE] as const).map((mode) => (
        <PrimaryButton
          key={mode}
          text={`System ${mode}`}
          onPress={() => picker(`${month}31 09:37`, (value) => setMessage(value.format(APIDateTimeFormat)), { mode })}
        />
      ))}
      <DatePickerModal
        {...common('Move')}
        itemToMove={{ id: 1, date: `${month}10`, type: 'cardio' }}
        saveMove={() => setMessage('Moved')}
      />
      <DatePickerModal
        {...common('Pick')}
        mode="pick"
        dates={days('03', '04', '06')}
        disabledDates={days('17', '18')}
        onDatesPicked={onDatesPicked}
      />
      <DatePickerModal
        {...common('Trainer')}
        mode="pick"
        isTrainer
        dates={[]}
        selectableDates={days('10', '11', '12')}
        onDatesPicked={onDatesPicked}
      />
      <DatePickerModal {...common('Add')} mode="add" onDatesPicked={onDatesPicked} />
      <DatePickerModal {...common('Choose')} mode="select" onDatesPicked={onDatesPicked} />
    </>
  );
}
