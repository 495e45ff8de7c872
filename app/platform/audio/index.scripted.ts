import type { Audio } from './types';

/** What the phone was asked for, in order, and how to end the sound that plays. */
export const heard = {
  sounds: [] as ('play' | 'pause' | 'stop' | 'reset' | 'release')[],
  sessions: [] as { isActive: boolean; isAlone: boolean }[],
  end: (_isPlayed: boolean): void => undefined,
};

const note = (step: (typeof heard.sounds)[number]) => () => void heard.sounds.push(step);

export const audio: Audio = {
  load: () => ({
    play(onEnd) {
      heard.sounds.push('play');
      heard.end = onEnd;
    },
    pause: note('pause'),
    stop: note('stop'),
    reset: note('reset'),
    release: note('release'),
  }),
  setSessionActive: (isActive, isAlone) => Promise.resolve(void heard.sessions.push({ isActive, isAlone })),
  playAlways: () => Promise.resolve(),
};
