import { button, expect, test, type Page } from './fixtures';
import { restart, signIn } from './people';

async function skipOfflineFirst(page: Page) {
  const skip = button(page, 'Skip this for now');
  await page.context().setOffline(true);
  await skip.click();
  const alert = page.getByRole('alertdialog', { name: 'Please check your internet connection' });
  await alert.getByRole('button', { name: 'OK' }).click();
  await page.context().setOffline(false);
  await skip.click();
}

async function choosePicture(page: Page) {
  const asked = page.waitForEvent('filechooser');
  await button(page, 'TAKE PROFILE PIC').click();
  await button(page, 'Pick From Library').click();
  await (await asked).setFiles('service/media/portrait-05.jpg');
}
async function cutPicture(page: Page) {
  await button(page, 'Use').click();
  await page.getByRole('slider', { name: 'Zoom' }).fill('2');
  await button(page, 'Choose').click();
}

test('a new client is led to the main screen, and only once', async ({ page, service }) => {
  // The steps come and go at their own pace.
  test.slow();
  await signIn(page, 'new');
  await expect(page.getByText('Setting up Harbour Strength')).toBeVisible();
  await expect(page.getByRole('progressbar', { name: 'Setting up' })).toBeVisible();
  await button(page, 'SKIP WATCHING').click();

  await choosePicture(page);
  await cutPicture(page);
  await expect(button(page, 'TURN ON NOTIFICATIONS')).toBeVisible();
  await expect.poll(() => service.data.account(202)?.profile.profileIconVersion).toBe(1);
  await skipOfflineFirst(page);
  await button(page, 'TURN OFF EMAILS').click();

  await expect(page.getByText('Let’s show you how to use this app')).toBeVisible();
  await skipOfflineFirst(page);
  await expect(page.getByRole('tab', { name: 'Dash' })).toBeVisible();
  expect(service.data.account(202)?.settings).toMatchObject({ hasMobileSetup: true, email: { newMessage: false } });

  // Nothing lies below the main screen: the phone closes the app.
  await page.goBack();
  await expect(page).toHaveURL('about:blank');
  await page.goto('/');
  await expect(page.getByRole('tab', { name: 'Dash' })).toBeVisible();
  expect(service.requests('user/setup')).toHaveLength(1);
});

test('a profile picture leads on to the next step, also when the phone has ended the app over it', async ({
  page,
  service,
}) => {
  test.slow();
  await signIn(page, 'new');
  await button(page, 'SKIP WATCHING').click();
  await choosePicture(page);
  await restart(page, 'ImageCropper');
  service.delay('file/upload', 5000);
  await cutPicture(page);
  await button(page, 'SKIP WATCHING').click();
  await expect(button(page, 'TAKE PROFILE PIC')).toBeVisible();
  await expect(button(page, 'TURN ON NOTIFICATIONS')).toBeVisible();
});

test('the first calendar comes in the user’s own units', async ({ page, service }) => {
  await signIn(page, 'imperial');
  await expect.poll(() => service.requests('calendar/getList')).not.toHaveLength(0);
  expect(service.requests('calendar/getList').at(-1)?.body).toMatchObject({ unitDistance: 'miles', unitWeight: 'lbs' });
});

test('without the first data nobody is signed in', async ({ page, service }) => {
  service.fail('group/getSettings');
  await signIn(page, 'client');
  const alert = page.getByRole('alertdialog', { name: 'Unable to set up your app' });
  await alert.getByRole('button', { name: 'Retry' }).click();
  await expect.poll(() => service.requests('group/getSettings')).toHaveLength(2);
  await alert.getByRole('button', { name: 'Sign out' }).click();
  await expect(button(page, 'SIGN IN')).toBeVisible();
  await page.reload();
  await expect(button(page, 'SIGN IN')).toBeVisible();
});
