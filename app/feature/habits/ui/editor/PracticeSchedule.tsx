import { useState } from 'react';
import { Keyboard, View } from 'react-native';
import { ListSection } from '@/ui/components/list/ListSection';
import { DATE_MODE, picker } from '@/ui/components/picker/nativeDatePicker';
import { PickerModal } from '@/ui/components/picker/PickerModal';
import { getAPIFormattedDate, getFormattedDateOnly } from '@/ui/format/datetime';
import { dialogs } from '@/ui/texts/dialogs';
import { habit as texts } from '@/ui/texts/goals';
import { displayDays } from '../../display';
import { getDurationWithUnit, WEEKS } from '../../habitHelpers';
import type { DayName, HabitSchedule } from '../../model';
import { DaysPicker } from './DaysPicker';
import { OptionDivider, TitledOptionRow } from './TitledOptionRow';

type Schedule = Pick<HabitSchedule, 'startDate' | 'duration' | 'repeatDetail'>;

interface Props {
  schedule: Schedule;
  /** Is told what has changed. */
  onChange: (change: Partial<Schedule>) => void;
}

/** From when, for how long and on which days a habit is practised. */
export function PracticeSchedule({ schedule: { startDate, duration, repeatDetail }, onChange }: Props) {
  const [isChoosingDays, setChoosingDays] = useState(false);
  const chooseStart = () => {
    Keyboard.dismiss();
    picker(startDate, (date) => onChange({ startDate: getAPIFormattedDate(date) }), {
      mode: DATE_MODE,
      saveButtonText: dialogs.apply,
      cancelButtonText: dialogs.cancel,
    });
  };
  const chooseDays = () => {
    Keyboard.dismiss();
    setChoosingDays(true);
  };
  const saveDays = (dayOfWeeks: DayName[]) => {
    setChoosingDays(false);
    onChange({ repeatDetail: { dayOfWeeks } });
  };
  return (
    <View>
      <ListSection title={texts.practice.whenToPractice.toUpperCase()} />
      <TitledOptionRow title={texts.practice.startDate} value={getFormattedDateOnly(startDate)} onPress={chooseStart} />
      <OptionDivider />
      <PickerModal
        data={WEEKS}
        defaultValue={duration}
        touchable={false}
        onSave={(weeks) => onChange({ duration: weeks })}
      >
        <TitledOptionRow title={texts.practice.duration} value={getDurationWithUnit(duration)} />
      </PickerModal>
      <OptionDivider />
      <TitledOptionRow
        title={texts.practice.daysOfTheWeek}
        value={displayDays(repeatDetail.dayOfWeeks)}
        onPress={chooseDays}
      />
      {isChoosingDays && (
        <DaysPicker days={repeatDetail.dayOfWeeks} onSave={saveDays} onCancel={() => setChoosingDays(false)} />
      )}
    </View>
  );
}
