import { imageTable } from '@/ui/media/imageTable';

export const workoutIntervalImages = imageTable({
  play: require('./images/icPlay.png'),
  rest: require('./images/icRestNext.png'),
  end: require('./images/flag.png'),
});
