import { imageTable } from '../../media/imageTable';

export const videoInlineImages = imageTable({
  play: require('./images/icPlay.png'),
  youtubePlay: require('./images/playVideo-youTube.png'),
});
