import { createAudioPlayer, setAudioModeAsync, setIsAudioActiveAsync, type AudioMode } from 'expo-audio';
import { playing } from './playing';
import type { Audio, Sound, SoundFile } from './types';

let isModeSet = false;
function setMode(mode: Partial<AudioMode>): Promise<void> {
  isModeSet = true;
  return setAudioModeAsync(mode);
}
/** Until somebody wants more: a message's sound would else stop the music of another app. */
const playPolitely = () => setMode({ playsInSilentMode: false, interruptionMode: 'mixWithOthers' });

function load(file: SoundFile): Sound {
  // Else each would end the session by itself.
  const player = createAudioPlayer(file, { keepAudioSessionActive: true });
  let onEnd: ((isPlayed: boolean) => void) | undefined;
  player.addListener('playbackStatusUpdate', ({ didJustFinish, error }) => {
    if (!didJustFinish && !error) return;
    const tell = onEnd;
    onEnd = undefined;
    playing.delete(player);
    tell?.(didJustFinish);
  });
  const pause = () => {
    onEnd = undefined;
    playing.delete(player);
    player.pause();
  };
  return {
    play(listener) {
      onEnd = listener;
      // No earlier: it turns an Android phone's loudspeaker on, also for a call.
      const ready = isModeSet ? Promise.resolve() : playPolitely().catch(() => undefined);
      void ready
        .then(() => player.seekTo(0))
        .then(() => {
          // Meanwhile it may have been stopped.
          if (onEnd !== listener) return;
          player.play();
          playing.add(player);
        });
    },
    pause,
    stop() {
      pause();
      void player.seekTo(0);
    },
    reset: () => player.replace(file),
    release() {
      playing.delete(player);
      player.remove();
    },
  };
}

const playAlways = (mixWithOthers: boolean) =>
  setMode({ playsInSilentMode: true, interruptionMode: mixWithOthers ? 'mixWithOthers' : 'doNotMix' });

export const audio: Audio = {
  load,
  async setSessionActive(isActive, isAlone) {
    if (isActive) await playAlways(!isAlone);
    else if (playing.size > 0) throw new Error('Something is still heard');
    await setIsAudioActiveAsync(isActive);
    // A video leaves the phone's sound to itself alone, also for what is heard after it.
    if (!isActive) await playPolitely();
  },
  playAlways,
};
