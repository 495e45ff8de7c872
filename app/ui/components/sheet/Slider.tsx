import { useRef, useState } from 'react';
import {
  Image,
  StyleSheet,
  View,
  type GestureResponderEvent,
  type ImageSourcePropType,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { colors } from '../../theme/colors';
import { adjustable } from '../adjustable';

interface Props {
  value: number;
  onValueChange: (value: number) => void;
  /** The thumb was taken, or let go. */
  onSlide?: (isSliding: boolean) => void;
  minimumValue?: number;
  maximumValue?: number;
  step?: number;
  minimumTrackTintColor?: string;
  maximumTrackTintColor?: string;
  thumbImage?: ImageSourcePropType;
  accessibilityLabel?: string;
  /** What assistive tools say in place of the number. */
  valueText?: string | undefined;
  style?: StyleProp<ViewStyle>;
}

const THUMB = 28;

/** The app's slider. A touch anywhere on it moves the thumb there. */
export function Slider({
  value,
  onValueChange,
  onSlide,
  minimumValue = 0,
  maximumValue = 100,
  step = 1,
  minimumTrackTintColor = colors.blue1,
  maximumTrackTintColor = colors.lightGray,
  thumbImage = require('./images/Oval.png') as ImageSourcePropType,
  accessibilityLabel,
  valueText,
  style,
}: Props) {
  const [width, setWidth] = useState(0);
  const track = useRef<View>(null);
  /** Left edge of the track on the page; a touch is told in the coordinates of whatever it hits. */
  const left = useRef(0);
  const room = Math.max(width - THUMB, 1);
  const share = (value - minimumValue) / (maximumValue - minimumValue);
  const choose = (next: number) => {
    const stepped = Math.round(next / step) * step;
    const inRange = Math.min(Math.max(stepped, minimumValue), maximumValue);
    if (inRange !== value) onValueChange(inRange);
  };
  /** Of one key press: in a long video a step alone would lead nowhere. */
  const stride = Math.max(step, (maximumValue - minimumValue) / 100);
  const moveTo = ({ nativeEvent }: GestureResponderEvent) =>
    choose(minimumValue + ((nativeEvent.pageX - left.current - THUMB / 2) / room) * (maximumValue - minimumValue));
  const grant = (event: GestureResponderEvent) => {
    event.persist();
    track.current?.measureInWindow((x) => {
      left.current = x;
      moveTo(event);
    });
  };
  return (
    <View
      {...adjustable({
        value,
        min: minimumValue,
        max: maximumValue,
        text: valueText,
        onStep: (direction) => choose(value + direction * stride),
      })}
      ref={track}
      accessibilityLabel={accessibilityLabel}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      onStartShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderGrant={(event) => {
        onSlide?.(true);
        grant(event);
      }}
      onResponderRelease={() => onSlide?.(false)}
      onResponderTerminate={() => onSlide?.(false)}
      onResponderMove={moveTo}
      style={[styles.box, style]}
    >
      <View style={[styles.track, { backgroundColor: maximumTrackTintColor }]}>
        <View style={{ width: `${share * 100}%`, height: '100%', backgroundColor: minimumTrackTintColor }} />
      </View>
      <Image source={thumbImage} style={[styles.thumb, { left: share * room }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { height: 60, justifyContent: 'center' },
  track: { height: 4, marginHorizontal: THUMB / 2, borderRadius: 2, overflow: 'hidden' },
  thumb: { position: 'absolute', top: (60 - THUMB) / 2, width: THUMB, height: THUMB, pointerEvents: 'none' },
});
