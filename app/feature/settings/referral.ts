/*
 * Sends a trainer's referral link out through the chosen channel. A copy lands on the clipboard;
 * Facebook goes through the sharing module, and the others open an address of their app with the
 * text or link filled in. What cannot be opened, or throws on the way, ends in one alert.
 */
import { setClipboard } from '@/platform/clipboard';
import { canOpenLink, openLink } from '@/platform/links';
import { showAlert } from '@/platform/alert';
import { os } from '@/platform/os';
import { sharing } from '@/platform/sharing';
import { serverConfig } from '@/api/serverConfig';
import { commonAlerts } from '@/ui/components/dialog/commonAlerts';
import { socialMedia as texts } from '@/ui/texts/support';

/** Through which a trainer refers others. */
export type ReferralChannel = 'messenger' | 'facebook' | 'twitter' | 'whatsapp' | 'sms' | 'mailto' | 'copy';

const referralLink = (code: string) => `http://${serverConfig.domainUrl}?uref=${encodeURIComponent(code)}`;

export async function refer(channel: ReferralChannel, code: string): Promise<void> {
  const link = referralLink(code);
  const message = `${texts.message}: ${link}`;
  if (channel === 'copy') {
    setClipboard(message);
    return showAlert('Copied to Clipboard');
  }
  // The link inside the message is encoded a second time, so a code K&7 travels as K%25267, and
  // one decoding on the other side gives the link back whole.
  const body = encodeURIComponent(message);
  const composers = {
    messenger: `fb-messenger://share?link=${encodeURIComponent(link)}`,
    twitter: `twitter://post?message=${body}`,
    whatsapp: `whatsapp://send?text=${body}`,
    sms: `sms:${os === 'ios' ? '&' : '?'}body=${body}`,
    mailto: `mailto:?subject=&body=${body}`,
  };
  try {
    // The await keeps a rejection inside the try; a bare return would hand it to the caller with
    // no alert.
    if (channel === 'facebook') return await sharing.sendLink(link, texts.message);
    if (await canOpenLink(composers[channel])) return await openLink(composers[channel]);
  } catch {
    // Told below like an app that is missing.
  }
  commonAlerts.notInstalledAlert();
}
