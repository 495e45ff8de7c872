import { useEffect, type ReactNode } from 'react';
import { Animated, Easing, Image, ImageBackground, StatusBar, StyleSheet } from 'react-native';
import { hasNativeDriver } from '@/platform/animation';
import { useAnimatedValue } from '@/ui/components/animate';
import { useTheme } from '@/ui/theme/theme';
import { LoginThemed } from './LoginThemed';

const run = (value: Animated.Value, toValue: number, duration: number, delay = 0) =>
  Animated.timing(value, {
    toValue,
    duration,
    delay,
    easing: Easing.out(Easing.cubic),
    useNativeDriver: hasNativeDriver,
  });

/** The way into a business's own app: its logo shows for a moment, then the sign-in rises into its place. */
export const BrandedEntrance = ({ children }: { children: ReactNode }) => (
  <LoginThemed>
    <Entrance>{children}</Entrance>
  </LoginThemed>
);

function Entrance({ children }: { children: ReactNode }) {
  const { assets, type } = useTheme();
  const logoOffset = useAnimatedValue(30);
  const logoOpacity = useAnimatedValue(0);
  const formOffset = useAnimatedValue(100);
  const formOpacity = useAnimatedValue(0);
  useEffect(() => {
    const entrance = Animated.sequence([
      Animated.parallel([run(logoOffset, 0, 500, 200), run(logoOpacity, 1, 500, 200)]),
      run(logoOpacity, 0, 500, 1000),
      Animated.parallel([run(formOffset, 0, 300), run(formOpacity, 1, 300)]),
    ]);
    entrance.start();
    return () => entrance.stop();
  }, [logoOffset, logoOpacity, formOffset, formOpacity]);
  return (
    <ImageBackground source={assets.splashScreenUrl} style={styles.page}>
      <StatusBar barStyle={type} />
      <Animated.View style={[styles.logoLayer, { opacity: logoOpacity, transform: [{ translateY: logoOffset }] }]}>
        <Image source={assets.tallLogoUrl} resizeMode="contain" style={styles.logo} />
      </Animated.View>
      <Animated.View style={[styles.page, { opacity: formOpacity, transform: [{ translateY: formOffset }] }]}>
        {children}
      </Animated.View>
    </ImageBackground>
  );
}

/** In place of a title. */
export function BarLogo() {
  const { assets } = useTheme();
  return <Image source={assets.topBarLogoUrl} resizeMode="contain" style={styles.barLogo} />;
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  logoLayer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  logo: { width: 280, height: 280 },
  // Smaller where the keyboard leaves little room.
  barLogo: { flexShrink: 1, width: 300, height: 78, minHeight: 40 },
});
