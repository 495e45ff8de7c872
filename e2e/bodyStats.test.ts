import type { Locator } from '@playwright/test';
import { button, expect, test } from './fixtures';
import { enter } from './people';

test('a client enters a weight, comes back to it after a restart, and hits a goal with it', async ({
  page,
  service,
}) => {
  const { clock, health } = service.data;
  await enter(page, 'client');
  await page.getByRole('tab', { name: 'Calendar' }).click();
  await button(page, /^Tomorrow/).click();
  await button(page, /BODY/).click();
  const weight = page.getByRole('textbox', { name: 'Body Weight' });
  await weight.fill('450,1');
  await button(page, 'Save').click();
  await expect(page.getByText('highlighted in red')).toBeVisible();
  await button(page, 'Ok').click();

  // What the trainer enters meanwhile is not lost by it.
  Object.assign(health.bodyStats.rows.at(-1)?.bodyMeasures ?? {}, { waist: 70 });
  await page.reload();
  await expect(weight).toHaveValue('450.1');
  await weight.fill('63.5');
  await button(page, 'Save').click();
  await expect(page.getByText('You managed to loose 7 kg')).toBeVisible();
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click();

  // The calendar knows that it is done once the days have come anew.
  const done = button(page, 'Body Stats Done').last();
  const heightOf = async (one: Locator) => (await one.boundingBox())?.y ?? NaN;
  await expect
    .poll(async () => (await heightOf(done)) - (await heightOf(button(page, /^Tomorrow/))))
    .toBeGreaterThan(0);
  await done.click();
  await expect(button(page, 'Body Weight 63.5 kg')).toBeVisible();
  expect(health.bodyStats.rows.at(-1)).toMatchObject({
    date: clock.day(1),
    status: 'tracked',
    bodyMeasures: { waist: 70 },
  });
});
