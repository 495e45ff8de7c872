import { imageTable } from '../../media/imageTable';

export const uploadProgressIcons = imageTable({
  uploadError: require('./images/uploadError.png'),
  cancel: require('./images/cancel.png'),
});
