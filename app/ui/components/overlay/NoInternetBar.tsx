import { Image, StyleSheet, View } from 'react-native';
import { colors } from '../../theme/colors';
import { Label } from '../Label';

/** A thin bar over the top of a screen while the device is offline. */
export const NoInternetBar = ({ connectivityInfo = true }: { connectivityInfo?: boolean }) =>
  connectivityInfo ? null : (
    <View role="status" style={styles.bar}>
      <Image source={require('./images/icNointernetConnection.png')} style={styles.icon} />
      <Label style={styles.text}>No internet connection</Label>
    </View>
  );

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: 30,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.noInternetConnectionBk,
  },
  icon: { width: 16, height: 16 },
  text: { margin: 5, marginRight: 0, fontSize: 14, color: colors.white },
});
