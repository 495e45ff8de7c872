import { expect, test } from './fixtures';
import { enter, fillSignIn, signInToMain } from './people';

for (const os of ['ios', 'android'])
  test(`the app starts on ${os}`, async ({ page }) => {
    await page.goto(`/?os=${os}`);
    await expect(page).toHaveTitle('Quellorand');
    await expect(page.getByRole('button', { name: 'Sign in' })).toBeVisible();
  });

test('without a connection the app says so, and goes on when it is back', async ({ page, context, service }) => {
  // A browser fetches the code behind the screens only after the first drawing. This is the last that it asks for.
  const isRunning = page.waitForRequest(/\/service\/push/);
  await page.goto('/');
  await fillSignIn(page, 'client');
  await isRunning;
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

test('a screen whose code cannot be fetched offers another try', async ({ page, context }) => {
  await context.route(/ForgotPassword/, (route) => route.abort());
  await page.goto('/');
  await page.getByRole('button', { name: 'I forgot my password' }).click();
  const retry = page.getByRole('button', { name: 'Retry' });
  await expect(retry).toBeVisible();
  await context.unroute(/ForgotPassword/);
  await retry.click();
  await expect(page.getByRole('button', { name: 'FIND MY ACCOUNT' })).toBeVisible();
});

for (const person of ['client', 'trainer', 'owner'] as const)
  test(`the first screens of a ${person} bear taps before all of the app is there`, async ({ page, context }) => {
    await enter(page, person);
    await context.route(/\/logic-/, (route) => route.abort());
    await page.reload();
    const tabs = page.getByRole('tab');
    await expect(tabs.first()).toBeVisible();
    const names = await tabs.allTextContents();
    for (const [index] of names.entries()) await tabs.nth(index).click();
    await tabs.first().click();
    await expect(tabs).toHaveCount(names.length);
    expect(await page.evaluate(() => localStorage.getItem('@crashTrackingCount'))).toBeNull();
  });

test('with a full storage people can sign in, and stay so', async ({ page }) => {
  await page.goto('/');
  await page.evaluate(() => {
    const stored = (length: number) => JSON.stringify({ old: 'x'.repeat(length), _persist: { version: 1 } });
    // As much as fits, to the last character.
    let length = 0;
    for (let step = 2 ** 22; step >= 1; step /= 2) {
      try {
        localStorage.setItem('persist:calendar', stored(length + step));
        length += step;
      } catch {
        // Half as much, then.
      }
    }
  });
  await signInToMain(page, 'trainer');
  await page.reload();
  await expect(page.getByRole('tablist')).toBeVisible();
});
