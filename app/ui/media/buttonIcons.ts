import { imageTable } from './imageTable';

export const buttonIcons = imageTable({
  track: require('@/assets/images/buttons/track.png'),
  check: require('@/assets/images/buttons/check.png'),
  start: require('@/assets/images/buttons/start.png'),
  reload: require('@/assets/images/buttons/reload.png'),
  calendar: require('@/assets/images/buttons/calendar.png'),
  close: require('@/assets/images/buttons/close.png'),
});
