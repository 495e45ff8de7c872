import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '../../theme/colors';

export const Size = {
  Small: 'small',
  Medium: 'medium',
  Large: 'large',
  Dynamic: 'dynamic',
  Settings: 'settings',
} as const;
export type ListItemSize = (typeof Size)[keyof typeof Size];

/** For callers that compute layouts. Dynamic and settings rows grow from here. */
export const Height = { Small: 48, Medium: 56, Large: 64, Dynamic: 48, Settings: 44 } as const;

export interface ListItemProps {
  size?: ListItemSize;
  /** Lets what lies below show, such as the highlight of a pressed row. */
  transparent?: boolean;
  children: ReactNode;
}

/** A row of a list. */
export const ListItem = ({ size = Size.Small, transparent = false, children }: ListItemProps) => (
  <View style={[styles.row, styles[size], transparent && styles.transparent]}>{children}</View>
);

const styles = StyleSheet.create({
  row: { width: '100%', justifyContent: 'center', paddingHorizontal: 16, backgroundColor: colors.white },
  transparent: { backgroundColor: colors.transparent },
  small: { height: Height.Small },
  medium: { height: Height.Medium },
  large: { height: Height.Large },
  settings: { minHeight: Height.Settings },
  dynamic: { minHeight: Height.Dynamic, marginBottom: 1 },
});
