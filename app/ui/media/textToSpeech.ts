import { os } from '@/platform/os';
import { speech } from '@/platform/speech';
import { audioSession, switchSession } from './audioSession';

let isReady = false;
let newest = 0;

const LANGUAGE = 'en-US';

async function prepare(): Promise<void> {
  if (isReady) return;
  isReady = await speech.prepare();
  if (!isReady) await speech.offerVoice();
}

const endSession = () => switchSession(false);
const giveUp = () => {
  isReady = false;
  endSession();
};

async function read(text: string): Promise<void> {
  if (!isReady) return;
  newest += 1;
  const turn = newest;
  await speech.stop();
  // Whatever was heard last took that back when it ended. Android's voice is always heard, and there this turns the
  // loudspeaker on, also for a call.
  if (os === 'ios') await audioSession.playAlways();
  // Another text may have come meanwhile, and it is the newest that counts.
  if (turn !== newest) return;
  speech.speak(text, LANGUAGE, { onStart: () => switchSession(true), onEnd: endSession, onError: giveUp });
}

/** The one voice of the app. It says nothing until it was prepared, nor after it has failed. */
export const textToSpeech = {
  /** To be called when a screen opens that will speak. */
  initTts: (): void => void prepare().catch(() => undefined),
  /** Cuts off what is being spoken. */
  readText: (text: string): void => void read(text).catch(giveUp),
};
