import { useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import { Keyboard, KeyboardAvoidingView, StyleSheet, View } from 'react-native';
import { onKeyboard } from '@/platform/keyboard';
import type { KeyboardListeners } from '@/platform/keyboard/types';
import { os } from '@/platform/os';
import { colors } from '../../theme/colors';
import { layoutAnimation } from '../layout';

/** Tells a screen when the keyboard comes and goes; draws nothing. */
export function KeyboardListener({ onShow, onHide }: KeyboardListeners) {
  const show = useEffectEvent((height: number) => onShow?.({ height }));
  const hide = useEffectEvent(() => onHide?.());
  useEffect(() => onKeyboard({ onShow: ({ height }) => show(height), onHide: () => hide() }), []);
  return null;
}

/** For what opens above a page on which somebody may be typing: the keyboard would hide the lower part of it. */
export const useClosedKeyboard = (isOpen = true): void =>
  useEffect(() => {
    if (isOpen) Keyboard.dismiss();
  }, [isOpen]);

/**
 * Android draws an app behind its own bars and leaves it to the app to shrink for the keyboard; on iOS each screen makes
 * room by itself. Once the keyboard is gone Android tells of a place above those bars, below which nothing may stay empty.
 */
export function KeyboardRoom({ children }: { children: ReactNode }) {
  const [isTyping, setTyping] = useState(false);
  return (
    <KeyboardAvoidingView behavior="padding" enabled={os === 'android' && isTyping} style={styles.content}>
      <KeyboardListener onShow={() => setTyping(true)} onHide={() => setTyping(false)} />
      {children}
    </KeyboardAvoidingView>
  );
}

interface SpacerProps {
  children?: ReactNode;
  animate?: boolean;
  onChangeHeight?: (height: number) => void;
  color?: string;
}

/** Keeps its content above the keyboard on iOS. On Android the whole app shrinks for it. */
export function KeyboardSpacer({ children, animate = false, onChangeHeight, color = colors.white }: SpacerProps) {
  const [height, setHeight] = useState(0);
  const change = (next: number) => {
    if (os !== 'ios') return;
    setHeight(next);
    onChangeHeight?.(next);
    if (animate) layoutAnimation.configureNext();
  };
  return (
    <View style={[styles.page, { backgroundColor: color }]}>
      <KeyboardListener onShow={(frame) => change(frame.height)} onHide={() => change(0)} />
      <View style={[styles.content, { paddingBottom: height }]}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { flex: 1 },
});
