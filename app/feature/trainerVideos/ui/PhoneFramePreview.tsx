import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import type { VideoRecord } from '@/base/settings/model';
import { VideoInline } from '@/feature/videos/ui/VideoInline';
import { EVENT_FROM } from '@/lifecycle/usageModel';
import { Label } from '@/ui/components/Label';
import { VideoThumbnail } from '@/ui/components/videoInline/VideoThumbnail';
import { buildSource } from '@/ui/media/thumbnail';
import { VideoQuality } from '@/ui/media/videoQuality';
import { colors } from '@/ui/theme/colors';

const { READY, FAILED } = VideoQuality.VIDEO_STATUSES;

export interface PhoneFrame {
  image: ImageSourcePropType;
  width: number;
  height: number;
  /** Where the video lies over the phone. */
  screen: { top: number; left: number; width: number; height: number };
}

interface Props {
  frame: PhoneFrame;
  video: VideoRecord;
  videoType: string | undefined;
  uri: string | undefined;
  isPlaying: boolean;
  onPlayingChange: (isPlaying: boolean) => void;
  playWithFullScreen?: boolean;
}

/** The video as others see it on their phones. */
export const PhoneFramePreview = ({ frame, video, isPlaying, onPlayingChange, ...player }: Props) => (
  <View style={styles.page}>
    <View>
      <Image source={frame.image} style={{ width: frame.width, height: frame.height }} />
      <View style={[styles.screen, frame.screen]}>
        <VideoInline
          {...player}
          key={video.id}
          paused={!isPlaying}
          onChangeState={({ paused }) => {
            if (paused === isPlaying) onPlayingChange(!paused);
          }}
          videoPreview={
            <VideoThumbnail source={buildSource({ status: READY, thumbnailUrl: video.thumbnailUrls }, 'hd')}>
              {video.status === FAILED && <Label style={styles.fault}>This video could not be processed</Label>}
            </VideoThumbnail>
          }
          eventFrom={EVENT_FROM.WELCOME}
          style={StyleSheet.absoluteFill}
        />
      </View>
    </View>
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  screen: { position: 'absolute', borderRadius: 8, overflow: 'hidden' },
  fault: { position: 'absolute', left: 16, right: 16, top: 16, fontSize: 16, textAlign: 'center', color: colors.white },
});
