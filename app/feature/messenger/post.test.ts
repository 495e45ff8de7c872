import type { AttachmentInfo, MessageSender, ThreadInfo } from './model';
import { buildPost } from './post';

const sender: MessageSender = { id: 1, firstName: 'Tom', lastName: 'Reed', type: 'trainer' };
const photo: AttachmentInfo = { uri: '/a.jpg', previewUri: '/a.jpg', fileType: 'image/jpeg', width: 3, height: 4 };
const still = { uri: '/v.jpg', width: 3, height: 4, fileName: 'v.jpg', fileType: 'image/jpeg' };
const video: AttachmentInfo = { uri: '/v.mp4', path: '/v.mp4', fileType: 'video/mp4', thumbnail: still };
const toBeMade: ThreadInfo = { threadID: null, ccUsers: [{ id: 8, firstName: 'Ann', lastName: '', type: 'client' }] };

test.each([
  ['a reply', { threadID: 7 }, [], 'single', photo, false, ['reply', 7, 7, [], 'messageAttachment']],
  ['a video of an iPhone', { threadID: 7 }, [], 'single', video, true, ['reply', 7, 7, [], 'messageVideoAttachment']],
  ['a video of Android', { threadID: 7 }, [], 'single', video, false, ['reply', 7, 7, [], 'messageAttachment']],
  ['the first to one', {}, [2], 'single', photo, true, ['sendFirstMessage', null, 1, [2], 'messageAttachment']],
  [
    'the first to the one person',
    toBeMade,
    [],
    'single',
    photo,
    true,
    ['sendFirstMessage', null, 1, [8], 'messageAttachment'],
  ],
  ['one to all together', {}, [2, 3], 'group', photo, true, ['sendFirstMessage', null, 1, [2, 3], 'messageAttachment']],
  [
    'one to each',
    { threadID: 7 },
    [2, 3],
    'single',
    photo,
    true,
    ['sendSeparately', null, 1, [2, 3], 'massMessageAttachment'],
  ],
  [
    'a video to each',
    {},
    [2, 3],
    'single',
    video,
    true,
    ['sendSeparately', null, 1, [2, 3], 'massMessageVideoAttachment'],
  ],
  [
    'after the first',
    { threadID: 7, resetComposerView: true },
    [2, 3],
    'single',
    photo,
    true,
    ['reply', 7, 7, [], 'messageAttachment'],
  ],
] as const)('where a post goes: %s', (_name, threadInfo, chosen, messageSendType, info, sendsStillsAlone, expected) => {
  const target = { threadInfo, selectedClients: chosen.map((id) => ({ id })), messageSendType };
  const { message, file, sendType } = buildPost({ target, info, caption: 'Look', sender, sendsStillsAlone });
  const { threadID, attachTo, massMessage, attachType, messageID, comment } = file.fileInfo;
  expect([sendType, threadID, attachTo, massMessage?.recipients, attachType]).toEqual(expected);
  expect(message).toMatchObject({ messageID, body: comment, type: 'image', attachment: { id: -1 } });
});
