import { StyleSheet, View } from 'react-native';
import { NullScreen, type NullScreenType } from '@/ui/components/nullscreen/NullScreen';
import { colors } from '@/ui/theme/colors';

interface Props {
  type: NullScreenType;
  title: string;
}

/** Stands in a tab until its screen is built. */
export const TabPlaceholder = (props: Props) => (
  <View style={styles.page}>
    <NullScreen {...props} text="This page is not in the app yet." />
  </View>
);

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white } });
