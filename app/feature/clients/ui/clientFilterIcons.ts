import { userTagIcons } from '@/feature/userTags/ui/tagIcons';
import { imageTable } from '@/ui/media/imageTable';

/** By the type of clients, and by what a filter shows. */
export const clientFilterIcons = imageTable({
  ...userTagIcons,
  pendingClient: require('./images/filter/pending.png'),
  activeClient: require('./images/filter/training.png'),
  deactivatedClient: require('./images/filter/archive.png'),
  addFilter: require('./images/filter/addFilter.png'),
  alert: require('./images/filter/alert.png'),
  location: require('./images/filter/location.png'),
  selectedLocation: require('./images/filter/locationDark.png'),
  tag: require('./images/filter/tag.png'),
  trainer: require('./images/filter/trainer.png'),
  purchase: require('./images/filter/purchase.png'),
  group: require('./images/filter/group.png'),
  program: require('./images/filter/program.png'),
});
