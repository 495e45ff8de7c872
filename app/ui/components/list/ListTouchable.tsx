import { cloneElement, type ReactElement } from 'react';
import type { PressableProps } from 'react-native';
import { Pressable } from '@/platform/pressable';
import { colors } from '../../theme/colors';
import { FOCUS_INSIDE } from '../Touchable';
import type { ListItemProps } from './ListItem';

interface Props extends Omit<PressableProps, 'children' | 'style'> {
  children: ReactElement<Partial<ListItemProps>>;
}

/** Highlights the row that it holds while it is pressed. */
export const ListTouchable = ({ children, ...rest }: Props) => (
  <Pressable
    role="button"
    {...rest}
    style={({ pressed }) => [FOCUS_INSIDE, { backgroundColor: pressed ? colors.highlightColor : colors.white }]}
  >
    {cloneElement(children, { transparent: true })}
  </Pressable>
);
