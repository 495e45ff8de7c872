import { memo, useImperativeHandle, useRef, type RefObject } from 'react';
import { StyleSheet, View } from 'react-native';
import { Pressable } from '@/platform/pressable';
import { colors } from '../../theme/colors';
import { Label } from '../Label';
import { ScrollView } from '../scrolling';
import { FINGER } from '../Touchable';

export interface Option<Value> {
  value: Value;
  label: string;
}

interface Props<Value> {
  options: readonly Option<Value>[];
  /** One that is no option shows the first one, unchosen. */
  value: Value;
  onChange: (value: Value) => void;
  /** For assistive tools, where several wheels stand together. */
  label?: string;
}

const ROW = FINGER;
const VISIBLE_ROWS = 5;
const MARGIN = (ROW * (VISIBLE_ROWS - 1)) / 2;
/** As far from the chosen option others are drawn: further than one push turns the wheel in a frame. */
const REACH = 20;

// Browsers come to rest on a row by these styles, phones by `snapToInterval`.
const RESTS_ON_ROWS = { scrollSnapType: 'y mandatory' };
const RESTING_PLACE = { scrollSnapAlign: 'center' };

/** Options that turn past a band, which holds the chosen one. Touching an option brings it there. */
export function Wheel<Value extends string | number>({ options, value, onChange, label }: Props<Value>) {
  const list = useRef<ScrollView>(null);
  const turnTo = (index: number) => list.current?.scrollTo({ y: index * ROW, animated: false });
  const choose = (index: number) => {
    const option = options[Math.min(Math.max(index, 0), options.length - 1)];
    if (option && option.value !== value) onChange(option.value);
  };
  const position = options.findIndex((option) => option.value === value);
  const press = useRef<(index: number) => void>(null);
  useImperativeHandle(press, () => (index) => {
    turnTo(index);
    choose(index);
  });
  // The chosen option changes while the wheel turns, and takes the drawn ones along.
  const first = Math.max(position - REACH, 0);
  return (
    <View role="radiogroup" aria-label={label} style={styles.wheel}>
      <View style={styles.band} />
      <ScrollView
        ref={list}
        onLayout={() => position > 0 && turnTo(position)}
        onScroll={({ nativeEvent }) => {
          const index = Math.round(nativeEvent.contentOffset.y / ROW);
          // Standing on the first row is no choice before the wheel was turned.
          if (index > 0 || position >= 0) choose(index);
        }}
        scrollEventThrottle={16}
        snapToInterval={ROW}
        decelerationRate="fast"
        showsVerticalScrollIndicator={false}
        style={styles.list}
        contentContainerStyle={styles.content}
      >
        <View style={{ height: options.length * ROW, paddingTop: first * ROW }}>
          {options.slice(first, Math.max(position, 0) + REACH + 1).map(({ value: own, label: text }, index) => (
            <WheelRow key={own} index={first + index} text={text} isChosen={own === value} press={press} />
          ))}
        </View>
      </ScrollView>
    </View>
  );
}

interface RowProps {
  index: number;
  text: string;
  isChosen: boolean;
  /** The same in all drawings, so that only rows that changed are drawn again. */
  press: RefObject<((index: number) => void) | null>;
}

const WheelRow = memo(({ index, text, isChosen, press }: RowProps) => (
  <Pressable role="radio" aria-checked={isChosen} onPress={() => press.current?.(index)} style={styles.row}>
    <Label numberOfLines={1} style={[styles.text, isChosen && styles.chosen]}>
      {text}
    </Label>
  </Pressable>
));

const styles = StyleSheet.create({
  wheel: { height: ROW * VISIBLE_ROWS },
  band: {
    position: 'absolute',
    top: MARGIN,
    left: 4,
    right: 4,
    height: ROW,
    borderRadius: 8,
    backgroundColor: colors.settingsBackground,
  },
  list: { flex: 1, ...RESTS_ON_ROWS },
  content: { paddingVertical: MARGIN },
  row: { ...RESTING_PLACE, height: ROW, justifyContent: 'center', paddingHorizontal: 8 },
  text: { fontSize: 20, textAlign: 'center', color: colors.gray3 },
  chosen: { color: colors.dark },
});
