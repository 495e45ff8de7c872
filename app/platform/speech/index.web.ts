import type { Speech } from './types';

/** Milliseconds. A page hears of the voices some time after it was loaded. */
const PATIENCE = 1000;

const hasVoice = () => speechSynthesis.getVoices().length > 0;

export const speech: Speech = {
  async prepare() {
    if (hasVoice()) return true;
    await new Promise<unknown>((resolve) => {
      speechSynthesis.addEventListener('voiceschanged', resolve, { once: true });
      setTimeout(resolve, PATIENCE);
    });
    return hasVoice();
  },
  offerVoice: () => Promise.resolve(),
  speak(text, language, { onStart, onEnd, onError }) {
    const words = new SpeechSynthesisUtterance(text);
    words.lang = language;
    words.onstart = onStart;
    words.onend = onEnd;
    words.onerror = ({ error }) => (error === 'canceled' || error === 'interrupted' ? onEnd() : onError());
    speechSynthesis.speak(words);
  },
  stop: () => Promise.resolve(speechSynthesis.cancel()),
};
