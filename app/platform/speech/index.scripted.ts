import type { Speech, SpeechListeners } from './types';

/** Whether the phone has a voice, and what it was told to say; each text comes with what the phone then tells. */
export const voice = {
  isInstalled: true,
  offers: 0,
  spoken: [] as ({ text: string } & SpeechListeners)[],
};

export const speech: Speech = {
  prepare: () => Promise.resolve(voice.isInstalled),
  offerVoice: () => Promise.resolve(void (voice.offers += 1)),
  speak: (text, _language, listeners) => void voice.spoken.push({ text, ...listeners }),
  stop: () => Promise.resolve(),
};
