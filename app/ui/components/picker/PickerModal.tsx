import { cloneElement, useEffect, useRef, useState, type ReactElement } from 'react';
import { Animated, Keyboard, StyleSheet, View } from 'react-native';
import { os } from '@/platform/os';
import { colors } from '../../theme/colors';
import { timing, useAnimatedValue } from '../animate';
import { Label } from '../Label';
import { ListItem } from '../list/ListItem';
import { ListTitle } from '../list/ListParts';
import { ListTouchable } from '../list/ListTouchable';
import { CloseArea } from '../overlay/CloseArea';
import { Layer } from '../overlay/Layer';
import { Portal } from '../overlay/portal';
import { ScrollView } from '../scrolling';
import { BottomModal } from '../sheet/BottomModal';
import { Touchable } from '../Touchable';
import { useBackButton } from '../useBackButton';
import { Wheel, type Option } from './Wheel';

interface PickerProps<Value> {
  data?: readonly Option<Value>[];
  /** The current value. iOS saves it when nothing else was chosen, even if it is no option. */
  defaultValue: Value;
  onSave?: (value: Value) => void;
  onCancel?: (() => void) | undefined;
  saveButtonText?: string;
  cancelButtonText?: string;
  /** In milliseconds. */
  durationIn?: number;
  durationOut?: number;
  /** Stands beside the wheel of iOS. */
  unit?: { singular?: string; plural?: string };
}

interface Props<Value> extends PickerProps<Value> {
  /** Of the trigger, unless it answers touches by itself. */
  disabled?: boolean;
  /** False for a trigger that has an `onPress` of its own. */
  touchable?: boolean;
  /** What opens the picker. */
  children: ReactElement<{ onPress?: () => void }>;
}

/** One value out of a few: from a list on Android, on a wheel on iOS. */
export function PickerModal<Value extends string | number>({
  disabled = false,
  touchable = true,
  children,
  ...picker
}: Props<Value>) {
  const [isOpen, setOpen] = useState(false);
  const open = () => {
    if (touchable || os === 'ios') Keyboard.dismiss();
    setOpen(true);
  };
  const Picker = os === 'android' ? Menu : Sheet;
  return (
    <>
      {touchable ? (
        <Touchable disabled={disabled} onPress={open}>
          {children}
        </Touchable>
      ) : (
        cloneElement(children, { onPress: open })
      )}
      {isOpen && <Picker {...picker} onClosed={() => setOpen(false)} />}
    </>
  );
}

type OpenProps<Value> = PickerProps<Value> & { onClosed: () => void };

function Sheet<Value extends string | number>({
  data = [],
  defaultValue,
  onSave,
  onCancel,
  onClosed,
  saveButtonText = 'Apply',
  unit: { singular, plural } = {},
  ...sheet
}: OpenProps<Value>) {
  const [chosen, setChosen] = useState<Value>();
  const value = data.find((option) => option.value === chosen)?.value ?? defaultValue;
  const close = (then?: () => void) => () => {
    onClosed();
    then?.();
  };
  return (
    <BottomModal
      {...sheet}
      visible
      saveButtonText={saveButtonText}
      onSave={close(() => onSave?.(value))}
      onCancel={close(onCancel)}
    >
      <Wheel options={data} value={value} onChange={setChosen} />
      {singular && plural && (
        <View style={styles.unit}>
          <Label style={styles.unitText}>{value === data[0]?.value ? singular : plural}</Label>
        </View>
      )}
    </BottomModal>
  );
}

const MENU_HEIGHT = 400;

/** It opens where the current value stands. */
function Menu<Value extends string | number>({
  data = [],
  defaultValue,
  onSave,
  onCancel,
  onClosed,
  cancelButtonText = 'Cancel',
  durationIn = 200,
  durationOut = 200,
}: OpenProps<Value>) {
  const list = useRef<ScrollView>(null);
  const shown = useAnimatedValue(0);
  useEffect(() => timing(shown, 1, durationIn).start(), [shown, durationIn]);
  const cancel = () =>
    timing(shown, 0, durationOut).start(({ finished }) => {
      if (!finished) return;
      onClosed();
      onCancel?.();
    });
  useBackButton(cancel);
  return (
    <Portal>
      <Animated.View style={[StyleSheet.absoluteFill, { opacity: shown }]}>
        <Layer aria-label="Options" style={styles.dim}>
          <CloseArea label={cancelButtonText} onPress={cancel} />
          <View role="menu" style={styles.menu}>
            <ScrollView ref={list}>
              {data.map(({ value, label }) => (
                <View
                  key={value}
                  onLayout={({ nativeEvent: { layout } }) => {
                    const y = layout.y - (MENU_HEIGHT - layout.height) / 2;
                    if (value === defaultValue && y > 0) list.current?.scrollTo({ y, animated: false });
                  }}
                >
                  <ListTouchable
                    role="menuitem"
                    onPress={() => {
                      onClosed();
                      onSave?.(value);
                    }}
                  >
                    <ListItem size="dynamic">
                      <ListTitle lines={0} labelStyle={styles.option}>
                        {label}
                      </ListTitle>
                    </ListItem>
                  </ListTouchable>
                </View>
              ))}
            </ScrollView>
          </View>
        </Layer>
      </Animated.View>
    </Portal>
  );
}

const styles = StyleSheet.create({
  unit: {
    position: 'absolute',
    left: '55%',
    right: 0,
    top: 0,
    bottom: 0,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  unitText: { fontSize: 20 },
  option: { paddingVertical: 8 },
  dim: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.blackWithOpacity,
  },
  menu: { width: 280, maxHeight: MENU_HEIGHT, borderRadius: 8, overflow: 'hidden', backgroundColor: colors.white },
});
