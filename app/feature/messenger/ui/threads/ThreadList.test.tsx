import { fireEvent, screen } from '@testing-library/react-native';
import { FlatList } from 'react-native';
import { renderWithStore } from '@/testing/render';
import { trainerAccount } from '@/testing/state';
import { getMessengerThreads } from '../../actions';
import type { MessageThread, ThreadView } from '../../model';
import { ThreadList } from './ThreadList';

beforeEach(() => void jest.useFakeTimers());

const thread = (threadID: number, unread: boolean): MessageThread => ({
  threadID,
  threadType: 'mainThread',
  ccUsers: [{ id: threadID, firstName: 'Ann', lastName: `${threadID}`, type: 'client' }],
  subject: '',
  excerpt: 'Hello',
  lastSentTime: null,
  unread,
  totalUnreadMessages: 5,
  archived: false,
});

const draw = (messengerThreads: MessageThread[], total: number, messengerMessagesFilterType: ThreadView = 'inbox') =>
  renderWithStore(<ThreadList clientID={null} />, {
    user: trainerAccount,
    messenger: { messengerThreads, messengerThreadsTotal: total, messengerMessagesFilterType },
  });

test.each([
  [2, 0],
  [45, 1],
])('of %i threads two are there: the end of the list asks %i times for more', (total, requests) => {
  const { actions } = draw([thread(1, true), thread(2, false)], total);
  // Only what is unread is counted.
  expect(screen.getAllByText('5')).toHaveLength(1);
  fireEvent(screen.UNSAFE_getByType(FlatList), 'endReached');
  expect(actions.filter(getMessengerThreads.match)).toEqual(Array(requests).fill(getMessengerThreads()));
});

test.each([
  ['inbox', "You don't have any private messages yet."],
  ['archived', 'You don’t have any archived messages yet.'],
] as const)('an empty %s says so', (filter, text) => {
  draw([], 0, filter);
  expect(screen.getByText(text)).toBeOnTheScreen();
});
