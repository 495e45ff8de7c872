import { expect, test, type Page } from './fixtures';

const email = (page: Page) => page.getByLabel('Email', { exact: true });
const password = (page: Page) => page.getByLabel('Password', { exact: true });
const signIn = (page: Page) => page.getByRole('button', { name: 'SIGN IN' });

async function fill(page: Page, name: string) {
  await email(page).fill(`${name}@example.com`);
  await password(page).fill('training');
}

test('an e-mail of two businesses asks which one', async ({ page, service }) => {
  await page.goto('/');
  await fill(page, 'both');
  await expect(signIn(page)).toBeDisabled();
  // The keyboard's last key asks as well.
  await password(page).press('Enter');
  await expect(page.getByRole('alertdialog', { name: 'Please select a business' })).toBeVisible();
  await page.getByRole('button', { name: 'OK' }).click();

  await page.getByRole('button', { name: 'Select a business' }).click();
  await page.getByRole('radio', { name: 'Northpeak Performance' }).click();
  await page.getByRole('button', { name: 'Done' }).click();
  await expect(page.getByRole('button', { name: 'Northpeak Performance change' })).toBeVisible();
  await signIn(page).click();
  await expect.poll(() => service.requests('user/login')[0]?.body).toMatchObject({ groupId: 2 });
});

test('refused accounts are told why', async ({ page }) => {
  await page.goto('/');
  for (const [name, title] of [
    ['deactivated', 'Account deactivated.'],
    ['locked', 'Account locked.'],
    ['nobody', 'Sign-in failed.'],
  ] as const) {
    await fill(page, name);
    await signIn(page).click();
    await expect(page.getByRole('alertdialog', { name: title })).toBeVisible();
    await page.getByRole('button', { name: 'OK' }).click();
    await expect(signIn(page)).toBeFocused();
  }
});

test('nobody gets past new terms, and who disagrees is signed out, for good', async ({ page, context }) => {
  await page.goto('/');
  await fill(page, 'terms');
  await signIn(page).click();
  await expect(page.frameLocator('iframe').getByRole('heading', { name: 'Terms of service' })).toBeVisible();
  await page.goBack();
  // Offline all the same.
  await context.setOffline(true);
  await page.getByRole('button', { name: 'Disagree' }).click();
  await expect(signIn(page)).toBeVisible();
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
  await context.setOffline(false);
  await page.reload();
  await expect(signIn(page)).toBeVisible();
});

test('a link for a new password leads back to the sign-in', async ({ page }) => {
  await page.goto('/');
  await page.getByRole('button', { name: 'I forgot my password' }).click();
  const field = page.getByLabel('Enter your email address');
  await field.fill('ann');
  await page.getByRole('button', { name: 'FIND MY ACCOUNT' }).click();
  await expect(page.getByRole('alertdialog', { name: "Hmm... that's not an email." })).toBeVisible();
  await page.getByRole('button', { name: 'OK' }).click();

  await field.fill('client@example.com');
  await page.getByRole('button', { name: 'FIND MY ACCOUNT' }).click();
  await expect(page.getByRole('alertdialog', { name: 'Password reset link sent.' })).toBeVisible();
  await page.getByRole('button', { name: 'OK' }).click();
  await expect(signIn(page)).toBeEnabled();
});

test('who agrees with new terms is set up, and only then hears of live events', async ({ page, service }) => {
  const channels: string[] = [];
  page.on('websocket', (socket) => channels.push(...(socket.url().match(/accessToken/) ?? [])));
  await page.goto('/');
  await fill(page, 'terms');
  await signIn(page).click();
  const agree = page.getByRole('button', { name: 'Agree', exact: true });
  await expect(agree).toBeVisible();
  // Who starts the app anew meanwhile has not been set up yet, either.
  await page.reload();
  await expect(agree).toBeVisible();
  expect(channels).toEqual([]);
  await agree.click();
  await expect(page.getByText('Setting up')).toBeVisible();
  // A token that runs out is renewed unnoticed.
  service.expireTokens();
  await expect(page.getByRole('button', { name: 'SKIP WATCHING' })).toBeVisible();
  await expect.poll(() => service.requests('oAuth2/token').map(({ status }) => status)).toContain(200);
  await expect.poll(() => channels).not.toEqual([]);
});

test("the partner's members and employees sign in with accounts of its own", async ({ page, service }) => {
  await page.goto('/?edition=QRVA_ENTERPRISE&app=com.quellorand.olvendar');
  const withPartner = page.getByRole('button', { name: 'Sync with Olvendar App' });
  await expect(withPartner).toBeVisible();
  await page.getByRole('radio', { name: 'Trainer' }).click();
  await expect(withPartner).toBeHidden();
  await page.getByLabel('Employee Number').fill('102');
  await password(page).fill('training');
  await page.getByRole('button', { name: 'Sign In' }).click();
  await expect(page.getByText('Setting up')).toBeVisible();
  expect(service.requests('user/login')[0]?.body).toMatchObject({
    email: '102',
    mode: 'externalEmployee',
    appCode: 'com.quellorand.olvendar',
  });
  expect(service.requests('group/getList')).toEqual([]);
});
