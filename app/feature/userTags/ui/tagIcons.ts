import { imageTable } from '@/ui/media/imageTable';
import type { TagIcon } from '../model';

/** In colours of their own. */
export const userTagIcons = imageTable<TagIcon>({
  star: require('./images/star.png'),
  red: require('./images/red.png'),
  orange: require('./images/orange.png'),
  custom: require('./images/custom.png'),
});
