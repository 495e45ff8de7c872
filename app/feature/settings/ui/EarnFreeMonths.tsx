/*
 * Draws the page on which a trainer sends a referral code through one of several channels. The
 * code comes from the signed-in user's profile; the credit is asked for on opening and shown from
 * the store. A press hands the channel and the code to refer, which does the sending and tells of
 * failures. Icons, grounds and labels are looked up by channel, so a new channel needs an entry in
 * each.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import * as User from '@/base/account/selectors';
import type { ScreenProps } from '@/navigation/model';
import { Icon } from '@/platform/icon';
import { Label } from '@/ui/components/Label';
import { Touchable } from '@/ui/components/Touchable';
import { imageTable } from '@/ui/media/imageTable';
import { useAppSelector } from '@/ui/store';
import { moreMenu } from '@/ui/texts/moreMenu';
import { socialMedia as texts } from '@/ui/texts/support';
import { colors } from '@/ui/theme/colors';
import { getReferralCredit } from '../actions';
import { refer, type ReferralChannel } from '../referral';
import { SettingsPage } from './SettingsPage';

const icons = imageTable({
  messenger: require('./images/referral/messenger.png'),
  facebook: require('./images/referral/facebook.png'),
  twitter: require('./images/referral/twitter.png'),
  whatsapp: require('./images/referral/whatsapp.png'),
  sms: require('./images/referral/sms.png'),
  mailto: require('./images/referral/email.png'),
  copy: require('./images/referral/copy.png'),
});
/**
 * The theme names this colour fbMessenger, while the channel is called messenger; the rest keep
 * their names. Mail and copying share the e-mail colour.
 */
const { fbMessenger: messenger, email, ...others } = colors.socialMedia;
const GROUNDS = { ...others, messenger, mailto: email, copy: email };

/**
 * Each inner list is one line of buttons that share its width evenly. Its first channel serves as
 * the React key, so no two may begin alike.
 */
const ROWS: ReferralChannel[][] = [['messenger'], ['facebook'], ['twitter'], ['whatsapp'], ['sms'], ['mailto', 'copy']];

/**
 * Undefined means that the credit is not known yet, so nothing is shown rather than a false zero.
 * A credit of 25 reads "$25 earned", and 0 gives the encouragement.
 */
function Credit({ credit }: { credit: number | undefined }) {
  if (credit === undefined) return null;
  if (credit > 0) return <Label style={styles.credit}>{`$${credit} earned`}</Label>;
  return (
    <View>
      <Label style={styles.credit}>No credits earned yet.</Label>
      <Label style={styles.hint}>{'Your next year could be free!\nStart earning now.'}</Label>
    </View>
  );
}

/** A trainer refers other trainers, and sees what that has earned. */
export default function EarnFreeMonths({ params }: ScreenProps<'EarnFreeMonths'>) {
  const dispatch = useDispatch();
  // The id is passed so that the code is that of the signed-in user, whichever account is open.
  const code = useAppSelector((state) => User.profile(state, User.signedInId(state)).referralCode);
  const credit = useAppSelector((state) => state.userProfile.credit);
  const groupId = useAppSelector((state) => state.user.groupID);
  useEffect(() => {
    // Without a group there is nothing to ask for; the effect runs again once the id is there.
    if (groupId) dispatch(getReferralCredit({ groupId }));
  }, [dispatch, groupId]);
  return (
    <SettingsPage title={params.title ?? moreMenu.earnFreeMonths} isCentered>
      <View style={styles.content}>
        <Label style={styles.title}>{texts.title}</Label>
        {ROWS.map((row) => (
          <View key={row[0]} style={styles.row}>
            {row.map((channel) => (
              <Touchable
                key={channel}
                // Without the code the link would refer nobody.
                disabled={!code}
                onPress={() => code && void refer(channel, code)}
                style={[styles.button, { backgroundColor: GROUNDS[channel] }, !code && styles.disabled]}
              >
                <Icon source={icons[channel]} color={colors.white} style={styles.icon} />
                <Label style={styles.label}>{texts[channel]}</Label>
              </Touchable>
            ))}
          </View>
        ))}
        <Credit credit={credit} />
      </View>
    </SettingsPage>
  );
}

const styles = StyleSheet.create({
  content: { gap: 12, padding: 24 },
  title: { marginBottom: 12, fontSize: 17, lineHeight: 24, textAlign: 'center', color: colors.dark },
  row: { flexDirection: 'row', gap: 12 },
  button: {
    flex: 1,
    height: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderRadius: 24,
    overflow: 'hidden',
  },
  disabled: { opacity: 0.5 },
  icon: { width: 24, height: 24 },
  label: { fontSize: 16, fontWeight: 'bold', color: colors.white },
  credit: { marginTop: 12, fontSize: 20, lineHeight: 26, fontWeight: 'bold', textAlign: 'center', color: colors.dark },
  hint: { marginTop: 4, fontSize: 15, lineHeight: 20, textAlign: 'center', color: colors.gray },
});
