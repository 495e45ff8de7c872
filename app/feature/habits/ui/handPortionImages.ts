import { imageTable } from '@/ui/media/imageTable';

/** The measures of a hand. */
export const handPortionImages = imageTable({
  thumb: require('./images/handPortions/thumb.png'),
  fist: require('./images/handPortions/fist.png'),
  cup: require('./images/handPortions/cup.png'),
  palm: require('./images/handPortions/palm.png'),
});
