import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Screen, ScreenContainer } from 'react-native-screens';

export const TabPages = ({ children }: { children: ReactNode }) => (
  <ScreenContainer style={styles.pages}>{children}</ScreenContainer>
);

/** Hidden pages keep their state, but the phone doesn't hold their views. */
export const TabPage = ({ isShown, children }: { isShown: boolean; children: ReactNode }) => (
  <Screen activityState={isShown ? 2 : 0} style={StyleSheet.absoluteFill}>
    {children}
  </Screen>
);

const styles = StyleSheet.create({ pages: { flex: 1 } });
