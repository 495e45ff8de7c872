import { fireEvent, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { ScrollView, Text } from 'react-native';
import { renderOnPhone } from '@/testing/render';
import { DragList, type DragListHandle } from './DragList';

test('rows that come in above do not stop the list on its way to another row', () => {
  const scrollTo = jest.spyOn(ScrollView.prototype, 'scrollTo');
  const list = createRef<DragListHandle>();
  const draw = (first: number) => (
    <DragList
      ref={list}
      items={Array.from({ length: 30 - first }, (_, index) => ({ key: `Row ${first + index}` }))}
      renderItem={({ key }) => <Text>{key}</Text>}
      rowHeight={50}
      onDrop={() => false}
      onRest={() => undefined}
    />
  );
  const { rerender } = renderOnPhone(draw(10));
  const scroll = (y: number) =>
    fireEvent.scroll(screen.getByText('Row 12'), { nativeEvent: { contentOffset: { x: 0, y } } });
  scroll(600);
  list.current?.scrollToIndex(2);
  scroll(300);
  rerender(draw(0));
  expect(scrollTo.mock.calls).toEqual([
    [{ y: 100, animated: true }],
    [{ y: 800, animated: false }],
    [{ y: 600, animated: true }],
  ]);
  scroll(600);
  scroll(0);
  rerender(draw(-10));
  // There it ends: who scrolls on is not taken back.
  expect(scrollTo.mock.calls.slice(3)).toEqual([[{ y: 500, animated: false }]]);
});

test('only arrows move a row: a list that looks for the next place would not end for any other key', () => {
  const stepTo = jest.fn((index: number, by: number) => index + by);
  renderOnPhone(
    <DragList
      items={[{ key: 'A' }, { key: 'B' }]}
      renderItem={({ key }) => <Text>{key}</Text>}
      holdToDrag
      stepTo={stepTo}
      onDrop={() => false}
      onRest={() => undefined}
    />,
  );
  const press = (key: string) => fireEvent(screen.getByText('A'), 'keyDown', { nativeEvent: { key, altKey: true } });
  press('Alt');
  press('ArrowDown');
  expect(stepTo.mock.calls).toEqual([[0, 1]]);
});
