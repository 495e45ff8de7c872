import { fireEvent, screen } from '@testing-library/react-native';
import { renderOnPhone } from '@/testing/render';
import { Label } from '@/ui/components/Label';
import { FlatList } from '@/ui/components/scrolling';
import type { PageName } from './loadPages';
import { PagedRows } from './PagedRows';

interface Place {
  id: number;
  name: string;
}

beforeEach(() => void jest.useFakeTimers());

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
  let foundBy = 'a';
  const list = (rows: Place[], loading: PageName | null, failed: PageName | null = null, isComplete = false) => (
    <PagedRows
      {...{ rows, foundBy, loading, failed, isComplete, onExtend }}
      Row={({ item }) => <Label>{item.name}</Label>}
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

  // Nothing follows a refresh that failed: the end says so, too.
  screen.rerender(list([{ id: 1, name: 'Park' }], null, 'first'));
  expect(screen.getAllByText(/Try again/)).toHaveLength(2);

  // A refresh that breaks off the next page is followed by it.
  for (const loading of ['next', 'first'] as const) screen.rerender(list([{ id: 1, name: 'Park' }], loading));
  expect(onExtend).toHaveBeenCalledTimes(1);
  screen.rerender(list([{ id: 1, name: 'Park' }], null));
  expect(onExtend).toHaveBeenCalledTimes(2);

  // Something was added: a refresh of the same length lacks the last row.
  screen.rerender(list([{ id: 1, name: 'Park' }], null, null, true));
  reachEnd();
  screen.rerender(list([{ id: 2, name: 'Gym' }], null));
  expect(onExtend).toHaveBeenCalledTimes(3);

  // So does another search that found as many: its rows are as high, and the list does not tell their end.
  screen.rerender(list([{ id: 2, name: 'Gym' }], 'first'));
  foundBy = 'ab';
  screen.rerender(list([{ id: 3, name: 'Lab' }], null));
  expect(onExtend).toHaveBeenCalledTimes(4);

  // A service that counts more than it gives is not asked for ever.
  onExtend.mockClear();
  for (let page = 0; page < 30; page += 1)
    for (const loading of ['next', null] as const) screen.rerender(list([], loading));
  expect(onExtend).toHaveBeenCalledTimes(10);
});
