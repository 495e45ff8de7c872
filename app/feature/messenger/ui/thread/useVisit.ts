import { useEffect, useEffectEvent, useRef } from 'react';
import { useDispatch } from 'react-redux';
import { useAppSelector } from '@/ui/store';
import { messengerCloseThread, threadComesBack, updateOpenedMessageThread } from '../../actions';
import { THREAD_STATUS, type ThreadStatus } from '../../model';
import type { Thread } from './useThread';

/**
 * Keeps the thread of a screen open: it is loaded when the screen comes up without it, as after a restart, and when the
 * connection is back after it `hasFailed`. With the screen it closes. `chosen` are those to whom a new message goes.
 */
export function useVisit(
  opening: number,
  { threadInfo: { threadID }, isGroup }: Thread,
  chosen: readonly { id: number }[],
  hasFailed: boolean,
) {
  const dispatch = useDispatch();
  const leftAs = useRef<ThreadStatus>(THREAD_STATUS.READ);
  const isOnline = useAppSelector(({ connectivityState }) => connectivityState.connectivityInfo);
  const isOnTop = useAppSelector(({ nav }) => nav.routes.at(-1)?.opening === opening);
  const hasNothing = useAppSelector(({ messenger }) => messenger.visit.opening !== opening) && isOnTop;

  const people = chosen.map(({ id }) => id);
  const load = () => dispatch(threadComesBack(opening, people));
  const onReturn = useEffectEvent(load);
  useEffect(() => {
    if (hasNothing) onReturn();
  }, [hasNothing]);
  const onSight = useEffectEvent(() => {
    // The other person may have begun the thread while another screen lay above it.
    if (threadID === null && !hasNothing) dispatch(updateOpenedMessageThread());
  });
  useEffect(() => {
    if (isOnTop) onSight();
  }, [isOnTop]);
  const onConnection = useEffectEvent(() => {
    if (hasFailed) load();
  });
  useEffect(() => {
    if (isOnline) onConnection();
  }, [isOnline]);
  const close = useEffectEvent(() => dispatch(messengerCloseThread(opening, threadID, leftAs.current, isGroup)));
  useEffect(() => () => void close(), []);
  return {
    isOnTop,
    isOnline,
    load,
    leaveUnread: () => {
      leftAs.current = THREAD_STATUS.UNREAD;
    },
  };
}
