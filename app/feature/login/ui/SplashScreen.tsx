import { useEffect } from 'react';
import {
  Animated,
  Easing,
  Image,
  StatusBar,
  StyleSheet,
  useWindowDimensions,
  View,
  type ImageSourcePropType,
  type ImageStyle,
} from 'react-native';
import { hasNativeDriver } from '@/platform/animation';
import { useAnimatedValue } from '@/ui/components/animate';
import { Label } from '@/ui/components/Label';
import { CachedImage } from '@/ui/media/CachedImage';
import { useAppSelector } from '@/ui/store';
import { colors } from '@/ui/theme/colors';
import { useTheme } from '@/ui/theme/theme';
import { isCustomThemedApp, splashScreenUrl, tallLogoUrl } from '@/feature/branding/selectors';

/** Stands on the screen while it is decided where the user lands. */
export default function SplashScreen() {
  const isAppCustom = useAppSelector((state) => state.brandingSettings.isAppCustom);
  const hasLogo = useAppSelector((state) => state.brandingSettings.hasLogo);
  const groupLogoUri = useAppSelector((state) => state.brandingSettings.groupLogoUri);
  if (isAppCustom || isCustomThemedApp) return <CustomSplash />;
  if (hasLogo && groupLogoUri) return <LogoSplash uri={groupLogoUri} />;
  return <DefaultSplash />;
}

const DefaultSplash = () => (
  <View style={styles.default}>
    <Label style={styles.poweredBy}>Powered by</Label>
    <Image source={require('./images/icLogo.png')} style={styles.productLogo} accessibilityLabel="Quellorand" />
  </View>
);

function LogoSplash({ uri }: { uri: string }) {
  const { width } = useWindowDimensions();
  const splashBackground = useAppSelector((state) => state.brandingSettings.splashBackground);
  return (
    <View style={[styles.centered, { backgroundColor: splashBackground || colors.white }]}>
      <CachedImage source={{ uri }} resizeMode="contain" style={{ width, height: 120 }} />
    </View>
  );
}

interface PictureProps {
  own: ImageSourcePropType | undefined;
  uri: string;
  resizeMode: 'cover' | 'contain';
  style: ImageStyle;
}

/** A business's own app carries its pictures; otherwise they come from the business's branding. */
const Picture = ({ own, uri, ...rest }: PictureProps) =>
  isCustomThemedApp ? <Image source={own} {...rest} /> : <CachedImage source={{ uri }} {...rest} />;

function CustomSplash() {
  const { assets, appBar, splashBackground } = useTheme();
  const splashUri = useAppSelector(splashScreenUrl);
  const logoUri = useAppSelector(tallLogoUrl);
  const shown = useAnimatedValue(0);
  useEffect(() => {
    Animated.timing(shown, {
      toValue: 1,
      duration: 500,
      delay: 200,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: hasNativeDriver,
    }).start();
  }, [shown]);
  const translateY = shown.interpolate({ inputRange: [0, 1], outputRange: [30, 0] });
  return (
    <View style={[styles.centered, { backgroundColor: splashBackground }]}>
      <StatusBar backgroundColor={appBar.backgroundColor} barStyle="light-content" />
      <Picture own={assets.splashScreenUrl} uri={splashUri} resizeMode="cover" style={styles.cover} />
      <Animated.View style={{ opacity: shown, transform: [{ translateY }] }}>
        <Picture own={assets.tallLogoUrl} uri={logoUri} resizeMode="contain" style={styles.tallLogo} />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  default: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'flex-end',
    paddingBottom: 16,
    backgroundColor: colors.white,
  },
  poweredBy: { marginBottom: 4, fontSize: 12, letterSpacing: 0.4, textAlign: 'center', color: colors.gray },
  productLogo: { width: 120, height: 32 },
  centered: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  cover: { position: 'absolute', width: '100%', height: '100%' },
  tallLogo: { width: 280, height: 280 },
});
