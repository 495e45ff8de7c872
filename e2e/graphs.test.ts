import { button, expect, test } from './fixtures';
import { enter } from './people';

test('a client adds a heart rate to its graph, and goes on to other graphs and their entries', async ({
  page,
  service,
}) => {
  await enter(page, 'client');
  await button(page, /^Resting HR/).click();
  await page.getByRole('img', { name: /13 May 2026/ }).waitFor();
  // The day that both periods share is known, and stands for no other.
  service.fail('healthData/getList');
  await button(page, 'Previous').click();
  await button(page, 'RETRY').waitFor();
  service.calm();
  await button(page, 'RETRY').click();
  await expect(page.getByRole('img', { name: /15 Apr 2026/ })).toBeVisible();
  await button(page, 'Add').click();
  const rate = page.getByRole('textbox');
  await rate.fill('1000');
  await button(page, 'Save').click();
  await expect(page.getByText('Unable to save')).toBeVisible();
  await button(page, /^OK$/i).click();
  await rate.fill('48');
  await button(page, 'Save').click();
  await expect(page.getByText('48', { exact: true }).last()).toBeVisible();
  await expect(page.getByText('29 Apr 2026 - 13 May 2026')).toBeVisible();

  await button(page, 'Resting Heart Rate').click();
  await button(page, 'Body Measurements').click();
  await button(page, 'Neck').click();
  // The period that is shown can be chosen as well.
  await page.getByRole('radio', { name: '3 month' }).click();
  await button(page, /: 33 cm$/)
    .first()
    .click();
  await expect(page.getByText('BODY WEIGHT / COMPOSITION')).toBeVisible();
  await button(page, 'Back').click();
  await button(page, 'Got it!').click();
  await expect(button(page, 'Neck')).toBeVisible();
});
