import { imageTable } from '../../media/imageTable';

/** For fields that choose people. */
export const chipsImages = imageTable({
  close: require('./images/close.png'),
  user: require('./images/user.png'),
  profile: require('./images/profile.png'),
  search: require('./images/search.png'),
});
