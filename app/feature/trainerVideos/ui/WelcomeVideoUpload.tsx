import { imageTable } from '@/ui/media/imageTable';
import { welcomeVideo as texts } from '@/ui/texts/videos';
import { videoKinds } from '../model';
import { VideoExplanation } from './VideoExplanation';
import { VideoUpload } from './VideoUpload';

const welcomeVideoImages = imageTable({
  videoExplain: require('./images/imageWelcomeVideo.png'),
  preview: require('./images/phonepreviewCopy.png'),
});

/** The owner of a business greets its users. */
export default function WelcomeVideoUpload() {
  return (
    <VideoUpload
      kind={videoKinds.welcomeVideo}
      title={texts.title}
      canPick
      explanation={
        <VideoExplanation
          image={welcomeVideoImages.videoExplain}
          titles={texts.titles}
          descriptions={texts.descriptions}
        />
      }
      frame={{
        image: welcomeVideoImages.preview,
        width: 250,
        height: 480,
        screen: { top: 54, left: 13, width: 224, height: 394 },
      }}
    />
  );
}
