import { Image, StyleSheet, View } from 'react-native';
import { bodyImages } from './bodyImages';

interface Props {
  sex: string | null;
  /** The site that lights up, if it is one. */
  bodyPart?: string;
}

export function BodyPartImage({ sex, bodyPart = 'neck' }: Props) {
  const images = bodyImages[sex === 'female' ? 'female' : 'male'];
  const site = images[bodyPart as keyof typeof images];
  return (
    <View style={styles.frame}>
      <Image source={images.outline} style={styles.image} />
      {site !== undefined && <Image source={site} style={styles.image} />}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { width: 190, height: 315 },
  image: { position: 'absolute', width: 190, height: 315 },
});
