import { imageTable } from '../../media/imageTable';

export const noteEditorImages = imageTable({
  flagged: require('./images/flagged.png'),
  unflagged: require('./images/unflagged.png'),
});
