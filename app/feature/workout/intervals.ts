const SHORT = 90;
const formatInterval = (second: string, minute: string) => (seconds: number | null | undefined) => {
  if (!seconds) return 'None';
  return seconds <= SHORT ? `${seconds}${second}` : `${seconds / 60}${minute}`;
};
/** "90 sec", "2.5 min" */
export const formatIntervalTime = formatInterval(' sec', ' min');
/** "90s", "2.5m" */
export const formatIntervalTimeShort = formatInterval('s', 'm');
