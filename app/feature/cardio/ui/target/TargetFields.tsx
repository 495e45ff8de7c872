import { useState } from 'react';
import { StyleSheet, View, type TextInputProps } from 'react-native';
import { Label } from '@/ui/components/Label';
import { Slider } from '@/ui/components/sheet/Slider';
import { TextField } from '@/ui/components/texts';
import { colors } from '@/ui/theme/colors';
import { CardioTypes, getBpm, zones } from '../../model';
import type { TargetValues } from '../../targetForm';

interface InputProps extends TextInputProps {
  width: number;
  /** Under the box. */
  label?: string;
}

function TargetInput({ width, label, style, ...rest }: InputProps) {
  const [isActive, setActive] = useState(false);
  return (
    <View style={{ width }}>
      <View style={[styles.box, isActive && styles.active]}>
        <TextField
          accessibilityLabel={label}
          selectionColor={colors.lightBlue5}
          underlineColorAndroid="transparent"
          {...rest}
          onFocus={() => setActive(true)}
          onBlur={() => setActive(false)}
          style={[styles.input, style]}
        />
      </View>
      {label !== undefined && <Label style={styles.label}>{label}</Label>}
    </View>
  );
}

const TargetTitle = ({ children }: { children: string }) => (
  <Label role="heading" style={styles.title}>
    {children}
  </Label>
);

interface Props {
  values: TargetValues;
  onChange: (changed: Partial<TargetValues>) => void;
}

const DISTANCE = /^\d*\.?\d*$/;
const DIGITS = /^\d*$/;

export function DistanceTarget({
  values,
  onChange,
  unit,
  exerciseID,
}: Props & { unit: string; exerciseID?: number | undefined }) {
  const label = exerciseID === CardioTypes.rowing ? 'Meters' : unit === 'km' ? 'Kilometers' : 'Miles';
  return (
    <View style={styles.form}>
      <TargetTitle>Distance</TargetTitle>
      <TargetInput
        width={150}
        label={label}
        keyboardType="decimal-pad"
        autoCapitalize="none"
        autoFocus
        value={values.distance}
        onChangeText={(text) => {
          const distance = text.replace(',', '.');
          if (DISTANCE.test(distance)) onChange({ distance });
        }}
      />
    </View>
  );
}

const PARTS = [
  ['hours', 'Hour'],
  ['minutes', 'Min'],
  ['seconds', 'Sec'],
] as const;

export const TimeTarget = ({ values, onChange }: Props) => (
  <View style={styles.form}>
    <TargetTitle>Time</TargetTitle>
    <View style={styles.row}>
      {PARTS.map(([part, label], i) => (
        <View key={part} style={styles.row}>
          {i > 0 && (
            <Label fontWeight="bold" style={styles.divider}>
              :
            </Label>
          )}
          <TargetInput
            width={72}
            label={label}
            keyboardType="decimal-pad"
            maxLength={2}
            autoFocus={i === 0}
            value={values[part]}
            onChangeText={(text) => {
              if (DIGITS.test(text)) onChange({ [part]: text });
            }}
          />
        </View>
      ))}
    </View>
  </View>
);

export function HeartRateTarget({ values: { zone }, onChange, userAge }: Props & { userAge?: number | undefined }) {
  const description = userAge ? getBpm(userAge, zone) : `${zones[zone]?.join(' - ')} % of  max heart rate`;
  return (
    <View style={styles.form}>
      <TargetTitle>Heart Rate</TargetTitle>
      <Label fontWeight="bold" style={styles.zone}>
        {`Stay in Zone ${zone}`}
      </Label>
      <Label fontWeight="medium" style={styles.range}>
        {description}
      </Label>
      <Slider
        accessibilityLabel="Heart rate zone"
        value={zone}
        minimumValue={1}
        maximumValue={5}
        minimumTrackTintColor={colors.lightBlue5}
        onValueChange={(next) => onChange({ zone: next })}
        style={styles.slider}
      />
    </View>
  );
}

interface TextProps {
  text: string;
  onChange: (changed: { text: string }) => void;
}
export const OwnTextTarget = ({ text, onChange }: TextProps) => (
  <View style={styles.form}>
    <TargetTitle>Type in a target</TargetTitle>
    <TargetInput
      width={300}
      accessibilityLabel="Target"
      maxLength={40}
      autoFocus
      value={text}
      onChangeText={(changed) => onChange({ text: changed })}
      style={styles.ownText}
    />
  </View>
);

const styles = StyleSheet.create({
  form: { alignSelf: 'stretch', alignItems: 'center', paddingTop: 20 },
  title: { marginBottom: 52, fontSize: 30, textAlign: 'center', color: colors.lightGray },
  row: { flexDirection: 'row' },
  box: {
    borderWidth: 2,
    borderRadius: 8,
    borderColor: colors.gray,
    backgroundColor: colors.targetInputBackground,
  },
  active: { borderColor: colors.lightBlue5 },
  input: {
    width: '100%',
    padding: 6,
    borderRadius: 5,
    fontSize: 40,
    fontWeight: 'bold',
    textAlign: 'center',
    color: colors.white,
    // Its box shows the focus.
    outlineWidth: 0,
  },
  ownText: { fontSize: 22 },
  label: { marginTop: 8, fontSize: 14, textAlign: 'center', color: colors.white },
  divider: { width: 28, fontSize: 40, textAlign: 'center', color: colors.white },
  zone: { fontSize: 28, color: colors.white },
  range: { marginTop: 8, fontSize: 20, color: colors.white },
  slider: { width: '80%' },
});
