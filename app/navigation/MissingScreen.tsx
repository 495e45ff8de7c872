import { StyleSheet, View } from 'react-native';
import { NullScreen } from '../ui/components/nullscreen/NullScreen';
import { colors } from '../ui/theme/colors';
import { buildHeaderProps, Header } from './bar/Header';
import { BackButton } from './bar/items';

/** Stands in place of a screen whose code could not be fetched. Only a browser fetches code. */
export const MissingScreen = ({ onRetry }: { onRetry: () => void }) => (
  <View style={styles.page}>
    <Header {...buildHeaderProps({ headerLeft: <BackButton />, headerTitleReplaceable: false })} />
    <NullScreen type="connection" onRetry={onRetry} />
  </View>
);

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white } });
