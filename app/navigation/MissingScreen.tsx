import { StyleSheet, View } from 'react-native';
import { NullScreen } from '@/ui/components/nullscreen/NullScreen';
import { useAppSelector } from '@/ui/store';
import { colors } from '@/ui/theme/colors';
import { buildHeaderProps, Header } from './bar/Header';
import { BackButton } from './bar/items';
import { shouldCloseApp } from './reducer';

/** Stands in place of a screen whose code could not be fetched. Only a browser fetches code. */
export function MissingScreen({ onRetry }: { onRetry: () => void }) {
  const isLowest = useAppSelector((state) => shouldCloseApp(state.nav));
  return (
    <View style={styles.page}>
      <Header {...buildHeaderProps({ headerLeft: !isLowest && <BackButton />, headerTitleReplaceable: false })} />
      <NullScreen type="connection" onRetry={onRetry} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white } });
