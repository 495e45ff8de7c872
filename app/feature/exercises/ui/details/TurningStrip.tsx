import { useEffect, useRef, useState, type ReactNode } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { ScrollView } from '@/ui/components/scrolling';

/** Milliseconds for which a page stands. */
const TURN = 4000;

interface Props {
  /** Each as wide as the window. */
  pages: readonly ReactNode[];
  onDragEnd: () => void;
}

/** Turns its pages by itself, and begins anew after the last one. A finger holds it. */
export function TurningStrip({ pages, onDragEnd }: Props) {
  const { width } = useWindowDimensions();
  const scroll = useRef<ScrollView>(null);
  const page = useRef(0);
  const [isHeld, setHeld] = useState(false);
  const count = pages.length;
  useEffect(() => {
    if (isHeld || count < 2) return undefined;
    const timer = setInterval(() => {
      page.current += 1;
      scroll.current?.scrollTo({ x: page.current * width, animated: true });
    }, TURN);
    return () => clearInterval(timer);
  }, [isHeld, count, width]);
  // The first page stands once more behind the last one; from there the strip jumps back unseen.
  const shown = count > 1 ? [...pages, pages[0]] : pages;
  return (
    <ScrollView
      ref={scroll}
      horizontal
      pagingEnabled
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      onScroll={({ nativeEvent }) => {
        const position = nativeEvent.contentOffset.x / width;
        const nearest = Math.round(position);
        // Phones round the offset to their pixels.
        const isStanding = Math.abs(position - nearest) < 0.01;
        if (isStanding && nearest >= count) {
          page.current = 0;
          scroll.current?.scrollTo({ x: 0, animated: false });
        } else if (isHeld || isStanding) page.current = nearest;
      }}
      onTouchStart={() => setHeld(true)}
      onTouchEnd={() => setHeld(false)}
      onScrollBeginDrag={() => setHeld(true)}
      onScrollEndDrag={() => {
        setHeld(false);
        onDragEnd();
      }}
    >
      {shown.map((content, i) => (
        <View key={i} aria-hidden={i === count} style={{ width }}>
          {content}
        </View>
      ))}
    </ScrollView>
  );
}
