import { StyleSheet, View } from 'react-native';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { CloseButton } from '@/navigation/bar/items';
import { TextNullScreen } from '@/ui/components/nullscreen/TextNullScreen';
import { colors } from '@/ui/theme/colors';

/** Purchases are looked at and managed in the web app only. */
export default function ViewProduct() {
  return (
    <View style={styles.page}>
      <Header {...buildHeaderProps({ headerTitle: 'My Purchases', headerLeft: <CloseButton /> })} />
      <TextNullScreen type="viewProduct" />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white } });
