import { useState, type ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Label } from '@/ui/components/Label';
import { NumberLabel } from '@/ui/components/texts';
import { colors } from '@/ui/theme/colors';
import { prepareTimeForRender } from '@/ui/format/seconds';
import { type IntervalRow } from '../../player';
import { iconOf } from './intervalImages';

interface Props {
  def: IntervalRow['def'];
  target: string;
  /** Seconds. */
  time: number;
  /** It keeps its time while it goes. */
  isLeaving: boolean;
  /** Of what has no drawing. */
  video: ReactNode;
}

/** An exercise or a rest, and how long it still takes. */
export function IntervalSlide({ def, target, time, isLeaving, video }: Props) {
  const [shownTime, showTime] = useState(time);
  if (!isLeaving && shownTime !== time) showTime(time);
  const icon = iconOf(def);
  const isEnd = def.recordType === 'workoutEnd';
  return (
    <>
      <View style={[styles.picture, icon !== undefined && styles.drawn]}>
        {icon === undefined ? video : <Image source={icon} style={def.recordType === 'cardio' && styles.cardio} />}
      </View>
      <View style={styles.info}>
        <Label role="heading" fontWeight="bold" numberOfLines={1} style={[styles.name, isEnd && styles.end]}>
          {def.name}
        </Label>
        {target !== '' && (
          <Label numberOfLines={1} style={styles.target}>
            {target}
          </Label>
        )}
        {!isEnd && (
          <NumberLabel role="timer" style={styles.time}>
            {prepareTimeForRender(shownTime)}
          </NumberLabel>
        )}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  picture: { flex: 2, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.gray7 },
  /** The drawings are white. */
  drawn: { backgroundColor: colors.topBarBackgroundColor },
  cardio: { width: 84, height: 84 },
  info: { flex: 1, minHeight: 136, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 16 },
  name: { fontSize: 25, color: colors.dark },
  end: { fontSize: 32 },
  target: { fontSize: 19, color: colors.grayAluminium },
  time: { fontSize: 62, color: colors.orange1 },
});
