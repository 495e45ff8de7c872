import { useState } from 'react';
import { View } from 'react-native';
import { DraggableSectionList } from '@/ui/components/draggableSectionList/DraggableSectionList';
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

export default function Dragging() {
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
