import { audio } from '@/platform/audio';
import { os } from '@/platform/os';

/** Milliseconds. Videos that follow each other would else switch the phone's sound off and on. */
const QUIET_TIME = 1000;

let timer: ReturnType<typeof setTimeout> | undefined;
let last: string | undefined;

/** Only iOS wants to be told when an app is heard, and lets other apps go on when it is told that this one is silent. */
export function switchSession(isActive = false, isAlone = false): void {
  if (os !== 'ios') return;
  clearTimeout(timer);
  const request = () =>
    audio.setSessionActive(isActive, isAlone).catch(() => {
      // Something is still heard. Whoever ends it asks with the same words.
      last = undefined;
    });
  timer = setTimeout(() => void request(), QUIET_TIME);
}

export const audioSession = {
  /**
   * To be told by whoever plays videos; `isAlone` is for the app's own player, which silences other apps. The same words
   * twice in a row count once, whatever sounds and speech did in between.
   */
  setActive(...request: [isActive: boolean, isAlone?: boolean]): void {
    const words = JSON.stringify(request);
    if (words === last) return;
    last = words;
    switchSession(...request);
  },
  /** Lets sounds be heard with the phone's silent switch on, too. */
  playAlways: (mixWithOthers = true): Promise<void> => audio.playAlways(mixWithOthers).catch(() => undefined),
};
