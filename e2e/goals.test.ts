import { button, expect, test } from './fixtures';
import { enterClientProfile } from './people';

test("a trainer adds a goal in a client's account, and celebrates it once it is reached", async ({ page }) => {
  await enterClientProfile(page);
  await button(page, 'Open').click();
  await page.getByRole('tab', { name: 'Program' }).click();
  await button(page, '+ ADD NEW').click();
  await button(page, /^Fitness Goal/).click();
  await button(page, 'Add custom goal').click();
  await page.getByRole('textbox', { name: 'Name of goal' }).fill('Stand on my hands');
  await button(page, 'Add').click();

  await button(page, /^Stand on my hands/).click();
  const slider = page.getByRole('slider', { name: 'Stand on my hands' });
  const { width } = (await slider.boundingBox()) ?? { width: 0 };
  await slider.click({ position: { x: width - 4, y: 30 } });
  await expect(page.getByText('100%')).toBeVisible();
  await button(page, 'Update').click();
  await expect(page.getByText(/You just hit your goal!/)).toBeVisible();
  await button(page, 'Close').click();
  await expect(button(page, /^Run the harbour half marathon/)).toBeVisible();
  await expect(button(page, /^Stand on my hands/)).toBeHidden();
});
