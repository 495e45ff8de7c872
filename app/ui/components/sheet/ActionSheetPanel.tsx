import { Animated, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { os } from '@/platform/os';
import { colors } from '../../theme/colors';
import { Label } from '../Label';
import { Layer } from '../overlay/Layer';
import { ScrollView } from '../scrolling';
import { Touchable } from '../Touchable';
import { useBackButton } from '../useBackButton';
import type { ActionSheetRecord } from './actionSheet';
import { Backdrop } from './Backdrop';

interface Props {
  sheet: ActionSheetRecord;
  shown: Animated.Value;
  onPress: (index: number) => void;
  onCancel: () => void;
}

function Sheet({ sheet, shown, onPress }: Omit<Props, 'onCancel'>) {
  const { title, options, cancelButtonIndex, destructiveButtonIndex, disabledButtonIndexes } = sheet;
  const { height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const translateY = shown.interpolate({ inputRange: [0, 1], outputRange: [height, 0] });
  const hasTitle = title !== undefined && title !== '';
  const choices = options.map((_, index) => index).filter((index) => index !== cancelButtonIndex);
  const row = (index: number) => {
    const isDisabled = disabledButtonIndexes.includes(index);
    const isCancel = index === cancelButtonIndex;
    const color = isDisabled
      ? colors.grayPressedColor
      : index === destructiveButtonIndex
        ? colors.delete
        : look.textColor;
    return (
      <Touchable
        key={index}
        disabled={isDisabled}
        onPress={() => onPress(index)}
        style={[styles.row, look.row, !isCancel && (hasTitle || index !== choices[0]) && look.line]}
      >
        <Label fontWeight={isCancel ? look.cancelWeight : 'regular'} style={[look.text, { color }]}>
          {options[index] ?? ''}
        </Label>
      </Touchable>
    );
  };
  return (
    <Animated.View style={[styles.sheet, look.sheet, { paddingBottom: bottom + 8, transform: [{ translateY }] }]}>
      <ScrollView style={[styles.group, look.group]}>
        {hasTitle && <Label style={[styles.title, look.title]}>{title}</Label>}
        {choices.map(row)}
      </ScrollView>
      {cancelButtonIndex !== -1 && <View style={[styles.group, look.group]}>{row(cancelButtonIndex)}</View>}
    </Animated.View>
  );
}

/** An open action sheet, with the dimmed app behind it. */
export function ActionSheetPanel({ onCancel, ...sheet }: Props) {
  useBackButton(onCancel);
  return (
    <Layer aria-label={sheet.sheet.title || 'Options'} style={StyleSheet.absoluteFill}>
      <Backdrop shown={sheet.shown} color={colors.greyWithOpacity} onPress={onCancel} />
      <Sheet {...sheet} />
    </Layer>
  );
}

const styles = StyleSheet.create({
  sheet: { position: 'absolute', left: 0, right: 0, bottom: 0, maxHeight: '85%' },
  group: { flexGrow: 0 },
  title: { fontSize: 13, color: colors.gray3 },
  row: { minHeight: 48, justifyContent: 'center', paddingVertical: 8 },
});

interface Look {
  sheet: ViewStyle;
  group?: ViewStyle;
  row: ViewStyle;
  line?: ViewStyle;
  title: { padding: number; textAlign: 'center' | 'left' };
  textColor: string;
  text: { fontSize: number; textAlign: 'center' | 'left' };
  cancelWeight: 'bold' | 'regular';
}

/** Two rounded groups on iOS; on Android one sheet with a plain list. */
const look: Look =
  os === 'ios'
    ? {
        sheet: { paddingHorizontal: 8, gap: 8 },
        group: { borderRadius: 14, backgroundColor: colors.white, overflow: 'hidden' },
        row: { minHeight: 56, paddingHorizontal: 16, alignItems: 'center' },
        line: { borderTopWidth: StyleSheet.hairlineWidth, borderColor: colors.listSeparatorColor },
        title: { padding: 14, textAlign: 'center' },
        textColor: colors.lightBlue,
        text: { fontSize: 18, textAlign: 'center' },
        cancelWeight: 'bold',
      }
    : {
        sheet: { paddingTop: 8, borderTopLeftRadius: 16, borderTopRightRadius: 16, backgroundColor: colors.white },
        row: { paddingHorizontal: 24 },
        title: { padding: 24, textAlign: 'left' },
        textColor: colors.dark,
        text: { fontSize: 16, textAlign: 'left' },
        cancelWeight: 'regular',
      };
