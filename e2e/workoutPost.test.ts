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
  await button(page, 'Confetti 1').click();
  await expect(button(page, 'Confetti 1')).toBeHidden();
  await expect(button(page, 'Thumbs up 2')).toBeVisible();
});
