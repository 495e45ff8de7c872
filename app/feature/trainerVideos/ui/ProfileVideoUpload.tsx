import { imageTable } from '@/ui/media/imageTable';
import { profileVideo as texts } from '@/ui/texts/videos';
import { videoKinds } from '../model';
import { VideoExplanation } from './VideoExplanation';
import { VideoUpload } from './VideoUpload';

const profileVideoImages = imageTable({
  preview: require('./images/phonepreview.png'),
  whyTrain: require('./images/whyTrain.png'),
});

/** A trainer says why to train with them. */
export default function ProfileVideoUpload() {
  return (
    <VideoUpload
      kind={videoKinds.profileVideo}
      title={texts.title}
      explanation={<VideoExplanation image={profileVideoImages.whyTrain} isList {...texts} />}
      frame={{
        image: profileVideoImages.preview,
        width: 320,
        height: 428,
        screen: { top: 200, left: 3, width: 314, height: 162 },
      }}
      playWithFullScreen
    />
  );
}
