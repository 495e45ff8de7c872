/*
 * Shows a header with a back button above a large placeholder panel. It reads nothing from the
 * store and shows no card details itself; whoever opens the page has to ask for the card
 * separately.
 */
import { StyleSheet, View } from 'react-native';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { BackButton } from '@/navigation/bar/items';
import { NullScreen } from '@/ui/components/nullscreen/NullScreen';
import { paymentInfo } from '@/ui/texts/moreMenu';
import { colors } from '@/ui/theme/colors';

/** Cards are managed on the web alone. */
export default function PaymentInfo() {
  return (
    <View style={styles.page}>
      <Header {...buildHeaderProps({ headerTitle: paymentInfo.headerTitle, headerLeft: <BackButton /> })} />
      <NullScreen type="paymentInfo" size="large" />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white } });
