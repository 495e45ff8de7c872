import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Label } from '@/ui/components/Label';
import { dayjs } from '@/ui/format/day';
import { colors } from '@/ui/theme/colors';
import { countDown } from '../../videoCall/countdown';

interface Props {
  /** UTC */
  startDate: string;
  isVisible: boolean;
  handleEndCall: () => void;
}

/** Ends the call for everybody; only trainers see how long it still takes. */
export function CallCountdown({ startDate, isVisible, handleEndCall }: Props) {
  const [text, setText] = useState('');
  const end = useEffectEvent(handleEndCall);
  useEffect(() => {
    const start = dayjs.utc(startDate).valueOf();
    // Who comes after the end may stay as long as they like.
    if (countDown(Date.now(), start).isOver) return undefined;
    const timer = setInterval(() => {
      const { text: next, isOver } = countDown(Date.now(), start);
      setText(next);
      if (!isOver) return;
      clearInterval(timer);
      end();
    }, 1000);
    return () => clearInterval(timer);
  }, [startDate]);
  if (!isVisible || text === '') return null;
  return (
    <View role="timer" style={styles.pill}>
      <Label numberOfLines={1} fontWeight="bold" style={styles.text}>
        {text}
      </Label>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: { paddingHorizontal: 14, paddingVertical: 6, borderRadius: 100, backgroundColor: colors.videoCallButton },
  text: { fontSize: 14, lineHeight: 18, fontVariant: ['tabular-nums'], color: colors.white },
});
