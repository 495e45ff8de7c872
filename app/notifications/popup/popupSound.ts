import { createSound, SOUND } from '@/ui/media/sounds';
import type { PopupMessage } from './showPopup';

const players: { [Type in NonNullable<PopupMessage['type']>]?: ReturnType<typeof createSound> } = {};

/** Messages have a sound of their own. */
export function playSound(type: PopupMessage['type'] = 'alert'): void {
  players[type] ??= createSound(type === 'new_message' ? SOUND.NEW_MESSAGE : SOUND.NEW_NOTIFICATION);
  players[type].play();
}
