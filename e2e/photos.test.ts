import { button, expect, test, type Page } from './fixtures';
import { enter } from './people';

async function takePhoto(page: Page) {
  await button(page, 'TAKE NOW').click();
  await button(page, 'Take photo').click();
  await button(page, 'Use').click();
}

test('a client takes photos today, leaves out a pose, and deletes those of an earlier day', async ({ page }) => {
  await page.context().grantPermissions(['camera']);
  await enter(page, 'client');
  await button(page, 'Add').click();
  await button(page, 'PHOTOS').click();
  await expect(page.getByRole('heading', { name: 'Take Progress Photos' })).toBeVisible();
  await button(page, 'ADD PHOTOS').click();
  await button(page, 'OK. LET’S START…').click();
  await takePhoto(page);
  await button(page, 'SKIP THIS POSE').click();
  await takePhoto(page);
  await expect(page.getByRole('img', { name: /^Front, / }).first()).toBeVisible();
  await button(page, 'Close').click();

  await button(page, /^Photos/).click();
  const days = button(page, /^(Add )?Front, /);
  await expect(days).toHaveCount(5);
  await expect(button(page, /^Add Side, /)).toHaveCount(1);
  await days.nth(1).press('ArrowLeft');
  await button(page, 'Delete').click();
  await expect(days).toHaveCount(4);
  await days.first().click();
  await expect(days).toHaveCount(0);
  await button(page, 'Close').click();
  await expect(days).toHaveCount(4);
});
