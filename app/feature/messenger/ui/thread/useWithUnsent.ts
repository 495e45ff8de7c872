import { useMemo } from 'react';
import * as User from '@/base/account/selectors';
import { useAppSelector } from '@/ui/store';
import type { MessengerMessage } from '../../model';

/** These messages, newest first, below the user's texts that wait in the same place to be sent. */
export function useWithUnsent(place: string, messages: MessengerMessage[]): MessengerMessage[] {
  const texts = useAppSelector(({ unsent }) => unsent.texts);
  const self = useAppSelector(User.signedInId);
  return useMemo(() => {
    const waiting = texts.filter((text) => text.place === place && text.sender.id === self);
    return waiting.length > 0 ? [...waiting, ...messages] : messages;
  }, [texts, self, place, messages]);
}
