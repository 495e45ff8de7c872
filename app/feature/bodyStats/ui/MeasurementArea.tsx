import { useEffect, useRef, type ReactNode } from 'react';
import { Animated, StyleSheet, useWindowDimensions, View } from 'react-native';
import { timing, useAnimatedValue } from '@/ui/components/animate';
import { ScrollView } from '@/ui/components/scrolling';

interface Props {
  showRightSide: boolean;
  left: ReactNode;
  body: ReactNode;
  right: ReactNode;
}

const WIDTH = 640;
const COLUMN = 200;
/** From the left edge to the far edge of the body. */
const BODY_END = (WIDTH + COLUMN) / 2;

/** The body between the sites of both sides. A phone shows one side at a time, which slides in. */
export function MeasurementArea({ showRightSide, left, body, right }: Props) {
  const { width } = useWindowDimensions();
  const scroller = useRef<ScrollView>(null);
  const shift = useAnimatedValue(showRightSide ? 1 : 0);
  const x = showRightSide ? Math.max(WIDTH - width, 0) : 0;
  useEffect(() => scroller.current?.scrollTo({ x }), [x]);
  useEffect(() => timing(shift, showRightSide ? 1 : 0, 300).start(), [showRightSide, shift]);
  // What a narrow window would cut off of the body, as far as the gap beside it allows.
  const hidden = Math.min(Math.max(BODY_END - width, 0), (WIDTH - 3 * COLUMN) / 2 + 10);
  const translateX = shift.interpolate({ inputRange: [0, 1], outputRange: [-hidden, hidden] });
  return (
    <ScrollView
      ref={scroller}
      horizontal
      scrollEnabled={false}
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.area}
    >
      <View style={styles.column}>{left}</View>
      <Animated.View style={[styles.column, styles.body, { transform: [{ translateX }] }]}>{body}</Animated.View>
      {/* Browsers end the slide as soon as they can show a field that is entered meanwhile. */}
      <View style={[styles.column, styles.right]} onFocus={() => scroller.current?.scrollTo({ x })}>
        {right}
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  area: { width: WIDTH, justifyContent: 'space-between' },
  column: { width: COLUMN },
  body: { alignItems: 'center', paddingTop: 8 },
  right: { marginTop: 70 },
});
