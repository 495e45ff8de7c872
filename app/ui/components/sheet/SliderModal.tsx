import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { colors } from '../../theme/colors';
import { Label } from '../Label';
import { BottomModal, type BottomModalProps } from './BottomModal';
import { Slider } from './Slider';

interface Props extends Omit<BottomModalProps, 'onSave' | 'children'> {
  /** In percent. */
  value?: number | undefined;
  onSave?: (value: number) => void;
  title?: string;
}

/** Asks for a percentage. */
export function SliderModal({ value = 0, onSave, title = 'Value', saveButtonText = 'Apply', ...rest }: Props) {
  const { width } = useWindowDimensions();
  const [{ given, chosen }, setValue] = useState({ given: value, chosen: value });
  if (given !== value) setValue({ given: value, chosen: value });
  return (
    <BottomModal {...rest} label={title} saveButtonText={saveButtonText} onSave={() => onSave?.(chosen)}>
      <View style={[styles.area, { width }]}>
        <View style={styles.row}>
          <Label style={styles.text}>{title}</Label>
          <Label fontWeight="medium" style={styles.text}>
            {`${chosen}%`}
          </Label>
        </View>
        <Slider
          accessibilityLabel={title}
          value={chosen}
          onValueChange={(next) => setValue({ given: value, chosen: next })}
        />
      </View>
    </BottomModal>
  );
}

const styles = StyleSheet.create({
  area: { height: 150, padding: 16, backgroundColor: colors.white },
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  text: { fontSize: 16, color: colors.dark },
});
