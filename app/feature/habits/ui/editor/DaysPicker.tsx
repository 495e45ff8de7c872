import { useState } from 'react';
import { ListDivider } from '@/ui/components/list/ListParts';
import { SelectableItem } from '@/ui/components/list/SelectableItem';
import { BottomModal } from '@/ui/components/sheet/BottomModal';
import { datePicker } from '@/ui/texts/dialogs';
import { habit as texts } from '@/ui/texts/goals';
import { View } from 'react-native';
import { toggleDay, type SelectMode } from '../../dayChoice';

interface Props<Day extends string> {
  options: readonly { id: Day; title: string }[];
  /** Those chosen at first. */
  days: readonly Day[];
  mode?: (typeof SelectMode)[keyof typeof SelectMode];
  selectAtLeastOne?: boolean;
  onSave: (days: Day[]) => void;
  onCancel: () => void;
}

/** A sheet of weekdays. It is drawn while it is open. */
export function DaysPicker<Day extends string>({ options, days, onSave, onCancel, ...choice }: Props<Day>) {
  const [chosen, setChosen] = useState<readonly Day[]>(days);
  return (
    <BottomModal
      visible
      label={texts.practice.daysOfTheWeek}
      saveButtonText={datePicker.save}
      cancelButtonText={datePicker.cancel}
      onSave={() => onSave([...chosen])}
      onCancel={onCancel}
    >
      {options.map(({ id, title }) => (
        <View key={`DaysPicker_${id}`}>
          <ListDivider offset={16} />
          <SelectableItem
            text={title}
            selected={chosen.includes(id)}
            onPress={() => setChosen(toggleDay(chosen, id, choice))}
          />
        </View>
      ))}
    </BottomModal>
  );
}
