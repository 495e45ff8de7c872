import type { ReactNode } from 'react';
import { View } from 'react-native';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { NavbarText } from '@/navigation/bar/items';

export interface PickerProps {
  onRequestClose: () => void;
  /** In place of the mode's own title. */
  title?: string;
}

interface Props extends PickerProps {
  title: string;
  cancelText: string;
  confirmButton: ReactNode;
  /** The calendar. */
  children: ReactNode;
}

export const PickerPage = ({ title, cancelText, confirmButton, onRequestClose, children }: Props) => (
  <View style={{ flex: 1 }}>
    <Header
      {...buildHeaderProps({
        headerTitle: title,
        headerTitleReplaceable: false,
        headerLeft: <NavbarText text={cancelText} onPress={onRequestClose} />,
        headerRight: confirmButton,
      })}
    />
    {children}
  </View>
);
