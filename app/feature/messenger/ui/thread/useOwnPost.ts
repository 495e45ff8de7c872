import { useEffect, useEffectEvent, useRef } from 'react';
import { useIsOnTop } from '@/navigation/focusEvents';
import type { MessengerMessage } from '../../model';

/**
 * Calls `show` when the user has posted something. What was written on a page above is shown once that has closed.
 * `newest` are the newest message, and the newest that the service has: a text that could not be sent stays below.
 */
export function useOwnPost(newest: (MessengerMessage | undefined)[], self: number, show: () => void): void {
  const isOnTop = useIsOnTop();
  // A message gets another id when it arrives.
  const posts = newest.flatMap((message) => (message?.sender.id === self ? [message.sentTime] : [])).join();
  const known = useRef(posts);
  const tell = useEffectEvent(show);
  useEffect(() => {
    if (!isOnTop || posts.split(',').every((post) => known.current.includes(post))) return;
    known.current = posts;
    tell();
  }, [isOnTop, posts]);
}
