import { useEffect, useEffectEvent, useMemo, useRef } from 'react';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { useIsBusy } from '@/base/busy/useIsBusy';
import { addComment, commentReact, commentsCloseThread, loadComments, retryComment } from '@/feature/comments/actions';
import { busyComments, commentsToMessages, isKept, placeOfItem, type CommentThread } from '@/feature/comments/model';
import { commentsOn } from '@/feature/comments/selectors';
import { useSteady } from '@/ui/components/useSteady';
import { useToday } from '@/ui/components/useToday';
import { useAppSelector } from '@/ui/store';
import { messenger as texts } from '@/ui/texts/messenger';
import { messengerMessageDelete } from '../../actions';
import { ThreadType } from '../../model';
import { messagesPrepToRend } from '../../shownMessages';
import { populateThreadInfo } from '../../threadKinds';
import { MessengerComposer } from '../composer/MessengerComposer';
import type { RowThread, ThreadItemEvents } from './rowModel';
import { ThreadFrame } from './ThreadFrame';
import { ThreadHeader, ThreadTitle } from './ThreadHeader';
import { MessageList, type MessageListHandle } from './MessageList';
import { ThreadNullScreen } from './ThreadNullScreen';
import { useMessageMenu } from './useMessageMenu';
import { useOwnPost } from './useOwnPost';
import { useOverlay } from './useOverlay';
import { useReactions } from './useReactions';
import { useRetry } from './useRetry';
import { useWithUnsent } from './useWithUnsent';

const ROWS: RowThread = { mentions: false, userList: [], icon: '' };
const nothing = () => undefined;

/** What is said about an item. */
export function Comments({ threadInfo, isClosed }: { threadInfo: CommentThread; isClosed: boolean }) {
  const dispatch = useDispatch();
  const self = useAppSelector(User.signedInId);
  const isTrainer = useAppSelector(User.isTrainer);
  const comments = useAppSelector((state) => commentsOn(state, threadInfo));
  const isLoading = useIsBusy(busyComments(threadInfo));
  const uploader = useAppSelector((state) => state.uploader);
  const { messages: arrived } = useMemo(() => commentsToMessages(comments), [comments]);
  const place = placeOfItem(threadInfo);
  const messages = useWithUnsent(place, arrived);
  const today = useToday();
  const rowAt = useMemo(() => messagesPrepToRend(messages, null, uploader, today), [messages, uploader, today]);
  const close = useEffectEvent(() => dispatch(commentsCloseThread({ threadInfo })));
  useEffect(() => () => void close(), []);

  const list = useRef<MessageListHandle>(null);
  useOwnPost([messages[0], arrived[0]], self, () => list.current?.scrollToNewest(false));
  const { open: openOverlay, overlay } = useOverlay();
  const reactions = useReactions(
    ({ messageID: commentID }, reaction) => dispatch(commentReact({ commentID, reaction, threadInfo })),
    (message) => openOverlay('reactionView', message),
  );
  const events = useSteady<ThreadItemEvents>({
    ...reactions.events,
    onLongHold: useMessageMenu(self, {}),
    onRetry: useRetry(
      (commentID) => dispatch(retryComment({ commentID, threadInfo })),
      (commentID) => dispatch(messengerMessageDelete(commentID)),
    ),
    onPress: nothing,
    playVideo: nothing,
    openMessengerFile: nothing,
    trackUpsellEvent: nothing,
  });
  const thread = populateThreadInfo({ passedThreadInfo: { ...threadInfo, type: ThreadType.comment } });
  return (
    <ThreadFrame
      isLoading={isLoading}
      header={
        <ThreadHeader isClosed={isClosed} isLoading={isLoading}>
          <ThreadTitle thread={thread} />
        </ThreadHeader>
      }
      composer={
        <MessengerComposer
          simpleMode
          place={place}
          placeholder={texts.typeComment}
          hasAttachment={false}
          onClickSend={(text) => dispatch(addComment({ ...threadInfo, comments: text }))}
        />
      }
    >
      {messages.length > 0 ? (
        <MessageList
          ref={list}
          messages={messages}
          rowAt={rowAt}
          thread={ROWS}
          events={events}
          pickingID={reactions.pickingID}
          onPressGround={reactions.closePicker}
        />
      ) : (
        <ThreadNullScreen
          threadInfo={thread}
          isTrainer={isTrainer}
          isLoading={isLoading}
          errorState={!comments && !isKept(threadInfo)}
          onRetry={() => dispatch(loadComments(threadInfo))}
        />
      )}
      {overlay}
    </ThreadFrame>
  );
}
