import { useEffect, useRef, type ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { ScrollView } from '@/ui/components/scrolling';

interface Props {
  showRightSide: boolean;
  left: ReactNode;
  body: ReactNode;
  right: ReactNode;
}

const WIDTH = 640;
/** The sites of a side, and as much as the body needs beside them. */
const COLUMN = { narrow: 184, usual: 200 };

/** The body between the sites of both sides. A phone shows it with one side at a time; the other slides in. */
export function MeasurementArea({ showRightSide, left, body, right }: Props) {
  const { width } = useWindowDimensions();
  const scroller = useRef<ScrollView>(null);
  const column = width < 360 ? COLUMN.narrow : COLUMN.usual;
  const area = Math.min(width + column, WIDTH);
  const x = showRightSide ? Math.max(area - width, 0) : 0;
  useEffect(() => scroller.current?.scrollTo({ x }), [x]);
  // Browsers end the slide as soon as they can show a field that is entered meanwhile.
  const slideOn = () => scroller.current?.scrollTo({ x });
  return (
    <ScrollView
      ref={scroller}
      horizontal
      scrollEnabled={false}
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={{ width: area }}
    >
      <View style={{ width: column }} onFocus={slideOn}>
        {left}
      </View>
      <View style={styles.body}>{body}</View>
      <View style={[styles.right, { width: column }]} onFocus={slideOn}>
        {right}
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  body: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  right: { marginTop: 70 },
});
