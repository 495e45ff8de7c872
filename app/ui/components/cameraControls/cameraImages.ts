import type { FlashMode } from '@/platform/camera/types';
import { imageTable } from '../../media/imageTable';

export const cameraImages = imageTable({
  rotate: require('./images/rotate.png'),
  record: require('./images/record.png'),
  stop: require('./images/stop.png'),
  play: require('./images/play.png'),
  back: require('./images/back.png'),
});

export const flashImages = imageTable<FlashMode>({
  on: require('./images/flashOn.png'),
  off: require('./images/flashOff.png'),
  auto: require('./images/flashAuto.png'),
});
