import { Image, StyleSheet } from 'react-native';
import { Touchable } from '@/ui/components/Touchable';
import { goalTileImages } from './goalImages';

interface Props {
  /** Of what the tile shows, for assistive tools. */
  name: string;
  onPress: () => void;
}

/** The menu of a tile, at its right edge. */
export const TileOptionsButton = ({ name, onPress }: Props) => (
  <Touchable accessibilityLabel={`Options of ${name}`} hitSlop={REACH} onPress={onPress} style={styles.button}>
    <Image source={goalTileImages.options} style={styles.icon} />
  </Touchable>
);

const REACH = { top: 19, right: 19, bottom: 19, left: 8 };

const styles = StyleSheet.create({
  button: { height: 22, justifyContent: 'center', marginLeft: 8 },
  icon: { width: 24, height: 24, resizeMode: 'contain' },
});
