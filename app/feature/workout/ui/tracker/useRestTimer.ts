import { useEffect, useRef, useState } from 'react';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import { generateNotificationID } from '@/core/id';
import { saveUsedTime } from '@/feature/timer/actions';
import { useTimer } from '@/feature/timer/useTimer';
import { qdUsageThrowEvent } from '@/lifecycle/usageActions';
import { push } from '@/platform/push';
import { vibrate } from '@/platform/vibration';
import { audioSession } from '@/ui/media/audioSession';
import { createSound, SOUND } from '@/ui/media/sounds';
import { useAppSelector } from '@/ui/store';
import { prepareTimeForRender } from '@/ui/format/seconds';

/** In place of a length. */
export const STOPWATCH = -1;

const toText = (seconds: number) => (seconds < 60 ? `${seconds}s` : `${Math.floor(seconds / 60)}m ${seconds % 60}s`);
const toItem = (value: number) => ({ text: toText(value), value });
const LENGTHS = Array.from({ length: 60 }, (_, i) => toItem(5 * (i + 1)));
/** The lengths chosen last, the stopwatch, then all lengths. */
export const timerMenu = (recent: readonly number[]) => [
  { data: recent.map(toItem) },
  { data: [{ text: 'Start stopwatch', value: STOPWATCH }] },
  { data: LENGTHS },
];

const VIBRATION = 500;

/** One timer at a time while a workout is tracked. It also ends aloud while the app is away. */
export function useRestTimer() {
  const dispatch = useDispatch();
  const userId = useAppSelector(User.signedInId);
  const recent = useAppSelector(({ generalTimer }) => generalTimer.recentlyUsedTimes[userId]);
  const [text, setText] = useState('00:00');
  const [state, setState] = useState<'off' | 'on' | 'ended'>('off');
  const [sound] = useState(() => createSound(SOUND.TIMER));
  const notification = useRef('');
  const forget = () => push.cancel((_data, id) => id === notification.current);

  const end = () => {
    forget();
    setText('00:00');
    setState('ended');
    // Also on a phone that is set to silent, and beside the music of another app.
    void audioSession.playAlways().then(() =>
      sound.play((isPlayed) => {
        if (!isPlayed) sound.reset();
      }),
    );
    vibrate(VIBRATION);
  };
  const { startStopwatch, startCountdown, stop } = useTimer('globalTimer', {
    watch: (elapsedTime) => setText(prepareTimeForRender(Math.floor(elapsedTime / 1000))),
    onEnded: end,
  });
  useEffect(
    () => () => {
      push.cancel((_data, id) => id === notification.current);
      sound.release();
    },
    [sound],
  );

  const start = (seconds: number) => {
    setState('on');
    if (seconds === STOPWATCH) {
      setText('00:00');
      return startStopwatch();
    }
    notification.current = generateNotificationID();
    if (seconds > 0)
      push.schedule({
        id: notification.current,
        title: 'Reminder',
        message: 'Time is up!',
        date: new Date(Date.now() + seconds * 1000),
        soundName: 'timer.wav',
        data: { local: true, id: notification.current, action: 'workoutTimer.open' },
      });
    startCountdown(seconds);
  };
  const finish = () => {
    if (state !== 'on') return;
    stop();
    end();
  };
  const tell = (what: string, seconds?: number) =>
    dispatch(qdUsageThrowEvent(`tracker.${what}`, seconds === undefined ? undefined : { option: optionOf(seconds) }));
  return {
    text,
    state,
    recent: recent ?? [],
    finish,
    hide: () => setState('off'),
    /** Without a sound: what it belonged to is over. */
    close: () => {
      forget();
      stop();
      setState('off');
    },
    startGeneral: (seconds: number) => {
      start(seconds);
      tell('generalTimer.start', seconds);
      if (seconds > 0) dispatch(saveUsedTime({ time: seconds, userId }));
    },
    stopGeneral: () => {
      finish();
      tell('generalTimer.stop');
    },
    /** Of a rest in the workout. */
    toggleInline: (seconds: number) => {
      if (state === 'on') {
        finish();
        tell('inlineTimer.stop');
      } else {
        start(seconds);
        tell('inlineTimer.start', seconds);
      }
    },
  };
}
const optionOf = (seconds: number) => (seconds === STOPWATCH ? 'stopwatch' : `${seconds}s`);
