import { Image, StyleSheet, View } from 'react-native';
import { goalTileImages } from '@/feature/goals/ui/goalImages';
import { Label } from '@/ui/components/Label';
import { colors } from '@/ui/theme/colors';
import { getStreakMessage } from '../../streaks';

interface Props {
  currentStreak?: number | undefined;
  longestStreak?: number | undefined;
  streakBroken?: boolean | undefined;
}

export const BANNER_HEIGHT = 32;
const GROUNDS = { record: colors.orange2, start: colors.gray2, running: colors.blue1 };

/** Cheers the client on, above the tile of a habit. */
export function StreakBanner(streaks: Props) {
  const { text, kind } = getStreakMessage(streaks);
  return (
    <View style={[styles.banner, { backgroundColor: GROUNDS[kind] }]}>
      {kind === 'record' && <Image source={goalTileImages.longestStreak} style={styles.icon} />}
      <Label fontWeight="medium" numberOfLines={1} adjustsFontSizeToFit style={styles.text}>
        {text}
      </Label>
    </View>
  );
}

const styles = StyleSheet.create({
  banner: {
    height: BANNER_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    paddingHorizontal: 4,
    borderTopLeftRadius: 10,
    borderTopRightRadius: 10,
  },
  icon: { width: 16, height: 16, resizeMode: 'contain' },
  text: { flexShrink: 1, fontSize: 13, lineHeight: 18, color: colors.white, textAlign: 'center' },
});
