import { useEffect, useEffectEvent, useRef, useState, type ReactNode } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { CoverableView } from '@/platform/covering';
import { ScrollView } from './scrolling';

interface Props {
  /** The slide that belongs on the screen. */
  index: number;
  count: number;
  /** Fingers cannot move them. */
  isFixed: boolean;
  /** A finger has brought another slide. */
  onTurn: (index: number) => void;
  /** One that leaves is still seen for a moment. */
  renderSlide: (index: number, isLeaving: boolean) => ReactNode;
  /** Of a slide, in points; that of the window when absent. */
  width?: number;
  /** The first one stands at the right end. */
  isReversed?: boolean;
  /** Tells where they stand while they move: 1.5 is halfway between the second and the third. */
  onMove?: (position: number) => void;
}

const MIRRORED = { transform: [{ scaleX: -1 }] };

/** Side by side, as wide as the window. They follow the finger, and move by themselves when the index changes. */
export function Slides({
  index,
  count,
  isFixed,
  onTurn,
  renderSlide,
  width: ownWidth,
  isReversed = false,
  onMove,
}: Props) {
  const window = useWindowDimensions();
  const width = ownWidth ?? window.width;
  const strip = useRef<ScrollView>(null);
  /** Where the strip stood last. */
  const [place, setPlace] = useState(index);
  const position = useRef(index);
  /** The slide that the strip moves to by itself. */
  const aim = useRef<number>(null);
  const isHeld = useRef(false);

  const moveTo = (slide: number) => {
    aim.current = slide;
    strip.current?.scrollTo({ x: slide * width, animated: true });
  };
  const rest = () => {
    const slide = Math.round(position.current);
    // Phones round the offset to their pixels.
    const isStanding = Math.abs(position.current - slide) < 0.01;
    if (isHeld.current || !isStanding || (aim.current !== null && aim.current !== slide)) return;
    aim.current = null;
    setPlace(slide);
    if (slide === index) return;
    // A finger may hold a slide while its time runs out.
    if (slide === place) moveTo(index);
    else onTurn(slide);
  };
  const hold = () => {
    isHeld.current = true;
    aim.current = null;
  };
  const letGo = () => {
    isHeld.current = false;
    rest();
  };
  const stay = () => strip.current?.scrollTo({ x: index * width, animated: false });
  const onTurnedPhone = useEffectEvent(stay);
  useEffect(() => onTurnedPhone(), [width]);
  useEffect(() => {
    if (!isHeld.current && Math.round(position.current) !== index) moveTo(index);
    // Only another slide makes it move, or a turn that was not followed.
    // oxlint-disable-next-line react/exhaustive-deps
  }, [index, place]);

  const first = Math.min(index, place) - 1;
  const last = Math.max(index, place) + 1;
  return (
    <ScrollView
      ref={strip}
      horizontal
      pagingEnabled
      scrollEnabled={!isFixed}
      showsHorizontalScrollIndicator={false}
      contentInsetAdjustmentBehavior="never"
      scrollEventThrottle={16}
      onLayout={stay}
      onScroll={({ nativeEvent }) => {
        position.current = nativeEvent.contentOffset.x / width;
        onMove?.(position.current);
        rest();
      }}
      onTouchStart={hold}
      onTouchEnd={letGo}
      onTouchCancel={letGo}
      onScrollBeginDrag={hold}
      onScrollEndDrag={letGo}
      style={[styles.strip, isReversed && MIRRORED]}
    >
      {Array.from({ length: count }, (_, i) => (
        <CoverableView key={i} isCovered={i !== index} style={[styles.slide, { width }, isReversed && MIRRORED]}>
          {i >= first && i <= last && renderSlide(i, i === place && i !== index)}
        </CoverableView>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ strip: { flex: 1 }, slide: { height: '100%' } });
