import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { useDispatch } from 'react-redux';
import type { WorkoutDefinition } from '@/api/workoutRecord';
import { saveMessagePicture } from '@/feature/messenger/actions';
import { messageModel, type MessageSender, type MessengerMessage } from '@/feature/messenger/model';
import { messagesPrepToRend } from '@/feature/messenger/shownMessages';
import { NewMessagesButton } from '@/feature/messenger/ui/row/NewMessagesButton';
import { ThreadItem } from '@/feature/messenger/ui/row/ThreadItem';
import type { RowThread, ThreadItemEvents } from '@/feature/messenger/ui/thread/rowModel';
import type { UploaderState, UploadQueueItem } from '@/feature/files/uploadModel';
import { fetchDefDataSuccess } from '@/feature/workoutDef/actions';
import { Label } from '@/ui/components/Label';
import { useToday } from '@/ui/components/useToday';

const ann: MessageSender = { id: 1, firstName: 'Ann', lastName: 'Lee', type: 'trainer' };
const bot: MessageSender = { id: 2, firstName: 'Early', lastName: 'Birds', type: 'bot' };
const still = '/service/media/bench-press.png';
const wide = { image: { width: 1280, height: 720 } };
const high = { image: { width: 720, height: 1280 } };

const react = (reaction: string, count: number) =>
  Array.from({ length: count }, (_, id) => ({ id, reaction, messageID: 1, user: { id: id - 1, firstName: 'Tom' } }));
const file = (contentType: string, fileName: string, more = {}) => ({
  attachment: { id: 5, contentType, fileName, ...more },
});
const planDetail = {
  name: 'Race Preparation',
  planType: 'plan',
  description:
    'Twelve weeks from the first long run to the start line, with a plan for every week, a call each Monday, and all the answers that you need in between.',
  currency: 'usd',
  amount: 19900,
  interval: 1,
  intervalType: 'month',
  isActive: true,
};

const kinds: [messageID: number, Partial<MessengerMessage>][] = [
  [1, { body: 'Morning all. Read https://example.com/sleep, @Tom.Ford and @everyone!', reactions: react('cheer', 9) }],
  [2, { body: 'Two kinds', reactions: [...react('confetti', 120), ...react('thumbsUp', 4)] }],
  [3, { body: 'More kinds', reactions: [...react('cheer', 2), ...react('taunts', 1), ...react('thumbsDown', 1)] }],
  [4, { body: 'This one has not gone out', failed: true, sending: true }],
  [
    5,
    {
      body: 'A good read: https://example.com/sleep',
      linkInfo: {
        url: 'https://example.com',
        title: 'Sleep &amp; training',
        description: 'Five small habits for longer nights.',
        imageUrl: still,
        imageWidth: 1280,
        imageHeight: 720,
      },
    },
  ],
  [
    6,
    { sender: bot, source: 'activity', body: 'Ana Ruiz set a new personal best', autoPostInfo: { personalBest: true } },
  ],
  [7, { sender: bot, source: 'activity', body: 'Ana Ruiz has finished "Engine Circuit"' }],
  [8, { type: 'rpe', rpe: 7, body: 'Heavier than last week, but clean.' }],
  [9, { type: 'appear', appearRoom: '/harbour-strength-12' }],
  [10, { body: 'My knees still travel inwards a little.', ...file('image/png', 'squat.png', { metaData: wide }) }],
  [11, { body: 'Upright', ...file('image/jpeg', 'squat.jpg', { metaData: high }) }],
  [12, file('video/mp4', 'squat.mp4', { metaData: wide })],
  [13, file('image/jpeg', 'new.jpg', { metaData: wide, tempThumbFilePath: still })],
  [14, file('image/jpeg', 'failed.jpg', { metaData: wide, tempThumbFilePath: still })],
  [15, { body: 'For Sunday', ...file('application/pdf', 'Race week with a very long name.pdf') }],
  [16, file('application/msword', 'On its way.doc')],
  [17, file('application/vnd.ms-excel', 'Failed.xls')],
  [
    18,
    {
      body: 'This would fit.',
      productInfo: { couponID: 'SPRING', planID: 3, detail: { planDetail, couponDetail: { percentOff: 20 } } },
    },
  ],
  [19, { productInfo: { planID: 3, detail: { planDetail } } }],
  [20, { productInfo: { planID: 3, detail: { planDetail: { ...planDetail, isActive: false } } } }],
  [21, { body: 'Twenty minutes, no equipment.', workoutInfo: { workoutID: 31 } }],
];

const upload = (messageID: number, more: Partial<UploadQueueItem>): UploadQueueItem => ({
  id: messageID,
  type: 'messenger',
  fileInfo: { threadID: 7, messageID },
  ...more,
});
const uploader: UploaderState = {
  queue: [upload(13, {}), upload(14, { failed: true }), upload(16, {}), upload(17, { failed: true })],
  inProgressItem: { ...upload(13, {}), progress: 40 },
};
const messages = kinds.map(([messageID, more]) => ({ ...messageModel(ann), ...more, messageID })).toReversed();
const thread: RowThread = {
  mentions: true,
  userList: [{ id: 3, firstName: 'Tom', lastName: 'Ford', profileName: 'Tom.Ford' }],
  icon: 'qd-emoji-sunrise',
};
const workout = {
  id: 31,
  name: 'Engine Circuit',
  type: 'workoutInterval',
  exercises: [{ def: { id: 1, name: 'Row', recordType: 'general', intervalTime: 1200 } }],
} satisfies WorkoutDefinition;

/** Every kind of message that a thread can hold. */
export default function Messages() {
  const dispatch = useDispatch();
  const [told, tell] = useState('Touch something');
  const rowAt = messagesPrepToRend(messages, 7, uploader, useToday());
  const rows = messages.map((_, index) => rowAt(index)).toReversed();
  const [picking, setPicking] = useState<MessengerMessage['messageID']>();
  useEffect(() => {
    dispatch(saveMessagePicture(5, `${location.origin}${still}`));
    dispatch(fetchDefDataSuccess({ workoutDef: [workout] }, 31));
  }, [dispatch]);
  const names = [
    'onLongHold',
    'onPress',
    'onRetry',
    'playVideo',
    'openMessengerFile',
    'onMiniReactionClick',
    'onMiniReactionHold',
    'onPopupReactionClick',
    'trackUpsellEvent',
  ] as const;
  const events: ThreadItemEvents = {
    ...(Object.fromEntries(names.map((name) => [name, () => tell(name)])) as Record<
      (typeof names)[number],
      () => void
    >),
    onPressIn: () => setPicking(undefined),
    openReactionPopup: ({ messageID }) => setPicking(messageID),
  };
  return (
    <View style={{ marginHorizontal: -16 }}>
      <Label>{told}</Label>
      <View style={{ alignItems: 'center' }}>
        <NewMessagesButton onPress={() => tell('new')} />
      </View>
      {rows.map((message) => (
        <ThreadItem
          key={message.messageID}
          message={message}
          thread={thread}
          events={events}
          isEdited={message.messageID === 2}
          isPicking={message.messageID === picking}
        />
      ))}
    </View>
  );
}
