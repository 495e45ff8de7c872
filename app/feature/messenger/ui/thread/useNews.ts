import { useEffect, useEffectEvent } from 'react';
import { useDispatch } from 'react-redux';
import { messengerApplyStash, setStatus } from '../../actions';
import { THREAD_STATUS } from '../../model';
import { useOpenThread } from './useThread';

/** What has come while older messages were read. It joins them, and counts as read, once the newest are in sight. */
export function useNews(opening: number, threadID: number | null | undefined, isOnTop: boolean) {
  const dispatch = useDispatch();
  const isLastMsgVisible = useOpenThread(opening, (open) => open.isLastMsgVisible) ?? true;
  const hasStash = useOpenThread(opening, ({ stashedMessages }) => stashedMessages.length > 0) ?? false;
  const showNews = () => {
    if (!threadID) return;
    dispatch(messengerApplyStash());
    dispatch(setStatus(threadID, THREAD_STATUS.READ));
  };
  const isInSight = hasStash && isLastMsgVisible && isOnTop;
  const onSight = useEffectEvent(showNews);
  useEffect(() => {
    if (isInSight) onSight();
  }, [isInSight]);
  return { isLastMsgVisible, hasNews: hasStash && !isLastMsgVisible, showNews };
}
