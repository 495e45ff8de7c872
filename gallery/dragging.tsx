import { useState } from 'react';
import { View } from 'react-native';
import { DragList } from '@/ui/components/draggableSectionList/DragList';
import { DraggableSectionList } from '@/ui/components/draggableSectionList/DraggableSectionList';
import { moved } from '@/ui/components/draggableSectionList/model';
import { Label } from '@/ui/components/Label';

const rows = (...titles: string[]) => titles.map((title) => ({ id: title, title }));
const sections = [
  { title: 'SHOWN', nullText: 'Nothing is shown. Drag a row here.', data: rows('Steps', 'Sleep') },
  {
    title: 'HIDDEN',
    nullText: 'Nothing is hidden. Drag a row here.',
    data: rows('Weight', 'Body fat', 'Photos', 'Pulse', 'Pressure', 'Calories', 'Score', 'Lean mass'),
  },
];

const days = Array.from({ length: 500 }, (_, index) => ({
  key: `r${index}`,
  title: index % 5 === 0 ? `Day ${index / 5 + 1}` : `Workout ${index}`,
  isDay: index % 5 === 0,
}));
type Row = (typeof days)[number];

const renderDay = ({ title, isDay }: Row) => (
  <View style={{ height: isDay ? 32 : 56, justifyContent: 'center', backgroundColor: isDay ? '#eef1f2' : 'white' }}>
    <Label fontWeight={isDay ? 'bold' : 'regular'}>{title}</Label>
  </View>
);

/** Rows are held, then dragged. None goes above the first day: such a drop is refused. */
function Held() {
  const [rows, setRows] = useState(days);
  return (
    <DragList
      items={rows}
      renderItem={renderDay}
      rowHeight={56}
      holdToDrag
      canDrag={({ isDay }) => !isDay}
      onDrop={(_from, to) => to > 0}
      onRest={(from, to) => setRows(moved(rows, from, to))}
      style={{ height: 480 }}
    />
  );
}

export default function Dragging() {
  return (
    <>
      <Handles />
      <Held />
    </>
  );
}

function Handles() {
  const [moves, setMoves] = useState<string[]>([]);
  return (
    <View style={{ height: 480 }}>
      <Label>{moves.join(' ') || 'No move yet'}</Label>
      <DraggableSectionList
        data={sections}
        onMovedItem={({ nativeEvent: { fromSection, fromPosition, toSection, toPosition } }) =>
          setMoves([...moves, `${fromSection}.${fromPosition}>${toSection}.${toPosition}`])
        }
      />
    </View>
  );
}
