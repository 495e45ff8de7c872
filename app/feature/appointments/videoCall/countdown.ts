import { prepareTimeForRender } from '@/ui/format/seconds';
import { videoCall } from '@/ui/texts/appointments';

const MINUTE = 60_000;
/** However long the appointment itself is. */
const LENGTH = 60 * MINUTE;
/** Time to say goodbye. */
const BUFFER = 5 * MINUTE;

const { beforeMessage, afterMessage } = videoCall.countdownTimer;
const twoDigits = (count: number) => String(count).padStart(2, '0');
/** "00:40:00" */
const toLongText = (seconds: number) => `${twoDigits(Math.floor(seconds / 3600))}:${prepareTimeForRender(seconds)}`;

interface Countdown {
  text: string;
  /** The last second has begun, or gone. */
  isOver: boolean;
}

/** What the clock over a call says, from two times in milliseconds. */
export function countDown(now: number, start: number): Countdown {
  const secondsTo = (target: number) => Math.max(Math.floor((target - now) / 1000), 0);
  if (now < start) {
    const left = secondsTo(start);
    const time = left < 3600 ? prepareTimeForRender(left) : toLongText(left);
    return { text: `${beforeMessage} ${time}`, isOver: false };
  }
  if (now < start + LENGTH) return { text: toLongText(secondsTo(start + LENGTH)), isOver: false };
  const left = secondsTo(start + LENGTH + BUFFER);
  return { text: `${afterMessage} ${prepareTimeForRender(left)}`, isOver: left === 0 };
}
