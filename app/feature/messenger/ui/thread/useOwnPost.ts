import { useEffect, useEffectEvent, useRef } from 'react';
import { useIsOnTop } from '@/navigation/focusEvents';
import type { MessengerMessage } from '../../model';

/** Calls `show` when the user has posted something. What was written on a page above is shown once that has closed. */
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
