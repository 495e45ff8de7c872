import { act, fireEvent, screen } from '@testing-library/react-native';
import { downloadFinished, downloadProgress } from '@/feature/files/downloadActions';
import { renderWithStore } from '@/testing/render';
import { clientAccount } from '@/testing/state';
import { MessageOverlay } from './MessageOverlay';
import { MiniReactions } from './MiniReactions';

beforeEach(() => void jest.useFakeTimers());

const give = (...kinds: string[]) =>
  kinds.map((reaction, id) => ({ id, reaction, messageID: 1, user: { id: id + 21, firstName: `Ann ${id}` } }));

test.each([
  [
    'two kinds, one of them given by the user',
    give('taunts', 'cheer', 'taunts'),
    ['Clapping hands 1', 'Winking face 2'],
    ['Winking face 2'],
    '2',
  ],
  [
    'three kinds in one pill',
    give('taunts', 'cheer', 'newKind'),
    ['Clapping hands 1', 'Winking face 1'],
    ['Winking face 1'],
    '3',
  ],
  [
    'more than can be counted',
    give(...Array.from({ length: 100 }, () => 'cheer')),
    ['Clapping hands 100'],
    ['Clapping hands 100'],
    '99+',
  ],
])('a message shows its reactions: %s', (_name, reactions, names, own, count) => {
  const onClick = jest.fn();
  const press = { onLongClick: jest.fn(), onPressIn: jest.fn() };
  renderWithStore(<MiniReactions reactions={reactions} onClick={onClick} {...press} />, { user: clientAccount });
  const chips = screen.getAllByRole('checkbox');
  expect(chips.map((chip) => chip.props.accessibilityLabel as string)).toEqual(names);
  expect(names.filter((name) => screen.getByRole('checkbox', { name }).props.accessibilityState.checked)).toEqual(own);
  expect(screen.getByText(count)).toBeTruthy();
  fireEvent.press(chips[0]!);
  expect(onClick).toHaveBeenCalledWith('cheer');
});

test('who has reacted can be looked at by kind', () => {
  const item = { reactions: give('taunts', 'cheer', 'newKind') };
  renderWithStore(<MessageOverlay type="reactionView" item={item} modalClose={jest.fn()} />);
  const names = () => screen.getAllByText(/^Ann/).map(({ props }) => props.children as string);
  expect(names()).toEqual(['Ann 0', 'Ann 1', 'Ann 2']);
  fireEvent.press(screen.getByRole('tab', { name: 'Clapping hands 1' }));
  expect(names()).toEqual(['Ann 1']);
});

test('the page of a download that has ended before it was drawn closes at once', () => {
  const close = jest.fn();
  renderWithStore(<MessageOverlay type="fileDownload" attachmentId={5} modalClose={close} />);
  expect(close).toHaveBeenCalledTimes(1);
});

test('the page of a download closes with its end, and asks before it gives it up', () => {
  const close = jest.fn();
  const { store } = renderWithStore(<MessageOverlay type="fileDownload" attachmentId={5} modalClose={close} />, {
    downloads: { 5: { id: 5, progress: 0 } },
  });
  act(() => void store.dispatch(downloadProgress(5, { progress: 0.5, received: 512, total: 1024 })));
  expect(screen.getByText('512 Bytes of 1 KB')).toBeTruthy();
  fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  expect(close).not.toHaveBeenCalled();
  act(() => void store.dispatch(downloadFinished(5)));
  expect(close).toHaveBeenCalledTimes(1);
});
