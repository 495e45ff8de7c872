import { imageTable } from '@/ui/media/imageTable';

export const exerciseDetailsImages = imageTable({
  back: require('../images/icBack.png'),
  medal: require('../images/icStatsmedal.png'),
  expandArrow: require('../images/expand_arrow.png'),
  collapseArrow: require('../images/collapse_arrow.png'),
});
