import { useState } from 'react';
import { StyleSheet, View, type DimensionValue, type ViewStyle } from 'react-native';
import { Label } from '@/ui/components/Label';
import { Touchable } from '@/ui/components/Touchable';
import { colors } from '@/ui/theme/colors';

interface Props<Id> {
  controls: readonly { id: Id; text: string; disabled?: boolean }[];
  preSelect: Id;
  onPress: (id: Id) => void;
  /** Sizes are those of one segment. */
  height?: DimensionValue;
  width?: DimensionValue;
  maxWidth?: DimensionValue;
  fontSize?: number;
  activeTextColor?: string;
  activeBackgroundColor?: string;
  inactiveTextColor?: string;
  inactiveBackgroundColor?: string;
  borderColor?: string;
  borderWidth?: number;
  borderRadius?: number;
}

/** A row of choices, one of which is on. */
export function SegmentedControl<Id extends string>({
  controls,
  preSelect,
  onPress,
  height,
  width,
  maxWidth,
  fontSize = 16,
  activeTextColor = colors.white,
  activeBackgroundColor = colors.lightBlue,
  inactiveTextColor = colors.lightBlue,
  inactiveBackgroundColor = colors.white,
  borderColor = colors.lightBlue,
  borderWidth = 1,
  borderRadius = 4,
}: Props<Id>) {
  const [selected, select] = useState(preSelect);
  const shape = (index: number): ViewStyle => {
    const isFirst = index === 0;
    const isLast = index === controls.length - 1;
    return {
      borderTopLeftRadius: isFirst ? borderRadius : 0,
      borderBottomLeftRadius: isFirst ? borderRadius : 0,
      borderTopRightRadius: isLast ? borderRadius : 0,
      borderBottomRightRadius: isLast ? borderRadius : 0,
      borderWidth,
      // Those between them draw the lines on both their sides.
      borderRightWidth: isFirst && !isLast ? 0 : borderWidth,
      borderLeftWidth: isLast && !isFirst ? 0 : borderWidth,
    };
  };
  return (
    <View role="radiogroup" style={styles.row}>
      {controls.map(({ id, text, disabled = false }, index) => {
        const isActive = id === selected;
        return (
          <Touchable
            key={id}
            role="radio"
            aria-checked={isActive}
            disabled={disabled}
            hitSlop={8}
            onPress={() => {
              select(id);
              onPress(id);
            }}
            style={[
              styles.segment,
              shape(index),
              {
                height,
                width,
                maxWidth,
                minWidth: `${100 / controls.length}%`,
                borderColor,
                backgroundColor: isActive ? activeBackgroundColor : inactiveBackgroundColor,
              },
            ]}
          >
            <Label style={{ fontSize, color: isActive ? activeTextColor : inactiveTextColor }}>{text}</Label>
          </Touchable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { alignSelf: 'stretch', flexDirection: 'row', justifyContent: 'center' },
  segment: { alignItems: 'center', justifyContent: 'center' },
});
