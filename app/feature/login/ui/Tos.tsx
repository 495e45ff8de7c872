import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch } from 'react-redux';
import { tosLink } from '@/core/config';
import type { ScreenProps } from '@/navigation/model';
import { WebPage } from '@/platform/webPage';
import { ListDivider } from '@/ui/components/list/ListParts';
import { TextButton } from '@/ui/components/TextButton';
import { useBackButton } from '@/ui/components/useBackButton';
import { colors } from '@/ui/theme/colors';
import { logoutUser } from '@/base/account/actions';
import { confirmTos } from '../actions';

/** The terms: to be accepted, or the user is signed out. */
export default function Tos({ params: { fromResume = false } }: ScreenProps<'Tos'>) {
  const dispatch = useDispatch();
  // No way leads past them.
  useBackButton(() => {});
  const { top, bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.page, { paddingTop: top, paddingBottom: bottom }]}>
      <WebPage uri={tosLink} title="Terms of service" />
      <ListDivider />
      <View style={styles.panel}>
        <TextButton {...button} text="Disagree" onPress={() => dispatch(logoutUser())} />
        <TextButton {...button} text="Agree" textWeight="bold" onPress={() => dispatch(confirmTos(fromResume))} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.gray5 },
  panel: {
    height: 60,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 25,
    backgroundColor: colors.gray5,
  },
  text: { letterSpacing: -0.7 },
});
const button = { textSize: 22, textColor: colors.lightBlue, textWeight: 'normal', style: styles.text } as const;
