import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '../../theme/colors';
import { NullScreen } from '../nullscreen/NullScreen';
import { useHasFailed } from '../useHasFailed';
import { LoadingOverlay } from './LoadingOverlay';

interface Props {
  isLoaded: boolean;
  isLoading: boolean;
  onRetry: () => void;
  children: ReactNode;
}

/** Shows what was loaded, also while it loads anew. Before, it says that it loads, or that this failed. */
export function FirstLoad({ isLoaded, isLoading, onRetry, children }: Props) {
  const hasFailed = useHasFailed(isLoaded, isLoading);
  if (isLoaded) return children;
  return (
    <View style={styles.page}>
      {hasFailed && <NullScreen onRetry={onRetry} />}
      <LoadingOverlay inProgress={isLoading} overlayColor={colors.transparent} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
