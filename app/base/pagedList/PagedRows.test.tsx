import { fireEvent, screen } from '@testing-library/react-native';
import { renderOnPhone } from '@/testing/render';
import { Label } from '@/ui/components/Label';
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
