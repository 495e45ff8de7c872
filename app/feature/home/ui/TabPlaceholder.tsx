import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { NullScreen, type NullScreenType } from '@/ui/components/nullscreen/NullScreen';
import { moreMenu } from '@/ui/texts/moreMenu';
import { colors } from '@/ui/theme/colors';
import { logoutUser } from '@/base/account/actions';

interface Props {
  type: NullScreenType;
  title: string;
  onRetry?: () => void;
  retryText?: string;
}

/** Stands in a tab until its screen is built. */
export const TabPlaceholder = (props: Props) => (
  <View style={styles.page}>
    <NullScreen {...props} text="This page is not in the app yet." />
  </View>
);

export function MorePlaceholder() {
  const dispatch = useDispatch();
  return (
    <TabPlaceholder type="session" title="More" onRetry={() => dispatch(logoutUser())} retryText={moreMenu.signOut} />
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white } });
