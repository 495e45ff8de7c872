import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { colors } from '../../theme/colors';
import { useTheme } from '../../theme/theme';
import { Label } from '../Label';
import { Touchable } from '../Touchable';

export const Type = { Enable: 'enable', Disable: 'disable', HyperLink: 'hyperLink' } as const;
type ValueType = (typeof Type)[keyof typeof Type];

export const Size = { Small: 'small', Large: 'large', Dynamic: 'dynamic', Unbounded: 'unbounded' } as const;

interface ValueProps {
  children?: string;
  type?: ValueType;
  onPress?: (() => void) | undefined;
  /** It can be pressed. */
  editable?: boolean;
}

export function DetailValue({ children = '', type = 'enable', onPress, editable = false }: ValueProps) {
  const linkColor = useTheme().buttons.link.text.color ?? colors.lightBlue;
  const color = { enable: colors.dark, disable: colors.grayAluminium, hyperLink: linkColor }[type];
  const text = (
    <Label numberOfLines={1} ellipsizeMode="tail" style={[styles.value, { color }]}>
      {children}
    </Label>
  );
  return editable ? (
    <Touchable hitSlop={{ top: 24, bottom: 8 }} onPress={() => onPress?.()} style={styles.shrinking}>
      {text}
    </Touchable>
  ) : (
    text
  );
}

/** A white cell for a label and its value. */
export const DetailItem = ({
  children,
  size = 'small',
}: {
  children: ReactNode;
  size?: (typeof Size)[keyof typeof Size];
}) => <View style={[styles.item, styles[size]]}>{children}</View>;

/** Puts its first part at the left edge and its last one at the right. */
export const DetailRow = ({ children, style }: { children?: ReactNode; style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.row, style]}>{children}</View>
);

export const DetailLabel = ({ children = '' }: { children?: string }) => (
  <Label numberOfLines={1} ellipsizeMode="tail" style={styles.label}>
    {children}
  </Label>
);

interface PairProps {
  title: string;
  item: string | number;
  secondTitle?: string;
  secondItem?: string | number;
  onPress?: () => void;
  secondOnPress?: () => void;
  type?: ValueType;
  secondType?: ValueType;
  /** Of the first value only. */
  formatText?: (item: string | number) => string;
  editable?: boolean;
}

/** One or two values side by side, each under its label. */
export const DetailPairRow = ({
  title,
  item,
  secondTitle = '',
  secondItem = '',
  onPress,
  secondOnPress,
  type,
  secondType,
  formatText = String,
  editable,
}: PairProps) => (
  <DetailItem>
    <DetailRow>
      <View style={styles.pair}>
        <DetailLabel>{title}</DetailLabel>
        <DetailValue type={type} onPress={onPress} editable={editable}>
          {formatText(item)}
        </DetailValue>
      </View>
      <View style={[styles.pair, styles.atEnd]}>
        {secondTitle !== '' && <DetailLabel>{secondTitle}</DetailLabel>}
        {Boolean(secondItem) && (
          <DetailValue type={secondType} onPress={secondOnPress} editable={editable}>
            {String(secondItem)}
          </DetailValue>
        )}
      </View>
    </DetailRow>
  </DetailItem>
);

const styles = StyleSheet.create({
  value: { flexShrink: 1, fontSize: 16, lineHeight: 22, minHeight: 22 },
  shrinking: { flexShrink: 1, maxWidth: '100%' },
  /** Screen readers read a label and its value together. */
  pair: { flexShrink: 1, alignItems: 'flex-start' },
  atEnd: { alignItems: 'flex-end' },
  label: { flexShrink: 1, fontSize: 14, lineHeight: 19, color: colors.grayAluminium },
  row: { flexDirection: 'row', justifyContent: 'space-between', alignSelf: 'stretch', gap: 16 },
  item: { alignSelf: 'stretch', justifyContent: 'center', paddingHorizontal: 16, backgroundColor: colors.white },
  small: { height: 66 },
  large: { height: 120 },
  unbounded: { minHeight: 66, paddingVertical: 12 },
  dynamic: {},
});
