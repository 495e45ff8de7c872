import { useState } from 'react';
import { longPressFeedback } from '@/platform/haptics';
import type { ReactionKind } from '../../model';
import type { ShownMessage } from '../../shownMessages';
import type { ThreadItemEvents } from './rowModel';

type Events = Pick<
  ThreadItemEvents,
  'onMiniReactionClick' | 'onMiniReactionHold' | 'openReactionPopup' | 'onPopupReactionClick' | 'onPressIn'
>;

/** Reactions to the messages of a thread: the picker that is open, and the message whose reactions are looked at. */
export function useReactions(react: (message: ShownMessage, reaction: ReactionKind) => void) {
  const [picking, setPicking] = useState<ShownMessage | null>(null);
  const [viewed, setViewed] = useState<ShownMessage | null>(null);
  const closePicker = () => setPicking(null);
  const events: Events = {
    onMiniReactionClick: (reaction, message) => react(message, reaction),
    onMiniReactionHold(message) {
      longPressFeedback();
      setViewed(message);
    },
    openReactionPopup: (message) => setPicking(picking ? null : message),
    onPopupReactionClick(reaction) {
      if (picking) react(picking, reaction);
      closePicker();
    },
    onPressIn: closePicker,
  };
  return { events, pickingID: picking?.messageID, closePicker, viewed, closeViewed: () => setViewed(null) };
}
