import { StyleSheet, View } from 'react-native';
import { os } from '@/platform/os';
import { colors } from '../../theme/colors';
import { useTheme } from '../../theme/theme';
import { Spinner } from './Spinner';

export const Type = { Standard: 'standard', Media: 'media' } as const;

interface Props {
  inProgress?: boolean;
  overlayColor?: string;
  indicatorSize?: 'large' | 'small';
  type?: (typeof Type)[keyof typeof Type];
}

/** Covers its parent and blocks every touch while something is under way. */
export function LoadingOverlay({
  inProgress = false,
  overlayColor,
  indicatorSize = 'large',
  type = Type.Standard,
}: Props) {
  const { barColor } = useTheme().progressBar;
  if (!inProgress) return null;
  const isMedia = type === Type.Media;
  const backgroundColor = overlayColor ?? (isMedia ? colors.black : colors.loaderOverlay);
  return (
    <View style={[styles.cover, { backgroundColor }]}>
      {/* The theme's colour alone hardly shows on a dimmed page. */}
      <View style={backgroundColor === colors.loaderOverlay && styles.disc}>
        <Spinner size={indicatorSize} color={isMedia && os === 'ios' ? colors.lightGray : barColor} />
      </View>
    </View>
  );
}

/** Stands on the screen until the stored state is back. */
export const FullScreenLoader = () => (
  <View style={[styles.cover, { backgroundColor: colors.white }]}>
    <Spinner size="large" color={colors.grayAluminium} />
  </View>
);

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  disc: { padding: 12, borderRadius: 32, backgroundColor: colors.white },
});
