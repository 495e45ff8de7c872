import { expect, test } from './fixtures';
import { fillSignIn } from './people';

for (const os of ['ios', 'android'])
  test(`the app starts on ${os}`, async ({ page }) => {
    await page.goto(`/?os=${os}`);
    await expect(page).toHaveTitle('Quellorand');
    await expect(page.getByRole('button', { name: 'Sign in' })).toBeVisible();
  });

test('without a connection the app says so, and goes on when it is back', async ({ page, context, service }) => {
  await page.goto('/');
  await fillSignIn(page, 'client');
  await context.setOffline(true);
  const signIn = page.getByRole('button', { name: 'Sign in' });
  await signIn.click();
  await expect(page.getByRole('alertdialog')).toContainText('connection');
  await page.getByRole('button', { name: 'OK' }).click();
  await expect(page.getByRole('textbox', { name: 'Email' })).toHaveValue('client@example.com');

  await context.setOffline(false);
  await signIn.click();
  await expect.poll(() => service.requests('user/login').map(({ status }) => status)).toEqual([200]);
});

test('a start that cannot fetch its first screens offers another try', async ({ page, context }) => {
  const firstScreens = /SplashScreen|LoginScreen/;
  await context.route(firstScreens, (route) => route.abort());
  await page.goto('/');
  const retry = page.getByRole('button', { name: 'Retry' });
  await expect(retry).toBeVisible();
  await context.unroute(firstScreens);
  await retry.click();
  await expect(page.getByRole('button', { name: 'Sign in' })).toBeVisible();
});
