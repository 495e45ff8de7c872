import { useRef, useState } from 'react';
import { VideoInline, type VideoInlineHandle } from '@/feature/videos/ui/VideoInline';
import { FullScreenVideoPlayer } from '@/feature/videos/ui/FullScreenVideoPlayer';
import { VideoNullScreen } from '@/feature/videos/ui/VideoNullScreen';
import { Label } from '@/ui/components/Label';
import { TextLinkButton } from '@/ui/components/TextLinkButton';

const media = { status: 'ready', thumbnailUrl: { hd: `${location.origin}/service/media/squat.png` } };

export default function Videos() {
  const [paused, setPaused] = useState(true);
  const [reports, setReports] = useState<string[]>([]);
  const [lesson, setLesson] = useState<{ videoUrl?: string } | null>(null);
  const openLesson = () => {
    setLesson({});
    setTimeout(() => setLesson({ videoUrl: '/service/media/lesson.mp4' }), 1500);
  };
  const owned = useRef<VideoInlineHandle>(null);
  return (
    <>
      <VideoInline videoType="awss3" uri="/service/media/squat.mp4" media={media} />
      <VideoInline videoType="youtube" uri="sample" media={media} preventYoutubeRender />
      <VideoInline videoType="awss3" uri="/service/media/missing.mp4" media={media} />
      <VideoInline videoType="awss3" uri="/service/media/push-up.mp4" media={media} playWithFullScreen />
      <VideoInline media={{ ...media, status: 'processing' }} />
      <VideoInline
        ref={owned}
        videoType="awss3"
        uri="/service/media/push-up.mp4"
        media={media}
        paused={paused}
        onChangeState={(change) => {
          setReports([...reports, JSON.stringify(change)]);
          if (change.paused !== undefined) setPaused(change.paused);
        }}
      />
      <VideoNullScreen
        videoUrl="/service/media/squat.mp4"
        thumbnail={require('@/feature/messenger/ui/images/groupVideo.png')}
        title="No activity yet"
        text="A short explanation of what will be here one day."
      />
      <TextLinkButton text="Lesson" onPress={openLesson} />
      <FullScreenVideoPlayer
        visible={lesson !== null}
        videoID={7}
        videoUrl={lesson?.videoUrl}
        nativeControls
        onExit={() => setLesson(null)}
      />
      <TextLinkButton text="Stop it" onPress={() => owned.current?.stop()} />
      {reports.map((report, index) => (
        <Label key={index}>{report}</Label>
      ))}
    </>
  );
}
