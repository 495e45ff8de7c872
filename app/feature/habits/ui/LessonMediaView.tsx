import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { isTablet } from '@/core/appState';
import { FullScreenVideoPlayer } from '@/feature/videos/ui/FullScreenVideoPlayer';
import { os } from '@/platform/os';
import { IconButton } from '@/ui/components/IconButton';
import { Label } from '@/ui/components/Label';
import { videoInlineImages } from '@/ui/components/videoInline/images';
import { colors } from '@/ui/theme/colors';

interface Props {
  title: string;
  description?: string | undefined;
  videoUrl?: string | undefined;
  thumbnailUrl?: string | undefined;
  /** Under the day of a habit, which has its title already. */
  trackingScreen?: boolean;
}

/** What a habit is good for, in a few words and a short video. */
export function LessonMediaView({
  title,
  description = '',
  videoUrl = '',
  thumbnailUrl = '',
  trackingScreen = false,
}: Props) {
  const [isPlaying, setPlaying] = useState(false);
  const close = () => setPlaying(false);
  return (
    <View style={[styles.row, !trackingScreen && styles.wide]}>
      <View style={styles.still}>
        {thumbnailUrl !== '' && <Image source={{ uri: thumbnailUrl }} style={styles.thumbnail} />}
        <IconButton
          label="Play video"
          icon={videoInlineImages.play}
          onPress={() => setPlaying(videoUrl !== '')}
          style={styles.play}
        />
      </View>
      <View style={[styles.texts, trackingScreen ? styles.narrow : styles.filling]}>
        {!trackingScreen && (
          <Label role="heading" fontWeight="medium" style={styles.title}>
            {title}
          </Label>
        )}
        <Label style={styles.description}>{description}</Label>
      </View>
      <FullScreenVideoPlayer visible={isPlaying} videoUrl={videoUrl} onExit={close} onVideoEnd={close} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignSelf: 'center',
    alignItems: 'center',
    gap: 16,
    marginTop: os === 'ios' && isTablet() ? 59 : 16,
  },
  wide: { width: '100%', maxWidth: 375, minHeight: 200, paddingHorizontal: 16, paddingBottom: 8 },
  still: {
    width: 95,
    height: 168,
    borderRadius: 8,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.black,
  },
  thumbnail: { ...StyleSheet.absoluteFill, resizeMode: 'cover' },
  play: { width: 41, height: 41 },
  texts: { gap: 8 },
  filling: { flex: 1 },
  narrow: { width: 171 },
  title: { fontSize: 21, lineHeight: 28, color: colors.dark },
  description: { fontSize: 17, lineHeight: 22, color: colors.gray2 },
});
