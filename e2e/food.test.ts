import { button, expect, test } from './fixtures';
import { enter } from './people';

test('a client reads what they ate yesterday, meal by meal, and how it went over two weeks', async ({ page }) => {
  await enter(page, 'client');
  await button(page, 'Previous day').click();
  await expect(page.getByRole('img', { name: /^[1-9]\d* % of 2,000 cal/ })).toBeVisible();
  await page.getByText(/your daily nutrition goal/).click();
  await expect(page.getByText('Synced from MyFitnessPal')).toBeVisible();
  await expect(page.getByRole('img', { name: 'Protein 25%, Fat 30%, Carbs 45%' })).toBeVisible();
  await page.getByRole('slider', { name: 'Page' }).press('ArrowRight');
  await expect(page.getByText('Porridge with berries')).toBeInViewport();
  await button(page, 'Close').click();

  await page.getByText('Caloric Intake').click();
  await expect(page.getByText('Current Goal: 2000')).toBeVisible();
  await expect(page.getByRole('img', { name: 'Macro Distribution' })).toBeAttached();
});
