import { useFocusEvents, type FocusPayload } from './focusEvents';

type Listener = (payload: FocusPayload) => void;

interface Props {
  onWillFocus?: Listener;
  onDidFocus?: Listener;
  onWillBlur?: Listener;
  onDidBlur?: Listener;
}

/** Draws nothing: tells the screen around it that it comes to the front or leaves it. */
export function NavigationFocusEvents({ onWillFocus, onDidFocus, onWillBlur, onDidBlur }: Props) {
  const listeners = { willFocus: onWillFocus, didFocus: onDidFocus, willBlur: onWillBlur, didBlur: onDidBlur };
  useFocusEvents((payload) => listeners[payload.type]?.(payload));
  return null;
}
