import { button, expect, test } from './fixtures';
import { enter } from './people';

test('a client plans to take photos today, and deletes those of a day', async ({ page }) => {
  await enter(page, 'client');
  await button(page, 'Add').click();
  await button(page, 'PHOTOS').click();
  await expect(page.getByRole('heading', { name: 'Take Progress Photos' })).toBeVisible();
  await expect(button(page, 'ADD PHOTOS')).toBeVisible();
  await button(page, 'Close').click();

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
