import { drag } from './drag';
import { button, expect, test } from './fixtures';
import { enter } from './people';

test.beforeEach(async ({ page }) => enter(page, 'client'));

test('a client puts a tile away, and it stays away', async ({ page, service }) => {
  const sleep = button(page, /^Sleep/);
  await expect(sleep).toContainText('hrs');
  await button(page, 'Choose tiles').click();
  await drag(page, 'Move Sleep', 0, 480);
  await button(page, 'Save').click();
  await expect(sleep).toHaveCount(0);
  await expect(button(page, /^Steps/)).toBeVisible();
  await expect.poll(() => service.data.dashboardTiles.get(201)).toBeDefined();
  expect(service.data.dashboardTiles.get(201)).not.toContainEqual({ type: 'sleep' });
  await page.reload();
  await expect(button(page, /^Steps/)).toContainText('steps');
  await expect(sleep).toHaveCount(0);
});

test('a swipe shows what else can be done with an item, and opens nothing', async ({ page }) => {
  const row = button(page, /^Body Stats/);
  // The hint has shown it on another row.
  await expect(button(page, 'Delete')).toHaveCount(0);
  await drag(page, /^Body Stats/, -120, 0);
  await button(page, 'Delete').click();
  await expect(row).toHaveCount(0);
});

test('a new weight shows on its tile when its screen closes', async ({ page, service }) => {
  // That something has changed may be known only then.
  service.delay('calendar/getList', 2000);
  await button(page, /^Body Stats/).click();
  await button(page, 'Edit').click();
  await page.getByRole('textbox', { name: 'Body Weight' }).fill('65.3');
  await button(page, 'Save').click();
  await expect(button(page, 'Body Weight 65.3 kg')).toBeVisible();
  await button(page, 'Close').click();
  await expect(button(page, /^Body Weight Today/)).toContainText('65.3');
});

test('who scrolls to the end sees older achievements', async ({ page }) => {
  await page.getByText('MY ACHIEVEMENTS').hover();
  await expect(async () => {
    await page.mouse.wheel(0, 2000);
    await expect(button(page, /1st workout ever!/)).toBeVisible({ timeout: 500 });
  }).toPass();
  await button(page, /^Hit your goal!/)
    .last()
    .click();
  await expect(page.getByRole('alertdialog', { name: 'You accomplished this goal.' })).toBeVisible();
});
