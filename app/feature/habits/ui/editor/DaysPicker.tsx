import { useState } from 'react';
import { View } from 'react-native';
import { ListDivider } from '@/ui/components/list/ListParts';
import { SelectableItem } from '@/ui/components/list/SelectableItem';
import { BottomModal } from '@/ui/components/sheet/BottomModal';
import { datePicker } from '@/ui/texts/dialogs';
import { habit as texts } from '@/ui/texts/goals';
import { dayPickerList, toggleDay } from '../../display';
import type { DayName } from '../../model';

interface Props {
  /** Those chosen at first. */
  days: DayName[];
  onSave: (days: DayName[]) => void;
  onCancel: () => void;
}

/** A sheet of weekdays. It is drawn while it is open. */
export function DaysPicker({ days, onSave, onCancel }: Props) {
  const [chosen, setChosen] = useState(days);
  return (
    <BottomModal
      visible
      label={texts.practice.daysOfTheWeek}
      saveButtonText={datePicker.save}
      cancelButtonText={datePicker.cancel}
      onSave={() => onSave(chosen)}
      onCancel={onCancel}
    >
      {dayPickerList.map(({ id, title }) => (
        <View key={id}>
          <ListDivider offset={16} />
          <SelectableItem
            text={title}
            selected={chosen.includes(id)}
            onPress={() => setChosen(toggleDay(chosen, id))}
          />
        </View>
      ))}
    </BottomModal>
  );
}
