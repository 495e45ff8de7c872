import { useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { Icon } from '@/platform/icon';
import { Pressable } from '@/platform/pressable';
import { imageTable } from '../../media/imageTable';
import { colors } from '../../theme/colors';
import { timing, useAnimatedValue } from '../animate';

export const starRatingImages = imageTable({
  starEmpty: require('./images/starEmpty.png'),
  starFilled: require('./images/starFilled.png'),
});

const STARS = [1, 2, 3, 4, 5];

/** Five stars, for dark pages. The rating is told when the chosen ones have pulsed. */
export function StarRating({ onRatingCallback }: { onRatingCallback: (rating: number) => void }) {
  const [rating, setRating] = useState(0);
  const pulse = useAnimatedValue(1);
  const rate = (star: number) => {
    setRating(star);
    // Ends a pulse under way, which then tells its own star.
    pulse.setValue(1);
    timing(pulse, 2, 400, Easing.ease).start(() => {
      pulse.setValue(1);
      onRatingCallback(star);
    });
  };
  const filled = {
    opacity: pulse.interpolate({ inputRange: [1, 1.2, 2], outputRange: [1, 0.6, 1] }),
    transform: [{ scale: pulse.interpolate({ inputRange: [1, 1.5, 2], outputRange: [1, 1.4, 1] }) }],
  };
  return (
    <View role="radiogroup" aria-label="Rating" style={styles.row}>
      {STARS.map((star) => (
        <Pressable
          key={star}
          role="radio"
          aria-label={star === 1 ? '1 star' : `${star} stars`}
          aria-checked={star === rating}
          hitSlop={{ top: 6, bottom: 6 }}
          onPress={() => rate(star)}
          style={styles.star}
        >
          <Animated.View style={star <= rating && filled}>
            <Icon
              source={star <= rating ? starRatingImages.starFilled : starRatingImages.starEmpty}
              color={colors.yellow2}
              style={styles.image}
            />
          </Animated.View>
        </Pressable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center' },
  star: { paddingHorizontal: 6 },
  image: { width: 32, height: 32 },
});
