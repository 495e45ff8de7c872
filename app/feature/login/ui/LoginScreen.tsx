import { StyleSheet, View } from 'react-native';
import { colors } from '@/ui/theme/colors';
import { LoginBody } from './LoginBody';

export default function LoginScreen() {
  return (
    <View style={styles.page}>
      <LoginBody />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white } });
