import { expect, test, type Page } from './fixtures';
import { signIn } from './people';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const offline = (page: Page) => page.getByRole('alertdialog', { name: 'Please check your internet connection' });

test('a new client is led to the main screen, and only once', async ({ page, context, service }) => {
  await signIn(page, 'new');
  await expect(page.getByText('Setting up Harbour Strength')).toBeVisible();
  await expect(page.getByRole('progressbar', { name: 'Setting up' })).toBeVisible();
  await button(page, 'SKIP WATCHING').click();

  await expect(button(page, 'TAKE PROFILE PIC')).toBeVisible();
  await context.setOffline(true);
  await button(page, 'Skip this for now').click();
  await offline(page).getByRole('button', { name: 'OK' }).click();
  await context.setOffline(false);
  await button(page, 'Skip this for now').click();
  await expect(button(page, 'TURN ON NOTIFICATIONS')).toBeVisible();
  await button(page, 'Skip this for now').click();
  await button(page, 'TURN OFF EMAILS').click();

  await expect(page.getByText('Let’s show you how to use this app')).toBeVisible();
  await button(page, 'Skip this for now').click();
  await expect(page.getByRole('tab', { name: 'Dash' })).toBeVisible();
  expect(service.data.account(202)?.settings).toMatchObject({ hasMobileSetup: true, email: { newMessage: false } });

  // Nothing lies below the main screen: the phone closes the app.
  await page.goBack();
  await expect(page).toHaveURL('about:blank');
  await page.goto('/');
  await expect(page.getByRole('tab', { name: 'Dash' })).toBeVisible();
  expect(service.requests('user/setup')).toHaveLength(1);
});

test('without the first data nobody is signed in', async ({ page, service }) => {
  service.fail('group/getSettings');
  await signIn(page, 'client');
  await expect(page.getByText('Setting up')).toBeVisible();
  await expect(button(page, 'SIGN IN')).toBeVisible();
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
  await page.reload();
  await expect(button(page, 'SIGN IN')).toBeVisible();
});
