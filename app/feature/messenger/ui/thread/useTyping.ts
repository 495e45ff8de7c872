import { useEffect, useState } from 'react';
import { wsMessageEvents } from '@/live/events';

/** In milliseconds, after the last notice. */
const SHOWN_FOR = 5000;

/** The first name of whoever else types in this thread; empty when nobody does. */
export function useTyping(threadID: number | null | undefined, self: number): string {
  const [typing, setTyping] = useState({ threadID, name: '' });
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const leave = wsMessageEvents.on('MSG_TYPING', ({ threadID: where, user }) => {
      if (where !== threadID || user.id === self) return;
      clearTimeout(timer);
      setTyping({ threadID, name: user.firstName });
      timer = setTimeout(() => setTyping({ threadID, name: '' }), SHOWN_FOR);
    });
    return () => {
      clearTimeout(timer);
      leave();
    };
  }, [threadID, self]);
  return typing.threadID === threadID ? typing.name : '';
}
