import type { Audio, Sound, SoundFile } from './types';

function load(file: SoundFile): Sound {
  // In the browser a file is known by its address.
  const element = new window.Audio(String(file));
  let onEnd: ((isPlayed: boolean) => void) | undefined;
  const end = (isPlayed: boolean) => () => {
    const tell = onEnd;
    onEnd = undefined;
    tell?.(isPlayed);
  };
  element.onended = end(true);
  const pause = () => {
    onEnd = undefined;
    element.pause();
  };
  return {
    play(listener) {
      onEnd = listener;
      element.currentTime = 0;
      // Without a touch before it, a page stays silent.
      element.play().catch(end(false));
    },
    pause,
    stop() {
      pause();
      element.currentTime = 0;
    },
    reset: () => element.load(),
    release() {
      pause();
      element.removeAttribute('src');
    },
  };
}

/** A page shares the computer's sound without asking. */
export const audio: Audio = {
  load,
  setSessionActive: () => Promise.resolve(),
  playAlways: () => Promise.resolve(),
};
