import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { buildHeaderProps, Header } from '@/navigation/bar/Header';
import { BackButton } from '@/navigation/bar/items';
import { colors } from '@/ui/theme/colors';

/** The screen of a service outside of the app. */
export const ServicePage = ({ title = '', children }: { title?: string; children: ReactNode }) => (
  <View style={styles.page}>
    <Header {...buildHeaderProps({ headerTitle: title, headerLeft: <BackButton /> })} />
    {children}
  </View>
);

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white } });
