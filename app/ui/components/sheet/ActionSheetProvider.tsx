import { createContext, useContext, useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import { Animated, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { onBackButton } from '../../../platform/backButton';
import { colors } from '../../theme/colors';
import { timing, useAnimatedValue } from '../animate';
import { Label } from '../Label';
import { Touchable } from '../Touchable';
import type { ActionSheetRecord, ShowActionSheet } from './actionSheet';

const ActionSheetContext = createContext<ShowActionSheet>(() => undefined);

/** The operation that `buildActionSheet` needs. */
export const useActionSheet = () => useContext(ActionSheetContext);

interface Open {
  sheet: ActionSheetRecord;
  onChoice: (index: number) => void;
}

/** Draws the app's action sheets above the screens that it holds. */
export function ActionSheetProvider({ children }: { children: ReactNode }) {
  const [open, setOpen] = useState<Open | null>(null);
  const shown = useAnimatedValue(0);
  const isOpen = open !== null;
  const show: ShowActionSheet = (sheet, onChoice) => {
    setOpen({ sheet, onChoice });
    timing(shown, 1, 250).start();
  };
  /** The choice is told when the sheet is gone, so that it may open another one. */
  const close = (index: number) => {
    if (!open) return;
    timing(shown, 0, 200).start(() => {
      setOpen(null);
      if (index !== -1) open.onChoice(index);
    });
  };
  const cancel = () => {
    if (open) close(open.sheet.cancelButtonIndex);
  };
  const onBack = useEffectEvent(() => {
    cancel();
    return true;
  });
  useEffect(() => (isOpen ? onBackButton(() => onBack()) : undefined), [isOpen]);
  return (
    <ActionSheetContext value={show}>
      {children}
      {open && (
        <View style={StyleSheet.absoluteFill}>
          <Animated.View style={[styles.dim, { opacity: shown }]}>
            <Pressable aria-label="Close" onPress={cancel} style={styles.fill} />
          </Animated.View>
          <Sheet sheet={open.sheet} shown={shown} onPress={close} />
        </View>
      )}
    </ActionSheetContext>
  );
}

interface SheetProps {
  sheet: ActionSheetRecord;
  shown: Animated.Value;
  onPress: (index: number) => void;
}

function Sheet({ sheet, shown, onPress }: SheetProps) {
  const { title, options, cancelButtonIndex, destructiveButtonIndex, disabledButtonIndexes } = sheet;
  const translateY = shown.interpolate({ inputRange: [0, 1], outputRange: [400, 0] });
  const row = (index: number) => {
    const isDisabled = disabledButtonIndexes.includes(index);
    const color = isDisabled
      ? colors.grayPressedColor
      : index === destructiveButtonIndex
        ? colors.delete
        : colors.lightBlue;
    return (
      <Touchable
        key={index}
        disabled={isDisabled}
        onPress={() => onPress(index)}
        style={[styles.row, index > 0 && index !== cancelButtonIndex && styles.line]}
      >
        <Label fontWeight={index === cancelButtonIndex ? 'bold' : 'regular'} style={[styles.text, { color }]}>
          {options[index] ?? ''}
        </Label>
      </Touchable>
    );
  };
  const choices = options.map((_, index) => index).filter((index) => index !== cancelButtonIndex);
  return (
    <Animated.View role="menu" aria-label={title} style={[styles.sheet, { transform: [{ translateY }] }]}>
      <ScrollView style={styles.group}>
        {title !== undefined && title !== '' && <Label style={styles.title}>{title}</Label>}
        {choices.map(row)}
      </ScrollView>
      {cancelButtonIndex !== -1 && <View style={styles.group}>{row(cancelButtonIndex)}</View>}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  dim: { ...StyleSheet.absoluteFill, backgroundColor: colors.greyWithOpacity },
  sheet: { position: 'absolute', left: 8, right: 8, bottom: 8, maxHeight: '85%', gap: 8 },
  group: { flexGrow: 0, borderRadius: 14, backgroundColor: colors.white, overflow: 'hidden' },
  title: { padding: 14, fontSize: 13, color: colors.gray3, textAlign: 'center' },
  row: { minHeight: 56, paddingHorizontal: 16, alignItems: 'center', justifyContent: 'center' },
  line: { borderTopWidth: StyleSheet.hairlineWidth, borderColor: colors.listSeparatorColor },
  text: { fontSize: 18, textAlign: 'center' },
});
