import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import type { EntryError } from '@/base/effects/entryErrors';
import { navigateBack } from '@/navigation/actions';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { CloseButton } from '@/navigation/bar/items';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { NullScreen } from '@/ui/components/nullscreen/NullScreen';
import { useBackButton } from '@/ui/components/useBackButton';
import { colors } from '@/ui/theme/colors';

interface Props {
  title: string;
  isBusy: boolean;
  /** None before the first answer. */
  error: EntryError | undefined;
  onRetry: () => void;
}

/** The screen of an item that loads, has not come, or is gone. */
export function MissingItem({ title, isBusy, error, onRetry }: Props) {
  const dispatch = useDispatch();
  useBackButton(() => dispatch(navigateBack()));
  return (
    <View style={styles.page}>
      <Header {...buildHeaderProps({ headerTitle: title, headerLeft: <CloseButton /> })} />
      <View style={styles.page}>
        {isBusy || !error ? (
          <LoadingOverlay inProgress overlayColor={colors.transparent} />
        ) : error === 'ENTRY_DELETED' ? (
          <NullScreen type="deletedEntry" />
        ) : (
          <NullScreen type="connection" onRetry={onRetry} />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white } });
