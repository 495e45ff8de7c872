import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { Icon } from '@/platform/icon';
import { colors } from '@/ui/theme/colors';
import { goalImages } from './goalImages';

interface Props {
  icon?: ImageSourcePropType | undefined;
  isAchieved?: boolean;
}

/** Heads the tile of a goal or habit. What is behind the client carries a badge. */
export const TileIcon = ({ icon, isAchieved = false }: Props) => (
  <View style={styles.icon}>
    {icon !== undefined && <Icon source={icon} color={colors.dark} style={styles.icon} />}
    {isAchieved && <Image source={goalImages.achieved} style={styles.badge} />}
  </View>
);

const styles = StyleSheet.create({
  icon: { width: 24, height: 24 },
  badge: { position: 'absolute', right: -6, bottom: -4, width: 14, height: 14 },
});
