import type { SavedTime } from './actions';

type Save = (reading: SavedTime) => void;
interface Listeners {
  /** Hears the time at each tick, in milliseconds. */
  watch?: (elapsedTime: number) => void;
  save?: Save | null;
  /** A countdown has come to its end. */
  onEnded?: () => void;
}

const TICK = 1000;

/** What ticks. The value always follows from the clock: the phone may hold ticks back while the app is away. */
abstract class Timer {
  elapsedTime = 0;
  protected listeners: Listeners = {};
  private ticking: ReturnType<typeof setInterval> | undefined;

  listen(listeners: Listeners): void {
    Object.assign(this.listeners, listeners);
  }
  pause(): void {
    clearInterval(this.ticking);
  }
  protected run(): void {
    this.pause();
    this.ticking = setInterval(() => this.tick(), TICK);
  }
  protected tell(): void {
    this.save();
    this.listeners.watch?.(this.elapsedTime);
  }
  protected save(): void {
    this.listeners.save?.(this.reading());
  }
  protected abstract tick(): void;
  protected abstract reading(): SavedTime;
  abstract start(seconds?: number): void;
  abstract resume(elapsedTime: number, interval?: number): void;
  abstract stop(): void;
}

export class Stopwatch extends Timer {
  private startTime = 0;

  start(): void {
    this.resume(0);
  }
  resume(elapsedTime: number): void {
    this.startTime = Date.now() - elapsedTime;
    this.elapsedTime = elapsedTime;
    this.run();
  }
  stop(): void {
    this.pause();
    this.elapsedTime = 0;
    this.save();
  }
  protected tick(): void {
    this.elapsedTime = Date.now() - this.startTime;
    this.tell();
  }
  protected reading = (): SavedTime => ({ elapsedTime: this.elapsedTime, timestamp: Date.now() });
}

export class CountdownTimer extends Timer {
  private endTime = 0;
  private interval = 0;

  start(seconds = 0): void {
    this.resume(seconds * 1000, seconds);
  }
  resume(remaining: number, interval = remaining / 1000): void {
    this.interval = interval;
    this.elapsedTime = remaining;
    this.endTime = Date.now() + remaining;
    this.tell();
    this.run();
  }
  stop(): void {
    this.pause();
    this.elapsedTime = this.interval = 0;
    this.save();
  }
  /** The last second ends silently: who watches never hears 0. */
  protected tick(): void {
    this.elapsedTime = 1000 * Math.ceil((this.endTime - Date.now()) / 1000);
    if (this.elapsedTime > 0) return this.tell();
    this.stop();
    this.listeners.onEnded?.();
  }
  protected reading = (): SavedTime => ({ elapsedTime: this.elapsedTime, interval: this.interval });
}
