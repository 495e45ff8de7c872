import { useEffect, useEffectEvent, useState } from 'react';
import { wsMessageEvents, type TypingEvent } from '@/live/events';
import type { MessengerMessage } from '../../model';

/** In milliseconds, after the last notice. */
const SHOWN_FOR = 5000;

/** The first name of whoever else types in this thread; empty when nobody does, or when their message has come. */
export function useTyping(
  threadID: number | null | undefined,
  self: number,
  newest: Pick<MessengerMessage, 'messageID' | 'sender'> | undefined,
): string {
  const [typing, setTyping] = useState<{ user: TypingEvent['user'] | null; threadID?: number; newestID?: unknown }>({
    user: null,
  });
  const hear = useEffectEvent((event: TypingEvent) =>
    setTyping({ user: event.user, threadID: event.threadID, newestID: newest?.messageID }),
  );
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const leave = wsMessageEvents.on('MSG_TYPING', (event) => {
      if (event.threadID !== threadID || event.user.id === self) return;
      clearTimeout(timer);
      hear(event);
      timer = setTimeout(() => setTyping({ user: null }), SHOWN_FOR);
    });
    return () => {
      clearTimeout(timer);
      leave();
    };
  }, [threadID, self]);
  const { user, newestID } = typing;
  if (!user || typing.threadID !== threadID) return '';
  return newest?.sender.id === user.id && newest.messageID !== newestID ? '' : user.firstName;
}
