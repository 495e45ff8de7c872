const SHORT = 90;
const formatInterval = (second: string, minute: string) => (seconds: number | null | undefined) => {
  if (!seconds) return 'None';
  return seconds <= SHORT ? `${seconds}${second}` : `${seconds / 60}${minute}`;
};
/** @public "90 sec", "2.5 min" */
export const formatIntervalTime = formatInterval(' sec', ' min');
/** "90s", "2.5m" */
export const formatIntervalTimeShort = formatInterval('s', 'm');

const twoDigits = (count: number) => String(Math.floor(count)).padStart(2, '0');
/** "09:05"; whole hours drop out. */
export const prepareTimeForRender = (seconds: number) =>
  `${twoDigits((seconds % 3600) / 60)}:${twoDigits(seconds % 60)}`;
/** "09:05", "1:09:05" */
export const prepareRemainingTime = (seconds: number) =>
  seconds < 3600 ? prepareTimeForRender(seconds) : `${Math.floor(seconds / 3600)}:${prepareTimeForRender(seconds)}`;
