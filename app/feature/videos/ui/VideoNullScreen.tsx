import { useState } from 'react';
import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { IconButton } from '@/ui/components/IconButton';
import { Label } from '@/ui/components/Label';
import { NullScreenContent } from '@/ui/components/nullscreen/NullScreenContent';
import { nullScreenImages } from '@/ui/components/nullscreen/nullScreenImages';
import { useTheme } from '@/ui/theme/theme';
import { FullScreenVideoPlayer } from './FullScreenVideoPlayer';

interface Props {
  videoUrl: string;
  thumbnail?: ImageSourcePropType;
  title?: string;
  text?: string;
}

/** Stands in place of a page that has nothing to show, and explains it in a video. */
export function VideoNullScreen({ videoUrl, thumbnail, title, text }: Props) {
  const { color } = useTheme().buttons.link.text;
  const [isPlaying, setPlaying] = useState(false);
  const close = () => setPlaying(false);
  return (
    <NullScreenContent title={title} text={text}>
      <View style={styles.block}>
        <Label style={[styles.invitation, { color }]}>Watch The Video</Label>
        <View style={styles.still}>
          <Image source={thumbnail} resizeMode="contain" style={styles.thumbnail} />
          <View style={styles.cover}>
            <IconButton
              label="Play video"
              icon={nullScreenImages.playVideo}
              onPress={() => setPlaying(true)}
              style={styles.play}
            />
          </View>
        </View>
        <Image source={nullScreenImages.pointing} resizeMode="contain" style={styles.pointing} />
      </View>
      <FullScreenVideoPlayer visible={isPlaying} videoUrl={videoUrl} onExit={close} onVideoEnd={close} />
    </NullScreenContent>
  );
}

const styles = StyleSheet.create({
  block: { alignItems: 'center' },
  invitation: { fontSize: 17, lineHeight: 32 },
  still: { marginTop: 32, marginBottom: 16 },
  cover: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  thumbnail: { width: 180, height: 106 },
  play: { width: 36, height: 36 },
  pointing: { position: 'absolute', top: 32, left: 0, width: 60, height: 60, pointerEvents: 'none' },
});
