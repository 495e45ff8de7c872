/*
 * Ends a menu with a sign-out button and the version of the app. The button only opens a question:
 * logoutUser is dispatched when OK is pressed, while Cancel carries no action and leaves the user
 * signed in.
 */
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { logoutUser } from '@/base/account/actions';
import { appVersion } from '@/core/config';
import { showAlert } from '@/platform/alert';
import { Label } from '@/ui/components/Label';
import { MoreBottomButton } from '@/ui/components/MoreBottomButton';
import { dialogs } from '@/ui/texts/dialogs';
import { moreMenu } from '@/ui/texts/moreMenu';
import { colors } from '@/ui/theme/colors';

/** The end of a menu: the way out, and which app this is. */
export function MenuFooter() {
  const dispatch = useDispatch();
  const ask = () =>
    showAlert('Sign out?', 'Are you sure you wish to sign out?', [
      { text: dialogs.cancel, style: 'cancel' },
      { text: 'OK', onPress: () => dispatch(logoutUser()) },
    ]);
  return (
    <View style={styles.end}>
      <MoreBottomButton text={moreMenu.signOut} onPress={ask} />
      <Label style={styles.version}>{`Quellorand v.${appVersion}`}</Label>
    </View>
  );
}

const styles = StyleSheet.create({
  end: { paddingTop: 40 },
  version: { paddingVertical: 17, fontSize: 13, textAlign: 'center', color: colors.gray },
});
