/*
 * Runs referrals against scripted platform modules, which record the alerts, the clipboard and the
 * links opened, and checks the text that goes out and what the trainer is told.
 */
import { alerts } from '@/platform/alert/index.scripted';
import { clipboard } from '@/platform/clipboard/index.scripted';
import { links } from '@/platform/links/index.scripted';
import { refer } from './referral';

test('a referral carries the link of the trainer, and tells once when its app is missing', async () => {
  await refer('whatsapp', 'K7');
  // The app on the other side reads the whole text out of the address.
  const [, text = ''] = links.opened[0]?.split('whatsapp://send?text=') ?? [];
  expect(text).not.toMatch(/[ &?#]/);
  expect(decodeURIComponent(text)).toMatch(/^I’m using .*: http:.*\?uref=K7$/);
  // The address that just opened now counts as unknown, so the same referral fails the second
  // time.
  links.unknown.add(links.opened[0] ?? '');
  await refer('whatsapp', 'K7');
  await refer('facebook', 'K7');
  await refer('copy', 'K7');
  expect(alerts.map(({ title }) => title)).toEqual([
    'Could not open the app',
    'Could not open the app',
    'Copied to Clipboard',
  ]);
});

test('a code with signs of an address keeps its link whole', async () => {
  await refer('copy', 'K&7');
  expect(clipboard.text).toMatch(/\?uref=K%267$/);
});
