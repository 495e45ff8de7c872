import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { useTheme } from '@/ui/theme/theme';
import { connectAppsImages } from './images';

/** The mark of an outside service, ticked while it is connected. */
export function ServiceIcon({ icon, isConnected }: { icon: ImageSourcePropType; isConnected: boolean }) {
  const { color } = useTheme().icons.general;
  return (
    <View style={styles.icon}>
      <Image source={icon} tintColor={color} />
      {isConnected && <Image source={connectAppsImages.check} accessibilityLabel="Connected" style={styles.check} />}
    </View>
  );
}

const styles = StyleSheet.create({
  icon: { alignSelf: 'center' },
  check: { position: 'absolute', right: -6, bottom: -4 },
});
