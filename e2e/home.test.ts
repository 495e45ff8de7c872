import { button, expect, test, type Page } from './fixtures';
import { enter } from './people';

const tab = (page: Page, name: string | RegExp) => page.getByRole('tab', { name });

async function addWalk(page: Page) {
  await button(page, 'Add').click();
  await button(page, 'ACTIVITY').click();
  await button(page, 'Walk').click();
}

test('a client walks through the tabs, adds a walk and signs out, which leaves no trace', async ({
  page,
  context,
  service,
}) => {
  const stored = async () => JSON.stringify(await context.storageState({ indexedDB: true }));
  const email = 'client@example.com';
  const profile = service.data.accountOf(email)?.profile;
  const traces = [email, `${profile?.firstName}`, `${profile?.lastName}`];
  await enter(page, 'client');
  for (const name of ['Program', 'Calendar', 'Messenger', 'More', 'Dash']) {
    await tab(page, new RegExp(`^${name}`)).click();
    await expect(page.getByRole('heading', { level: 1, name, exact: true })).toBeVisible();
  }
  await button(page, 'Add').click();
  // Neither keys nor touches reach what the menu covers.
  await tab(page, 'More').focus();
  await expect(tab(page, 'More')).not.toBeFocused();
  await button(page, 'Close menu').last().click();
  await addWalk(page);
  const walks = () => service.data.cardio.rows.filter(({ exerciseID, userID }) => exerciseID === 136 && userID === 201);
  await expect.poll(walks).toHaveLength(1);
  // What was added opens.
  await button(page, 'Close').click();
  await expect(button(page, 'ACTIVITY')).toBeHidden();

  // A restart begins on the first tab.
  await tab(page, 'More').click();
  await page.reload();
  await expect(tab(page, /^Dash/)).toHaveAttribute('aria-selected', 'true');
  await tab(page, 'More').click();
  const before = await stored();
  expect(traces.filter((trace) => !before.includes(trace))).toEqual([]);
  // A touch right after the page was scrolled to it may count as a part of the scrolling.
  await button(page, 'Sign out').press('Enter');
  await button(page, 'OK').click();
  await expect(page.getByLabel('Email', { exact: true })).toBeVisible();
  await expect(page.getByRole('tablist')).toHaveCount(0);
  await expect
    .poll(async () => {
      const after = await stored();
      return traces.filter((trace) => after.includes(trace));
    })
    .toEqual([]);
});

test('without the service the app says so and can be used; with it back it goes on', async ({
  page,
  service,
  baseURL,
}) => {
  await enter(page, 'client');
  await expect(button(page, 'Add')).toBeVisible();
  service.server.close();
  service.server.closeAllConnections();
  await addWalk(page);
  await page.getByRole('alertdialog', { name: 'Unable to add' }).getByRole('button', { name: 'OK' }).click();
  // The code of this screen was not needed before.
  await page.getByRole('button', { name: /^Notifications/ }).click();
  await expect(page.getByText('Unable to load').filter({ visible: true })).toHaveCount(1);
  await button(page, 'Back').click();
  await tab(page, 'Calendar').click();
  await expect(page.getByRole('heading', { level: 1, name: 'Calendar' })).toBeVisible();

  await service.listen(Number(new URL(baseURL ?? '').port));
  await addWalk(page);
  await expect.poll(() => service.requests('dailyCardio/add')).toHaveLength(1);
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
});

test('keys open a page and leave it, and go on where they were', async ({ page }) => {
  await enter(page, 'client');
  await tab(page, 'More').click();
  await button(page, 'Units').press('Enter');
  await expect(button(page, 'Back')).toBeVisible();
  await page.keyboard.press('Tab');
  await expect(button(page, 'Back')).toBeFocused();
  await page.keyboard.press('Escape');
  await expect(button(page, 'Units')).toBeFocused();

  // From a field the first one only leaves the field.
  await button(page, 'My Profile').press('Enter');
  await button(page, 'Edit').press('Enter');
  const field = page.getByRole('textbox', { name: 'Skype' });
  await field.press('Escape');
  await expect(field).not.toBeFocused();
  await page.keyboard.press('Escape');
  await expect(button(page, 'Edit')).toBeFocused();
});
