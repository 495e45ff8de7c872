import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BottomFloatingContainer } from '@/ui/components/BottomFloatingContainer';
import { Button } from '@/ui/components/Button';
import { Label } from '@/ui/components/Label';
import { colors } from '@/ui/theme/colors';

export const LobbyPage = ({ children }: { children: ReactNode }) => <View style={styles.page}>{children}</View>;

export const LobbyTitle = ({ children }: { children: string }) => (
  <Label role="heading" fontWeight="bold" style={styles.title}>
    {children}
  </Label>
);
export const LobbyText = ({ children }: { children: string }) => <Label style={styles.text}>{children}</Label>;

/** Floats at the bottom, with a white line around it. */
export const LobbyButton = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <BottomFloatingContainer>
    <Button text={text} onPress={onPress} buttonStyle={styles.button} textStyle={styles.buttonText} />
  </BottomFloatingContainer>
);

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, paddingHorizontal: 32, paddingBottom: 96 },
  title: { fontSize: 20, lineHeight: 26, textAlign: 'center', color: colors.white },
  text: { fontSize: 16, lineHeight: 22, textAlign: 'center', color: colors.white },
  button: { borderWidth: 1, borderColor: colors.white, backgroundColor: colors.gray8 },
  buttonText: { fontWeight: 'bold', color: colors.white },
});
