import { useState } from 'react';
import { View } from 'react-native';
import { ChipsInput } from '@/feature/clientPicker/ui/ChipsInput';
import { PrimaryButton } from '@/ui/components/Button';
import { DragList } from '@/ui/components/draggableSectionList/DragList';
import { moved } from '@/ui/components/draggableSectionList/model';
import { Label } from '@/ui/components/Label';
import { PickerModal } from '@/ui/components/picker/PickerModal';
import { Wheel } from '@/ui/components/picker/Wheel';

const entries = Array.from({ length: 500 }, (_, id) => ({
  id,
  key: String(id),
  value: id,
  text: `Client ${id}`,
  label: `Entry ${id}`,
}));

function Chips() {
  const [data, setData] = useState(entries);
  return (
    <ChipsInput
      data={data}
      autofocus={false}
      onChange={() => {}}
      onRemove={(id) => setData(data.filter((chip) => chip.id !== id))}
    />
  );
}

function Turning() {
  const [value, setValue] = useState(250);
  return <Wheel options={entries} value={value} onChange={setValue} />;
}

const renderRow = ({ label }: { label: string }) => (
  <View style={{ height: 48, justifyContent: 'center', backgroundColor: 'white' }}>
    <Label>{label}</Label>
  </View>
);

/** Rows are held, then dragged. */
function Dragged() {
  const [items, setItems] = useState(entries);
  return (
    <DragList
      items={items}
      renderItem={renderRow}
      holdToDrag
      onDrop={() => true}
      onRest={(from, to) => setItems(moved(items, from, to))}
      style={{ height: 480 }}
    />
  );
}

const controls = { Chips, Wheel: Turning, Rows: Dragged };

/** Controls with as many entries as a large account has. */
export default function LongLists() {
  const [shown, setShown] = useState<keyof typeof controls>();
  const Control = shown && controls[shown];
  return (
    <>
      {(Object.keys(controls) as (keyof typeof controls)[]).map((name) => (
        <PrimaryButton key={name} text={name} onPress={() => setShown(name)} />
      ))}
      <PickerModal data={entries} defaultValue={250}>
        <Label>Picker</Label>
      </PickerModal>
      {Control && <Control />}
    </>
  );
}
