import { useState } from 'react';
import { useAppSelector } from '@/ui/store';
import type { ScreenProps } from '@/navigation/model';
import { ThreadType, type ThreadInfo } from '../../model';
import type { CommentThread } from '@/feature/comments/model';
import { Comments } from './Comments';
import { Conversation } from './Conversation';

const isComments = (thread: ThreadInfo | undefined): thread is ThreadInfo & CommentThread =>
  thread?.type === ThreadType.comment && thread.attachTo !== undefined && thread.commentType !== undefined;

/** One conversation, or what is said about an item. */
export default function MessengerThread({ params, routeKey }: ScreenProps<'MessengerThread'>) {
  // Another thread can be opened in place of this one. What was written or chosen here is not for that.
  const opening = useAppSelector(({ nav }) => nav.routes.find(({ key }) => key === routeKey)?.opening);
  const [shown, setShown] = useState(opening);
  if (opening !== undefined && opening !== shown) setShown(opening);
  const { threadInfo, transition } = params;
  const isClosed = transition?.type === 'slideVertical';
  return isComments(threadInfo) ? (
    <Comments key={shown} threadInfo={threadInfo} isClosed={isClosed} />
  ) : (
    <Conversation key={shown} opening={shown ?? 0} passed={threadInfo} isClosed={isClosed} />
  );
}
