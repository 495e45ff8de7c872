import { alerts } from '@/platform/alert/index.scripted';
import { links } from '@/platform/links/index.scripted';
import { makePhoneCall, openApp, openFacebook, openMap } from './openers';

beforeEach(() => {
  alerts.length = 0;
  links.opened.length = 0;
  links.unknown.clear();
});

test('a profile opens in its app, else on its page, and says so when nothing can show it', async () => {
  const [app, page] = ['fb://profile/iron%20temple', 'https://www.facebook.com/iron%20temple'];
  await openFacebook('iron temple');
  links.unknown.add(app);
  await openFacebook('iron temple');
  links.unknown.add(page);
  await openFacebook('iron temple');
  expect(links.opened).toEqual([app, page]);
  expect(alerts).toMatchObject([{ title: 'Could not open the link.' }]);
});

test('links carry numbers and names that people have written', async () => {
  await makePhoneCall('+1 604 555 0100');
  await openMap(49.28, -123.12, 'Gym @ Main (2nd & 3rd)');
  expect(links.opened).toEqual(['tel:+16045550100', 'maps:0,0?q=Gym%20@%20Main%20(2nd%20%26%203rd)@49.28,-123.12']);
});

test('a phone that cannot tell what opens a link shows its own words', async () => {
  jest.spyOn(links.unknown, 'has').mockImplementationOnce(() => {
    throw new Error('Not now');
  });
  await openApp('tel:1');
  expect(alerts).toMatchObject([{ title: 'Not now' }]);
});
