import { fireEvent, screen } from '@testing-library/react-native';
import { renderOnPhone } from '@/testing/render';
import { Label } from '@/ui/components/Label';
import { FlatList } from '@/ui/components/scrolling';
import { PagedRows } from './PagedRows';

interface Place {
  id: number;
  name: string;
}

test('shows a failure, never as an empty list; a change draws one row again', () => {
  const drawn: number[] = [];
  const Row = ({ item }: { item: Place }) => {
    drawn.push(item.id);
    return <Label>{item.name}</Label>;
  };
  const onRefresh = jest.fn();
  const list = (rows: Place[], failed: 'first' | null = null) => (
    <PagedRows
      {...{ rows, Row, failed, onRefresh }}
      loading={null}
      isComplete={!failed}
      empty={<Label>No places</Label>}
      onExtend={jest.fn()}
    />
  );
  renderOnPhone(list([], 'first'));
  expect(screen.queryByText('No places')).toBeNull();
  fireEvent.press(screen.getByRole('button'));
  expect(onRefresh).toHaveBeenCalled();

  const [park, gym] = [
    { id: 1, name: 'Park' },
    { id: 2, name: 'Gym' },
  ];
  screen.rerender(list([park, gym]));
  drawn.length = 0;
  screen.rerender(list([park, { ...gym, name: 'Hall' }]));
  expect([drawn, screen.queryByText('Hall')]).toEqual([[2], expect.anything()]);
  screen.rerender(list([]));
  expect(screen.getByText('No places')).toBeTruthy();
});

test('the end of a list that has nothing yet asks for no second page; that of rows does, once it can', () => {
  const onExtend = jest.fn();
  const list = (rows: Place[], loading: 'first' | null) => (
    <PagedRows
      {...{ rows, loading, onExtend }}
      Row={({ item }) => <Label>{item.name}</Label>}
      failed={null}
      isComplete={false}
      empty={<Label>No places</Label>}
      onRefresh={jest.fn()}
    />
  );
  const reachEnd = () => fireEvent(screen.UNSAFE_getByType(FlatList), 'endReached');
  renderOnPhone(list([], 'first'));
  reachEnd();
  screen.rerender(list([{ id: 1, name: 'Park' }], null));
  expect(onExtend).not.toHaveBeenCalled();
  screen.rerender(list([{ id: 1, name: 'Park' }], 'first'));
  reachEnd();
  screen.rerender(list([{ id: 1, name: 'Park' }], null));
  expect(onExtend).toHaveBeenCalledTimes(1);
});
