import { button, expect, test, type Page } from './fixtures';
import { enter } from './people';

async function takePhoto(page: Page) {
  await button(page, 'TAKE NOW').click();
  await button(page, 'Take photo').click();
  await button(page, 'Use').click();
}

test('a client plans to take photos today, and takes them but for one pose, with a restart in between', async ({
  page,
}) => {
  await page.context().grantPermissions(['camera']);
  await enter(page, 'client');
  await button(page, 'Add').click();
  await button(page, 'PHOTOS').click();
  await expect(page.getByRole('heading', { name: 'Take Progress Photos' })).toBeVisible();
  await button(page, 'ADD PHOTOS').click();
  await button(page, 'OK. LET’S START…').click();
  await takePhoto(page);
  await expect(page.getByText('Side', { exact: true })).toBeVisible();
  // So late what was changed is stored.
  await page.waitForTimeout(1100);
  await page.reload();
  await expect(page.getByText('Side', { exact: true })).toBeVisible();
  await button(page, 'SKIP THIS POSE').click();
  await takePhoto(page);
  // The day before it waits beside it.
  await expect(page.getByRole('img', { name: /^Front, / }).first()).toBeVisible();
});

test('a client deletes the photos of a day', async ({ page }) => {
  await enter(page, 'client');
  await button(page, /^Photos/).click();
  const days = button(page, /^(Add )?Front, /);
  await expect(days).toHaveCount(4);
  await days.first().press('ArrowLeft');
  await button(page, 'Delete').click();
  await expect(days).toHaveCount(3);
  await days.first().click();
  await expect(days).toHaveCount(0);
  await button(page, 'Close').click();
  await expect(days).toHaveCount(3);
});
