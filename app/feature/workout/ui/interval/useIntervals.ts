import { useContext, useEffect, useEffectEvent, useRef, useState } from 'react';
import { useTimer } from '@/feature/timer/useTimer';
import { useScreenState } from '@/navigation/workflow/useScreenState';
import { useWorkflowRoute } from '@/navigation/workflow/useWorkflowRoute';
import { onAppStateChange } from '@/platform/appState';
import { keepAwake } from '@/platform/keepAwake';
import { ScreenContext } from '@/ui/components/screenContext';
import { textToSpeech } from '@/ui/media/textToSpeech';
import { workoutInterval as texts } from '@/ui/texts/tracking';
import {
  getIndexByProgress,
  getProgress,
  getTimeByProgress,
  getTimerStatus,
  getTotalTime,
  type IntervalRow,
  type TimerStatus,
} from '../../player';

interface Place {
  currentIndex: number;
  /** Seconds that are left of it. */
  elapsedTime: number;
  timerStatus: TimerStatus;
}

/** The last seconds are counted aloud. */
const COUNTED = 3;
/** Milliseconds in which the end is seen. */
const END_TIME = 1200;

interface Options {
  rows: readonly IntervalRow[];
  /** Seconds that were done before. */
  progress: number;
  /** Hears how much is done. */
  onFinish: (progress: number) => void;
}

/** Runs through the intervals of a workout, one after the other. Its place is there again after a restart, paused. */
export function useIntervals({ rows, progress, onFinish }: Options) {
  useWorkflowRoute();
  const { saved, save } = useScreenState<Place>();
  const [place, setPlace] = useState((): Place => {
    if (saved?.timerStatus !== undefined && saved.currentIndex !== undefined)
      return {
        currentIndex: saved.currentIndex,
        elapsedTime: saved.elapsedTime ?? 0,
        timerStatus: saved.timerStatus === 'completed' ? 'completed' : 'paused',
      };
    const currentIndex = getIndexByProgress(rows, progress);
    return {
      currentIndex,
      elapsedTime: getTimeByProgress(rows, progress, currentIndex),
      timerStatus: getTimerStatus(rows, progress),
    };
  });
  const { currentIndex, elapsedTime, timerStatus } = place;
  const total = getTotalTime(rows);
  const done = getProgress(rows, currentIndex, elapsedTime);
  /** A countdown tells its first second before the next drawing. */
  const latest = useRef(place);
  const change = (changed: Partial<Place>) => {
    latest.current = { ...latest.current, ...changed };
    setPlace(latest.current);
    save(latest.current);
  };

  const timer = useTimer('workoutIntervalTimer', {
    isSaved: false,
    watch: (milliseconds) => {
      const seconds = milliseconds / 1000;
      change({ elapsedTime: seconds });
      if (seconds > 0 && seconds <= COUNTED) textToSpeech.readText(String(seconds));
    },
    onEnded: () => goTo(currentIndex + 1),
  });

  /** Runs on from there; a paused player stays paused, at the full length. */
  const goTo = (index: number) => {
    const row = rows[index];
    if (!row) return;
    timer.pause();
    textToSpeech.readText(row.def.name);
    if (row.def.recordType === 'workoutEnd') {
      return change({ currentIndex: index, elapsedTime: 0, timerStatus: 'completed' });
    }
    const length = row.def.intervalTime ?? 0;
    // A player that has just been resumed is not drawn yet.
    const isRunning = latest.current.timerStatus === 'inProgress';
    if (row.skipRest || (isRunning && length === 0)) return goTo(index + 1);
    change({ currentIndex: index, elapsedTime: length });
    if (isRunning) timer.startCountdown(length);
  };
  const run = () => {
    change({ timerStatus: 'inProgress' });
    if (elapsedTime > 0) timer.startCountdown(elapsedTime);
    else goTo(currentIndex + 1);
  };
  const pause = (status: TimerStatus = 'paused') => {
    timer.pause();
    if (timerStatus === 'inProgress' && status === 'paused') textToSpeech.readText(texts.workoutPaused);
    change({ timerStatus: status });
  };

  const { isCovered } = useContext(ScreenContext);
  // Its page closes with the workout: not in place of a message that was opened above it.
  const isEnding = timerStatus === 'completed' && !isCovered;
  const onCompleted = useEffectEvent(() => onFinish(total));
  useEffect(() => {
    if (!isEnding) return;
    const end = setTimeout(onCompleted, END_TIME);
    return () => clearTimeout(end);
  }, [isEnding]);
  const onAway = useEffectEvent(() => {
    if (timerStatus === 'inProgress' || timerStatus === 'playVideo') pause();
  });
  useEffect(() => {
    textToSpeech.initTts();
    const stopWatching = onAppStateChange((state) => {
      if (state !== 'active') onAway();
    });
    const letSleep = keepAwake();
    return () => {
      stopWatching();
      letSleep();
    };
  }, []);

  return {
    index: currentIndex,
    left: elapsedTime,
    status: timerStatus,
    total,
    done,
    goTo,
    finish: () => {
      timer.pause();
      onFinish(done);
    },
    /** After the countdown. */
    begin: () => {
      textToSpeech.readText(rows[currentIndex]?.def.name ?? '');
      run();
    },
    resume: () => {
      textToSpeech.readText(texts.workoutResume);
      run();
    },
    pause: () => pause(),
    /** While the video of an exercise plays, the countdown waits. */
    waitForVideo: () => pause('playVideo'),
  };
}
