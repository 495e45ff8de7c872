import type { CSSProperties, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

export const TabPages = ({ children }: { children: ReactNode }) => <View style={styles.pages}>{children}</View>;

/** Hidden pages keep their state and their place, but cannot be reached. */
export const TabPage = ({ isShown, children }: { isShown: boolean; children: ReactNode }) => (
  <div inert={!isShown} style={isShown ? SHOWN : HIDDEN}>
    {children}
  </div>
);

const SHOWN: CSSProperties = { position: 'absolute', inset: 0, display: 'flex', flexDirection: 'column' };
const HIDDEN: CSSProperties = { ...SHOWN, visibility: 'hidden', contentVisibility: 'hidden' };

const styles = StyleSheet.create({ pages: { flex: 1 } });
