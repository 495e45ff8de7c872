import { saveTime, saveUsedTime } from './actions';
import { generalTimerReducer, timerReducer } from './reducers';
import { CountdownTimer, Stopwatch } from './timers';

beforeEach(() => jest.useFakeTimers({ now: 1_000_000 }));

function listen(timer: Stopwatch | CountdownTimer) {
  const heard: (number | string)[] = [];
  const save = jest.fn();
  timer.listen({ watch: (time) => heard.push(time), onEnded: () => heard.push('end'), save });
  return { heard, save };
}

test('a countdown tells each second but the last, and ends', () => {
  const timer = new CountdownTimer();
  const { heard, save } = listen(timer);
  timer.start(3);
  jest.advanceTimersByTime(10_000);
  expect(heard).toEqual([3000, 2000, 1000, 'end']);
  expect(save.mock.lastCall).toEqual([{ elapsedTime: 0, interval: 0 }]);
});

test('time that passed while the phone held the ticks back counts', () => {
  const watch = new Stopwatch();
  const { heard } = listen(watch);
  watch.start();
  jest.advanceTimersByTime(1000);
  jest.setSystemTime(Date.now() + 60_000);
  jest.advanceTimersByTime(1000);
  expect(heard).toEqual([1000, 62_000]);
  const countdown = new CountdownTimer();
  const told = listen(countdown).heard;
  countdown.start(30);
  jest.setSystemTime(Date.now() + 60_000);
  jest.advanceTimersByTime(1000);
  expect(told).toEqual([30_000, 'end']);
});

test('a paused stopwatch goes on from where it was resumed', () => {
  const watch = new Stopwatch();
  const { heard, save } = listen(watch);
  watch.start();
  jest.advanceTimersByTime(2000);
  watch.pause();
  jest.advanceTimersByTime(5000);
  watch.resume(2000);
  jest.advanceTimersByTime(1000);
  expect(heard).toEqual([1000, 2000, 3000]);
  watch.stop();
  expect(save.mock.lastCall).toEqual([{ elapsedTime: 0, timestamp: Date.now() }]);
});

test('a reading replaces the whole of the one before', () => {
  const first = timerReducer(undefined, saveTime({ timerName: 'a', elapsedTime: 1, timestamp: 2 }));
  expect(timerReducer(first, saveTime({ timerName: 'a', elapsedTime: 3, interval: 4 }))).toEqual({
    a: { elapsedTime: 3, interval: 4 },
  });
});

test('each user finds the three lengths chosen last', () => {
  const times = (...used: [number, number][]) =>
    used.map(([time, userId]) => saveUsedTime({ time, userId })).reduce(generalTimerReducer, { recentlyUsedTimes: {} });
  expect(times([90, 1], [60, 1], [30, 1], [60, 1], [120, 1], [5, 2]).recentlyUsedTimes).toEqual({
    1: [120, 60, 30],
    2: [5],
  });
});
