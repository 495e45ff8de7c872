import { button, expect, test } from './fixtures';
import { enter } from './people';

test('the owner reads what clients of all locations have done, and opens a workout from its sentence', async ({
  page,
}) => {
  await enter(page, 'owner');
  await button(page, 'FILTER BY').click();
  await page.getByText('All Locations').click();
  await button(page, 'Back').click();
  await expect(page.getByText('signed in for the first time and completed their app setup.').first()).toBeVisible();
  await page.getByRole('link', { name: 'Lower Body Strength', exact: true }).first().click();
  await expect(page.getByRole('heading', { name: 'Lower Body Strength' }).last()).toBeVisible();
});
