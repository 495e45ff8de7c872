import { button, expect, test } from './fixtures';
import { enter } from './people';

test('a client can start the workout of the day from the group, and reacts to its post', async ({ page }) => {
  await enter(page, 'client');
  await button(page, 'Harbour Runners').click();
  await expect(page.getByText('WORKOUT OF THE DAY', { exact: true })).toBeVisible();
  await expect(button(page, 'START')).toBeVisible();

  // There are two kinds of reactions: with a third one they share a pill.
  await button(page, 'Add a reaction').last().click();
  await page.getByRole('menuitem', { name: 'Confetti' }).click();
  const own = page.getByRole('checkbox', { name: 'Confetti 1' });
  await own.click();
  await expect(own).toBeHidden();
  await expect(page.getByRole('checkbox', { name: 'Thumbs up 2' })).toBeVisible();
});
