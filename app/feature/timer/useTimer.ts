import { useEffect, useRef, useState } from 'react';
import { useDispatch } from 'react-redux';
import { useAppSelector } from '@/ui/store';
import { saveTime } from './actions';
import { CountdownTimer, Stopwatch } from './timers';

interface Options {
  /** Hears the time at each tick, in milliseconds. */
  watch: (elapsedTime: number) => void;
  /** The countdown has come to its end. */
  onEnded?: () => void;
  /** Off for a screen that keeps its own place. */
  isSaved?: boolean;
}

/** One timer at a time, whose readings outlive the screen under its name. */
export function useTimer(timerName: string, options: Options) {
  const dispatch = useDispatch();
  const stored = useAppSelector(({ timer }) => timer[timerName]);
  const latest = useRef({ options, stored });
  useEffect(() => {
    latest.current = { options, stored };
  });
  const [controls] = useState(() => {
    let timer: Stopwatch | CountdownTimer | undefined;
    const begin = (next: Stopwatch | CountdownTimer) => {
      timer?.pause();
      next.listen({
        watch: (elapsedTime) => latest.current.options.watch(elapsedTime),
        onEnded: () => latest.current.options.onEnded?.(),
        ...(options.isSaved !== false && { save: (reading) => dispatch(saveTime({ timerName, ...reading })) }),
      });
      timer = next;
      return next;
    };
    return {
      startStopwatch: () => begin(new Stopwatch()).start(),
      startCountdown: (seconds: number) => begin(new CountdownTimer()).start(seconds),
      pause: () => timer?.pause(),
      /** From the last reading, or from so many milliseconds. */
      resumeStopwatch: (elapsedTime?: number) =>
        begin(new Stopwatch()).resume(elapsedTime ?? latest.current.stored?.elapsedTime ?? 0),
      stop: () => (timer ?? begin(new Stopwatch())).stop(),
    };
  });
  useEffect(() => controls.pause, [controls]);
  return { stored, ...controls };
}
