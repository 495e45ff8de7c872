import { cloneElement, type ReactElement } from 'react';
import { TouchableHighlight, type GestureResponderEvent } from 'react-native';
import { colors } from '../../theme/colors';
import type { ListItemProps } from './ListItem';

interface Props {
  onPress?: (event: GestureResponderEvent) => void;
  disabled?: boolean;
  children: ReactElement<Partial<ListItemProps>>;
  accessibilityLabel?: string;
}

/** Highlights the row that it holds while it is pressed. */
export const ListTouchable = ({ disabled = false, children, ...rest }: Props) => (
  <TouchableHighlight
    {...rest}
    accessibilityRole="button"
    disabled={disabled}
    style={{ backgroundColor: colors.white }}
    underlayColor={colors.highlightColor}
  >
    {cloneElement(children, { transparent: true })}
  </TouchableHighlight>
);
