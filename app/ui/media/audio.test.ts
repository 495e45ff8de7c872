import { audio, heard } from '@/platform/audio/index.scripted';
import * as platform from '@/platform/os';
import { voice } from '@/platform/speech/index.scripted';
import { audioSession } from './audioSession';
import { createSound, SOUND } from './sounds';
import { textToSpeech } from './textToSpeech';

beforeEach(() => {
  jest.useFakeTimers();
  heard.sessions.length = 0;
  voice.spoken.length = 0;
});
afterEach(() => jest.runAllTimers());

const settle = () => jest.advanceTimersByTimeAsync(0);

test('the phone hears of a burst of requests once, of the last one', () => {
  audioSession.setActive(true, true);
  jest.advanceTimersByTime(900);
  audioSession.setActive(false);
  jest.advanceTimersByTime(999);
  expect(heard.sessions).toEqual([]);
  jest.advanceTimersByTime(1);
  expect(heard.sessions).toEqual([{ isActive: false, isAlone: false }]);
});

test('a sound that has ended gives the session back', () => {
  audioSession.setActive(true, true);
  const onEnd = jest.fn();
  createSound(SOUND.TIMER).play(onEnd);
  jest.advanceTimersByTime(1000);
  heard.end(true);
  jest.advanceTimersByTime(1000);
  expect(heard.sessions.map(({ isActive }) => isActive)).toEqual([true, false]);
  expect(onEnd).toHaveBeenCalledWith(true);
});

test('speaks the newest text, and is silent until prepared, also after a failure', async () => {
  const say = async (...texts: string[]) => {
    texts.forEach(textToSpeech.readText);
    await settle();
    return voice.spoken.map(({ text }) => text);
  };
  voice.isInstalled = false;
  textToSpeech.initTts();
  await settle();
  expect(await say('Three')).toEqual([]);
  expect(voice.offers).toBe(1);

  voice.isInstalled = true;
  textToSpeech.initTts();
  await settle();
  expect(await say('Two', 'One')).toEqual(['One']);
  voice.spoken[0]?.onError();
  expect(await say('Go')).toEqual(['One']);
  textToSpeech.initTts();
  await settle();
  expect(await say('Go')).toEqual(['One', 'Go']);
});

test('on Android the voice leaves the loudspeaker alone, which may be off for a call', async () => {
  const playAlways = jest.spyOn(audio, 'playAlways');
  textToSpeech.initTts();
  await settle();
  for (const os of ['ios', 'android'] as const) {
    jest.replaceProperty(platform, 'os', os);
    textToSpeech.readText('Go');
    await settle();
  }
  expect(voice.spoken).toHaveLength(2);
  expect(playAlways).toHaveBeenCalledTimes(1);
});
