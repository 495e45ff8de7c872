import { dayjs, type Now, type Today } from '@/ui/format/day';
import { buildThreadInfo, getRecipients, getSendType, populateThreadInfo } from './threadKinds';
import {
  completeMention,
  findMention,
  findMentioned,
  overrideBackspaceBehaviour,
  stringIsMention,
  toMentionUser,
} from './mentions';
import { messageModel, SendType, type MessengerMessage, type Participant, type ThreadInfo } from './model';
import { formatDateTime } from './messageTimes';
import { imageMetric, imageSize } from './pictureSizes';
import { getFormattedReactions } from './reactions';
import { messagesPrepToRend } from './shownMessages';

const person = (id: number, firstName: string): Participant => ({ id, firstName, lastName: 'Lee', type: 'client' });
const ann = person(1, 'Ann');
const all = [ann, person(2, 'Ben'), person(3, 'Cleo')];
const compose = { type: 'newMessageCompose' } as const;

test('a message made here carries an id of the usual length, and no two the same', () => {
  const sender = { ...ann, userID: 1 };
  const [first, second] = [messageModel(sender), messageModel(sender)];
  expect(first.messageID).toMatch(/^[\da-f]{8}(-[\da-f]{4}){3}-[\da-f]{12}$/);
  expect(first.messageID).not.toBe(second.messageID);
});

test.each<[string, ThreadInfo, ThreadInfo, string | undefined, string]>([
  [
    'a private thread',
    { threadID: 7, ccUsers: [ann], threadType: 'mainThread', type: 'simpleMessage' },
    {},
    'simpleMessage',
    'Ann',
  ],
  ['one of several people', { threadID: 7, ccUsers: all, threadType: 'mainThread' }, {}, undefined, 'Ann & 2 more'],
  ['one that is still to be made', buildThreadInfo({ profile: ann }), {}, undefined, 'Ann'],
  [
    'a group',
    { threadID: 7, type: 'groupMessage', name: 'Runners' },
    { type: 'groupMessage' },
    'groupMessage',
    'Runners',
  ],
  [
    'a group from a notification',
    { threadID: 7, type: 'groupMessage', name: 'Runners' },
    {},
    'groupMessage',
    'Runners',
  ],
  ['comments', {}, { type: 'comment' }, 'comment', 'Comments'],
  [
    'what the chosen people said before',
    { threadID: 7, ccUsers: [ann], threadType: 'mainThread' },
    compose,
    'newMessageCompose',
    'Ann',
  ],
  [
    'the thread that a new message has made',
    { threadID: 7, ccUsers: [ann], resetComposerView: true },
    compose,
    'simpleMessage',
    'Ann',
  ],
])('the header of %s', (_name, threadInfo, passedThreadInfo, type, threadTitle) => {
  const shown = populateThreadInfo({ threadInfo, passedThreadInfo });
  expect([shown.type, shown.threadTitle]).toEqual([type, threadTitle]);
});

test.each<[string, ThreadInfo, 'single' | 'group', number[], SendType | null]>([
  ['to two, each alone', compose, 'single', [2, 3], 'sendSeparately'],
  ['to two together', compose, 'group', [2, 3], 'sendFirstMessage'],
  ['to one', compose, 'single', [2], 'sendFirstMessage'],
  ['to one who has a thread', { ...compose, threadID: 7 }, 'single', [2], 'reply'],
  ['in an open thread', { threadID: 7, ccUsers: all }, 'single', [1, 2, 3], 'reply'],
  [
    'in a private thread that is still to be made',
    buildThreadInfo({ profile: ann }),
    'single',
    [1],
    'sendFirstMessage',
  ],
  ['in a thread that could not be loaded', {}, 'single', [], null],
])('what is written %s', (_name, threadInfo, messageSendType, recipients, expected) => {
  const chosen = [{ id: 2 }, { id: 3 }].slice(0, recipients.length);
  expect(getRecipients(threadInfo, chosen)).toEqual(recipients);
  expect(getSendType({ threadInfo, messageSendType, recipientsCount: recipients.length })).toBe(expected);
});

test('a mention is a word of its own', () => {
  const texts = ['@Ann.Lee hi', 'hi @José', '@everyone', 'ann@lee.com', '@', '@ann!'];
  expect(texts.map(stringIsMention)).toEqual([true, true, true, false, false, false]);
});

test.each([
  ['Hi @everyon there', 11, 'Hi there'],
  ['@everyone', 9, ''],
  ['Hi @everyone', 12, 'Hi '],
  ['Hi @everyone ther', 17, null],
  ['me@everyon there', 10, null],
])('a backspace in "%s" at %i', (text, end, expected) => {
  expect(overrideBackspaceBehaviour(text, { start: end, end })).toBe(expected);
});

test.each([
  ['Hi @', 'Ann Lee, Ben Lee, Cleo Lee'],
  ['Hi @n l', null],
  ['@EN', 'Ben Lee'],
  ['Hi @ben.le', 'Ben Lee'],
  ['Hi @.x', ''],
  ['me@home', null],
  ['Hi\n@ben', null],
])('"%s" offers %s', (text, offered) => {
  const typed = findMention(text);
  const found = typed === null ? null : findMentioned(all.map(toMentionUser), typed);
  expect(found && found.map(({ firstName, lastName }) => `${firstName} ${lastName}`).join(', ')).toBe(offered);
});

test('a chosen name takes the place of what was typed of it', () => {
  expect(completeMention('me@home, @be', 'Ben.Lee')).toBe('me@home, @Ben.Lee ');
});

describe('times', () => {
  const now = dayjs('2026-03-10 15:00') as Now;
  const minutesAgo = (minutes: number) => now.subtract(minutes, 'minute').toISOString().slice(0, 19);

  test.each([
    [0.5, 'Just now'],
    [-30, 'Just now'],
    [59, '59 min ago'],
    [60, '1 hour ago'],
    [150, '2 hours ago'],
    [16 * 60, 'Yesterday'],
    [3 * 24 * 60, '7 Mar 2026'],
  ])('of %d minutes ago', (minutes, expected) => {
    expect(formatDateTime(minutesAgo(minutes), now)).toBe(expected);
  });

  const message = (messageID: number, minutes: number, more = {}) =>
    ({ messageID, sentTime: minutesAgo(minutes), body: '', attachment: null, ...more }) as MessengerMessage;
  const draw = (messages: MessengerMessage[], uploader: Parameters<typeof messagesPrepToRend>[2]) => {
    const rowAt = messagesPrepToRend(messages, 7, uploader, '2026-03-10' as Today);
    return messages.map((_, index) => rowAt(index));
  };
  const idle = { queue: [], inProgressItem: { id: -1, fileInfo: {}, type: '' as const } };

  test('each local day begins with its title, and a new message leaves the other rows as they are', () => {
    const messages = [message(4, 1), message(3, 14 * 60), message(2, 16 * 60), message(1, 3 * 24 * 60)];
    const rows = draw(messages, idle);
    expect(rows.map(({ header, day }) => header && day)).toEqual([false, 'Today', 'Yesterday', '7 Mar 2026']);
    const next = draw([message(5, 0), ...messages], idle);
    expect(next.slice(1).every((row, index) => row === rows[index])).toBe(true);
  });

  test('a message knows how far its file is, and none of another thread', () => {
    const file = (id: number, threadID: number, messageID: string) =>
      ({ id, type: 'messenger', fileInfo: { threadID, messageID } }) as const;
    const queue = [file(1, 8, 'a'), file(2, 7, 'a'), file(3, 7, 'b')];
    const messages = ['a', 'b', 'c'].map((messageID) => message(0, 1, { messageID }));
    const uploader = { queue, inProgressItem: { ...file(2, 7, 'a'), progress: 40, failed: false } };
    const rows = draw(messages, uploader);
    expect(rows.map(({ uploaderItem }) => uploaderItem && [uploaderItem.id, uploaderItem.progress])).toEqual([
      [2, 40],
      [3, undefined],
      null,
    ]);
  });
});

test('a picture fits into the window, and a portrait leaves room for words', () => {
  const size = (body: string, image?: { width: number; height: number }) =>
    imageMetric({ id: 1, contentType: 'image/png', fileName: '', ...(image && { metaData: { image } }) }, body, 400);
  expect(size('Look', { width: 1000, height: 2000 })).toEqual({ width: 135, height: 270, blockWidth: 308 });
  expect(size('Look', { width: 616, height: 308 })).toEqual({ width: 308, height: 154, blockWidth: 316 });
  expect(size('')).toEqual({ width: 308, height: 231, blockWidth: 316 });
  expect(imageSize(0, 200, 400)).toEqual({ width: 308, height: 231 });
});

test('reactions are grouped in their usual order', () => {
  const give = (reaction: string, id: number) => ({ id, reaction, messageID: 1, user: { id, firstName: '' } });
  const groups = getFormattedReactions([give('thumbsUp', 1), give('cheer', 2), give('thumbsUp', 3), give('odd', 4)]);
  expect(groups.map(({ type, users }) => [type, users])).toEqual([
    ['cheer', [2]],
    ['thumbsUp', [1, 3]],
  ]);
});
