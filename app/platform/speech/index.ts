import * as Voice from 'expo-speech';
import { Linking } from 'react-native';
import { os } from '../os';
import type { Speech } from './types';

/** Milliseconds. Android does not answer at all when no voice is installed. */
const PATIENCE = 5000;

export const speech: Speech = {
  async prepare() {
    const none = new Promise<[]>((resolve) => setTimeout(() => resolve([]), PATIENCE));
    const voices = await Promise.race([Voice.getAvailableVoicesAsync(), none]);
    return voices.length > 0;
  },
  async offerVoice() {
    if (os === 'android') await Linking.sendIntent('android.speech.tts.engine.INSTALL_TTS_DATA');
  },
  speak(text, language, { onStart, onEnd, onError }) {
    Voice.speak(text, {
      // Android is asked for the language alone.
      language: os === 'android' ? language.replace(/-.*/, '') : language,
      onStart,
      onDone: onEnd,
      onStopped: onEnd,
      onError,
    });
  },
  stop: () => Voice.stop(),
};
