import { imageTable } from '@/ui/media/imageTable';

export const rowImages = imageTable({
  videoRoom: require('@/feature/clientProfile/ui/images/ic_video.png'),
  celebration: require('@/feature/timeline/ui/images/workout-PB.png'),
  fire: require('@/assets/images/userGroups/fire.png'),
  noProduct: require('@/ui/components/nullscreen/images/no-product.png'),
});
