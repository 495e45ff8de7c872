import { explainEmptyThread, type EmptyThread } from './emptyThread';
import type { Participant } from './model';

const anna: Participant = { id: 21, firstName: 'Anna', lastName: 'Lee', type: 'client' };
const group = { threadInfo: { type: 'groupMessage' } } as const;
const compose = { threadInfo: { type: 'newMessageCompose' } } as const;
const hello = "You and Anna haven't spoken before. Let's say hello!";

const say = (thread: EmptyThread) => {
  const shown = explainEmptyThread(thread);
  return shown && (shown.kind === 'lines' ? shown.lines : [shown.title, shown.text]).join(' | ');
};

test.each<[string, EmptyThread, string | null]>([
  ['nothing while it loads', { isLoading: true, errorState: true }, null],
  [
    'first that loading failed',
    { errorState: true, threadNotFoundErrState: true },
    'Unable to load | Check your internet connection and try again',
  ],
  ['that it is gone', { threadNotFoundErrState: true }, 'Unable to load | This conversation has been deleted'],
  ['to the leader that nobody is there', { ...group, isTrainer: true, totalUsers: 1 }, 'This group has no members | '],
  ['to a member that nothing was said', { ...group, totalUsers: 1 }, 'No activity yet | '],
  [
    'who is addressed',
    { ...compose, messageSendType: 'single', selectedClients: [anna] },
    `No messages yet | ${hello}`,
  ],
  [
    'that each gets the message alone',
    { ...compose, messageSendType: 'single', selectedClients: [anna, anna] },
    'Messaging everyone separately | You can use the magic wand to automagically substitute names.',
  ],
  [
    'how many are addressed together',
    { ...compose, messageSendType: 'group', selectedClients: [anna, anna, anna] },
    "Say hello to everyone! | The 4 of you haven't spoken before. | Say hello to everyone!",
  ],
  [
    'what a client is to write about',
    { threadInfo: { type: 'comment', commentType: 'dailyWorkout' } },
    'No comments added yet | Leave a comment here for your trainer to chat about this workout',
  ],
  [
    'what a trainer is to write about',
    { isTrainer: true, threadInfo: { type: 'comment', commentType: 'dailyNutrition' } },
    'No comments added yet | Leave a comment here for your client to chat about these meals',
  ],
  ['whose private thread is empty', { threadInfo: { threadID: 7, ccUsers: [anna] } }, `No messages yet | ${hello}`],
])('an empty thread says %s', (_what, thread, expected) => {
  expect(say(thread)).toBe(expected);
});
