import { useState } from 'react';
import { longPressFeedback } from '@/platform/haptics';
import { useBackButton } from '@/ui/components/useBackButton';
import type { ReactionKind } from '../../model';
import type { ShownMessage } from '../../shownMessages';
import type { ThreadItemEvents } from './rowModel';

type Events = Pick<
  ThreadItemEvents,
  'onMiniReactionClick' | 'onMiniReactionHold' | 'openReactionPopup' | 'onPopupReactionClick' | 'onPressIn'
>;

/** Reactions to the messages of a thread, and the picker that is open. `view` shows who has reacted. */
export function useReactions(
  react: (message: ShownMessage, reaction: ReactionKind) => void,
  view: (message: ShownMessage) => void,
) {
  const [picking, setPicking] = useState<ShownMessage | null>(null);
  const closePicker = () => setPicking(null);
  useBackButton(closePicker, picking !== null);
  const events: Events = {
    onMiniReactionClick: (reaction, message) => react(message, reaction),
    onMiniReactionHold(message) {
      longPressFeedback();
      view(message);
    },
    openReactionPopup: (message) => setPicking(picking ? null : message),
    onPopupReactionClick(reaction) {
      if (picking) react(picking, reaction);
      closePicker();
    },
    onPressIn: closePicker,
  };
  return { events, pickingID: picking?.messageID, closePicker };
}
