import { useContext, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { ExerciseStat } from '@/api/workoutRecord';
import { convertTimeForRequest } from '@/feature/cardio/stats';
import { FigureInput } from '@/ui/components/form/FigureInput';
import { Label } from '@/ui/components/Label';
import { getHours, getMinutes, getMinutesRemain, getSeconds } from '@/ui/format/dateHelper';
import { colors } from '@/ui/theme/colors';
import { FocusChain } from './focusChain';

interface FieldProps {
  /** Said to assistive tools: "Bench Press, set 2, reps". */
  label: string;
  unit?: string | undefined;
  value: string;
  /** Among all fields of the form. */
  place: number;
  isWide?: boolean;
  onChange: (text: string) => void;
}
/** Up to this width units stand inside their fields. */
const NARROW = 375;

export function Field({ label, unit, value, place, isWide = false, onChange }: FieldProps) {
  const chain = useContext(FocusChain);
  const [text, setText] = useState(value);
  const isNarrow = useWindowDimensions().width <= NARROW;
  const hasCaption = isNarrow && unit !== undefined && text !== '';
  return (
    <View style={styles.field}>
      <FigureInput
        ref={chain.join(place)}
        accessibilityLabel={label}
        placeholder={isNarrow ? unit : undefined}
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => chain.next(place)}
        value={text}
        onChangeText={(typed) => {
          setText(typed);
          onChange(typed);
        }}
        style={[isWide && styles.wide, hasCaption && styles.captioned]}
      />
      {hasCaption && (
        <View aria-hidden style={styles.caption}>
          <Label numberOfLines={1} style={styles.captionText}>
            {unit}
          </Label>
        </View>
      )}
      {unit !== undefined && !isNarrow && <Label style={styles.unit}>{unit}</Label>}
    </View>
  );
}

const orEmpty = (part: string) => (part === '0' ? '' : part);

interface TimeProps {
  /** Of the set: "Plank, set 2". */
  owner: string;
  seconds: ExerciseStat['time'];
  hasHours?: boolean;
  place: number;
  onChange: (time: string) => void;
}
/** Parts of a time, which are stored as one number of seconds. */
export function TimeFields({ owner, seconds, hasHours = false, place, onChange }: TimeProps) {
  const [parts, setParts] = useState(() => ({
    hours: hasHours ? orEmpty(getHours(seconds)) : '',
    minutes: orEmpty(hasHours ? getMinutesRemain(seconds) : getMinutes(seconds)),
    seconds: orEmpty(getSeconds(seconds)),
  }));
  return (['hours', 'minutes', 'seconds'] as const).map(
    (part, i) =>
      (hasHours || part !== 'hours') && (
        <Field
          key={part}
          label={`${owner}, ${part}`}
          unit={part.charAt(0)}
          value={parts[part]}
          place={place + i}
          onChange={(text) => {
            const next = { ...parts, [part]: text };
            setParts(next);
            onChange(convertTimeForRequest(next.hours, next.minutes, next.seconds));
          }}
        />
      ),
  );
}

const styles = StyleSheet.create({
  field: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  wide: { width: 68 },
  captioned: { paddingBottom: 12 },
  caption: { position: 'absolute', left: 0, right: 0, bottom: 4, alignItems: 'center', pointerEvents: 'none' },
  captionText: { fontSize: 11, lineHeight: 13, color: colors.gray3 },
  unit: { fontSize: 14, color: colors.gray3 },
});
