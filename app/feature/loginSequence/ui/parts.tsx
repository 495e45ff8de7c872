import type { ReactNode } from 'react';
import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CenteredText } from '@/ui/components/texts';
import { colors } from '@/ui/theme/colors';
import { useTheme } from '@/ui/theme/theme';
import { editionThemes } from '@/feature/branding/editionThemes';
import { isCustomThemedApp } from '@/feature/branding/selectors';
import { ThemeProvider } from '@/feature/branding/ui/ThemeProvider';

/** A business's own app has colours of its own for the set-up. */
export const SequenceThemed = ({ children }: { children: ReactNode }) =>
  isCustomThemedApp ? (
    <ThemeProvider overlayTheme={editionThemes.LoginSequenceTheme}>{children}</ThemeProvider>
  ) : (
    children
  );

/** The middle of a page that leads through something. */
export const Content = ({ children }: { children: ReactNode }) => (
  <SequenceThemed>
    <Middle>{children}</Middle>
  </SequenceThemed>
);
function Middle({ children }: { children: ReactNode }) {
  const { top } = useSafeAreaInsets();
  const { backgroundColor } = useTheme();
  return <View style={[styles.content, { paddingTop: top, backgroundColor }]}>{children}</View>;
}

export const Footer = ({ children }: { children?: ReactNode }) => (
  <SequenceThemed>
    <Bottom>{children}</Bottom>
  </SequenceThemed>
);
function Bottom({ children }: { children?: ReactNode }) {
  const { bottom } = useSafeAreaInsets();
  const { backgroundColor } = useTheme();
  return (
    <View style={[styles.footer, { height: FOOTER_HEIGHT + bottom, paddingBottom: bottom, backgroundColor }]}>
      {children}
    </View>
  );
}

export const Picture = ({ source }: { source: ImageSourcePropType }) => (
  <Image source={source} resizeMode="contain" style={styles.picture} />
);

interface TextProps {
  text: string;
  color?: string | undefined;
}

export const Title = ({ text, color = colors.onBoardingTitle }: TextProps) => (
  <CenteredText text={text} textStyles={[styles.title, { color }]} textWrapper={styles.titleBox} />
);
export const Description = ({ text, color = colors.gray4 }: TextProps) => (
  <CenteredText text={text} textStyles={[styles.description, { color }]} textWrapper={styles.descriptionBox} />
);

const FOOTER_HEIGHT = 108;

const styles = StyleSheet.create({
  content: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  footer: { alignItems: 'center', justifyContent: 'flex-end' },
  picture: { width: 230, height: 244 },
  title: { fontSize: 24, lineHeight: 30, fontWeight: '500' },
  titleBox: { width: 192 },
  description: { fontSize: 16, lineHeight: 22 },
  descriptionBox: { width: 260 },
});
