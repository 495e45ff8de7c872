import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIsBusy } from '@/base/busy/useIsBusy';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { BackButton } from '@/navigation/bar/items';
import { LoadingOverlay } from '@/ui/components/loading/LoadingOverlay';
import { colors } from '@/ui/theme/colors';
import { busyLinking } from '../model';

interface Props {
  title?: string;
  /** In place of just going back. */
  onBack?: () => void;
  children: ReactNode;
}

/** The screen of a service outside of the app. */
export const ServicePage = ({ title = '', onBack, children }: Props) => (
  <View style={styles.page}>
    <Header
      {...buildHeaderProps({ headerTitle: title, headerLeft: <BackButton {...(onBack && { onPress: onBack })} /> })}
    />
    {children}
    <LoadingOverlay inProgress={useIsBusy(busyLinking)} />
  </View>
);

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white } });
