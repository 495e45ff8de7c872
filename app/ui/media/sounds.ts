import { audio } from '@/platform/audio';
import type { SoundFile } from '@/platform/audio/types';
import { switchSession } from './audioSession';

export const SOUND = {
  NEW_MESSAGE: require('@/assets/sounds/newMessage.wav') as SoundFile,
  NEW_NOTIFICATION: require('@/assets/sounds/newNotification.mp3') as SoundFile,
  TIMER: require('@/assets/sounds/timer.wav') as SoundFile,
};

/** A short sound, which lets other apps be heard again once it has ended. */
export function createSound(file: SoundFile) {
  const sound = audio.load(file);
  const thenGiveBack = (act: () => void) => () => {
    act();
    switchSession(false);
  };
  return {
    play: (onEnd?: (isPlayed: boolean) => void) =>
      sound.play((isPlayed) => {
        switchSession(false);
        onEnd?.(isPlayed);
      }),
    pause: thenGiveBack(sound.pause),
    stop: thenGiveBack(sound.stop),
    release: thenGiveBack(sound.release),
    reset: sound.reset,
  };
}
