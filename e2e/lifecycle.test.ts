import { expect, test, type Page } from './fixtures';
import { signIn } from './people';

const signInButton = (page: Page) => page.getByRole('button', { name: 'Sign in' });
const mainScreen = (page: Page) => page.getByRole('tab', { name: 'Dash' });
const lastStep = (page: Page) => page.getByRole('button', { name: 'TURN ON NOTIFICATIONS' });

test.beforeEach(async ({ page }) => {
  await signIn(page, 'client');
  await expect(lastStep(page)).toBeVisible();
});

/** An error that nothing in the app catches. */
async function crash(page: Page) {
  const restart = page.waitForEvent('load');
  await page.evaluate(() => dispatchEvent(new ErrorEvent('error', { error: new Error('Crash') })));
  await restart;
}

test('a state that keeps crashing the app is thrown away, but not the sign-in', async ({ page, service }) => {
  for (let i = 0; i < 3; i++) {
    await crash(page);
    await expect(mainScreen(page)).toBeVisible();
  }
  await crash(page);
  await expect(page.getByText('Setting up Harbour Strength')).toBeVisible();
  expect(service.requests('user/login')).toHaveLength(1);
});

test('an expired sign-in is renewed unseen, a refused one asks for the password', async ({ page, service }) => {
  // The app is left first: a request still under way would renew the sign-in, too, and its answer would be lost.
  await page.goto('/favicon.ico');
  service.expireTokens();
  await page.goto('/');
  await expect(mainScreen(page)).toBeVisible();
  await expect.poll(() => service.requests('oAuth2/token').map(({ status }) => status)).toEqual([200]);
  // It may leave before the renewal, and be refused at first, or after it.
  await expect.poll(() => service.requests('user/tOSCheck')[0]?.status).toBe(200);

  service.expireTokens();
  service.refuseRefresh();
  await page.reload();
  await expect(signInButton(page)).toBeVisible();
  await page.reload();
  await expect(signInButton(page)).toBeVisible();
});
