import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { Pressable } from '@/platform/pressable';
import { findLinks, openTextLink } from '@/ui/components/LinkedText';
import type { ShownMessage } from '../../shownMessages';
import type { ThreadItemEvents } from '../thread/rowModel';

interface Props {
  message: ShownMessage;
  events: ThreadItemEvents;
  /** What a tap is good for; without it the part is no button. */
  label?: string;
  onPress?: () => void;
  /** An iPhone's VoiceOver takes the part as a whole, and finds no links in it: it offers to open those of this text. */
  linkedText?: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Assistive tools say that it can be held, and what for. */
export const MENU = [{ name: 'longpress', label: 'Options' }];

/** A part of a message that opens its menu when it is held. */
export const Holdable = ({ message, events, label, onPress, linkedText = '', style, children }: Props) => (
  <Pressable
    {...(label !== undefined && { role: 'button', accessibilityLabel: label })}
    onPress={onPress}
    onPressIn={events.onPressIn}
    onLongPress={() => events.onLongHold(message)}
    accessibilityActions={[...findLinks(linkedText).map((link) => ({ name: link, label: `Open ${link}` })), ...MENU]}
    onAccessibilityAction={({ nativeEvent: { actionName } }) => {
      if (actionName === 'longpress') events.onLongHold(message);
      else openTextLink(actionName);
    }}
    style={style}
  >
    {children}
  </Pressable>
);
