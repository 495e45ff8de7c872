import { useEffect, useEffectEvent, useRef } from 'react';
import { useIsOnTop } from '@/navigation/focusEvents';
import type { MessengerMessage } from '../../model';

/** Calls `show` when the user has posted something on a page above the thread, and is back. */
export function useOwnPost(newest: MessengerMessage | undefined, self: number, show: () => void): void {
  const isOnTop = useIsOnTop();
  // It gets another id when it arrives.
  const post = newest?.sender.id === self ? newest.sentTime : null;
  const known = useRef(post);
  const tell = useEffectEvent(show);
  useEffect(() => {
    if (!isOnTop || post === known.current) return;
    known.current = post;
    if (post !== null) tell();
  }, [isOnTop, post]);
}
