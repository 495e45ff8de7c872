import type { AccessibilityActionEvent } from 'react-native';

interface Adjustable {
  value: number;
  min: number;
  max: number;
  /** What assistive tools say in place of the number. */
  text: string | undefined;
  /** One more, or one less. */
  onStep: (direction: 1 | -1) => void;
}

const KEYS: Partial<Record<string, 1 | -1>> = { ArrowRight: 1, ArrowUp: 1, ArrowLeft: -1, ArrowDown: -1 };

/** To be spread on a view whose value keys and assistive tools change step by step. */
export const adjustable = ({ value, min, max, text, onStep }: Adjustable) => ({
  role: 'slider' as const,
  accessible: true,
  tabIndex: 0 as const,
  'aria-valuemin': min,
  'aria-valuemax': max,
  'aria-valuenow': value,
  'aria-valuetext': text,
  accessibilityActions: [{ name: 'increment' }, { name: 'decrement' }],
  onAccessibilityAction: ({ nativeEvent: { actionName } }: AccessibilityActionEvent) =>
    onStep(actionName === 'increment' ? 1 : -1),
  // A view's types don't know keys, though browsers send them.
  onKeyDown: (event: { nativeEvent: { key: string }; preventDefault: () => void }) => {
    const direction = KEYS[event.nativeEvent.key];
    if (direction === undefined) return;
    // The page would scroll, too.
    event.preventDefault();
    onStep(direction);
  },
});
