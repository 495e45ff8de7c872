import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CachedImage } from '../../media/CachedImage';
import type { ThumbnailSource } from '../../media/thumbnail';
import { colors } from '../../theme/colors';

interface Props {
  source: ThumbnailSource;
  /** On top of the picture. */
  children?: ReactNode;
}

/** Fills its frame with the still of a video. */
export const VideoThumbnail = ({ source, children }: Props) => (
  <View style={styles.ground}>
    <CachedImage {...source} style={styles.picture} />
    {children}
  </View>
);

const styles = StyleSheet.create({
  ground: { ...StyleSheet.absoluteFill, backgroundColor: colors.black },
  picture: { width: '100%', height: '100%' },
});
