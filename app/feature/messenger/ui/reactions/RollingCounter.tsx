import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';
import { timing, useAnimatedValue } from '@/ui/components/animate';
import { Label } from '@/ui/components/Label';

const DIGITS = Array.from('0123456789');

interface DigitProps {
  digit: string;
  duration: number;
  lineHeight: number;
  textStyle: StyleProp<TextStyle>;
}

/** Stands still as a plain text, and rolls past the digits between the old one and the new one. */
function Digit({ digit, duration, lineHeight, textStyle }: DigitProps) {
  const [resting, setResting] = useState(digit);
  const place = useAnimatedValue(Number(digit));
  useEffect(() => {
    if (digit === resting) return undefined;
    const roll = timing(place, Number(digit), duration, Easing.linear);
    roll.start(({ finished }) => finished && setResting(digit));
    return () => roll.stop();
  }, [digit, resting, place, duration]);
  if (digit === resting) return <Label style={textStyle}>{digit}</Label>;
  const translateY = Animated.multiply(place, -lineHeight);
  return (
    <View style={[styles.window, { height: lineHeight }]}>
      {/* Keeps the room: all digits are equally wide. */}
      <Label style={[textStyle, styles.unseen]}>{digit}</Label>
      <Animated.View aria-hidden style={[styles.wheel, { transform: [{ translateY }] }]}>
        {DIGITS.map((each) => (
          <Label key={each} style={[textStyle, { height: lineHeight }]}>
            {each}
          </Label>
        ))}
      </Animated.View>
    </View>
  );
}

interface Props {
  value: number;
  /** Milliseconds. */
  duration?: number;
  /** The height of a line. */
  lineHeight: number;
  textStyle?: StyleProp<TextStyle>;
}

/** A count whose digits roll when it changes. */
export const RollingCounter = ({ value, duration = 250, lineHeight, textStyle }: Props) => (
  <View style={styles.row}>
    {Array.from(String(value), (digit, index) => (
      <Digit
        key={index}
        digit={digit}
        duration={duration}
        lineHeight={lineHeight}
        textStyle={[textStyle, { lineHeight }]}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  window: { overflow: 'hidden' },
  unseen: { opacity: 0 },
  wheel: { position: 'absolute', top: 0, left: 0 },
});
