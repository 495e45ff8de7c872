import { Image, useWindowDimensions, View, type ImageSourcePropType } from 'react-native';
import { colors } from '@/ui/theme/colors';

/** Shows a built-in picture where other exercises have their video. */
export function ExerciseImagePanel({ source }: { source: ImageSourcePropType }) {
  const { width } = useWindowDimensions();
  return (
    <View style={{ alignItems: 'center', backgroundColor: colors.lightBlue }}>
      <Image source={source} resizeMode="center" style={{ width, height: Math.round((width / 16) * 9) }} />
    </View>
  );
}
