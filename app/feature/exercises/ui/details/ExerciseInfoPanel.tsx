import { useRef, useState } from 'react';
import { Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Label } from '@/ui/components/Label';
import { layoutAnimation } from '@/ui/components/layout';
import { MeasureView } from '@/ui/components/measure';
import { ScrollView } from '@/ui/components/scrolling';
import { Touchable } from '@/ui/components/Touchable';
import { colors } from '@/ui/theme/colors';
import { exerciseDetailsImages } from './images';

/** Points. Two lines of the description show at first. */
const FOLDED = 32;
/** What stays free below an unfolded one. */
const MARGIN = 12;

/** What an exercise is called, and how it is done. A long description is unfolded by a tap. */
export function ExerciseInfoPanel({ name = '', description }: { name?: string; description?: string | null }) {
  const { height: windowHeight } = useWindowDimensions();
  const [isOpen, setOpen] = useState(false);
  const [textHeight, setTextHeight] = useState(0);
  const [top, setTop] = useState(0);
  const scroll = useRef<ScrollView>(null);
  const isLong = textHeight > FOLDED;
  const toggle = () => {
    layoutAnimation.configureNext();
    setOpen(!isOpen);
    scroll.current?.scrollTo({ y: 0, animated: true });
  };
  return (
    <View style={styles.panel}>
      <Label
        role="heading"
        fontWeight="bold"
        numberOfLines={2}
        adjustsFontSizeToFit
        minimumFontScale={0.7}
        style={styles.name}
      >
        {name}
      </Label>
      {Boolean(description) && (
        <MeasureView onMeasure={({ pageY }) => setTop(pageY)}>
          <Touchable disabled={!isLong} aria-expanded={isOpen} hitSlop={6} onPress={toggle} style={styles.row}>
            <ScrollView
              ref={scroll}
              scrollEnabled={isOpen}
              showsVerticalScrollIndicator={false}
              style={[styles.scroll, { maxHeight: isOpen ? Math.max(windowHeight - top - MARGIN, FOLDED) : FOLDED }]}
            >
              <View onLayout={({ nativeEvent }) => setTextHeight(Math.round(nativeEvent.layout.height))}>
                <Label style={styles.text}>{description}</Label>
              </View>
            </ScrollView>
            {isLong && (
              <Image
                source={isOpen ? exerciseDetailsImages.collapseArrow : exerciseDetailsImages.expandArrow}
                style={[styles.arrow, isOpen && styles.arrowBelow]}
              />
            )}
          </Touchable>
        </MeasureView>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { minHeight: 64, justifyContent: 'center', gap: 4, paddingHorizontal: 16, paddingVertical: 12 },
  name: { fontSize: 20, lineHeight: 26, color: colors.dark },
  row: { flexDirection: 'row', gap: 12 },
  scroll: { flex: 1 },
  text: { fontSize: 13, lineHeight: 16, color: colors.gray4 },
  arrow: { width: 16, height: 16, marginTop: 16 },
  arrowBelow: { alignSelf: 'flex-end' },
});
