import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { NullScreen } from '@/ui/components/nullscreen/NullScreen';
import { colors } from '@/ui/theme/colors';

interface Props {
  type: ComponentProps<typeof NullScreen>['type'];
  /** Nothing is said before it is certain. */
  isLoading: boolean;
  /** Given when it could not be loaded. */
  onRetry?: (() => void) | undefined;
}

/** In place of what a section has not. */
export function EmptySection({ type, isLoading, onRetry }: Props) {
  const failure = !isLoading && onRetry && { type: 'connection' as const, onRetry };
  return (
    <View style={styles.section}>
      <View aria-hidden={isLoading}>
        <NullScreen type={type} size="medium" {...failure} />
      </View>
      <LoadingOverlay inProgress={isLoading} overlayColor={colors.white} />
    </View>
  );
}

const styles = StyleSheet.create({ section: { paddingVertical: 8 } });
