import { button, expect, test } from './fixtures';
import { enter, restart } from './people';

test('a trainer chooses the tests for a new client, and enters results that outlive a refused save', async ({
  page,
  service,
}) => {
  await enter(page, 'trainer');
  await page.getByRole('tab', { name: 'Clients' }).click();
  await button(page, /^Theo Marsh/).click();
  await button(page, 'Open').click();
  await page.getByRole('tab', { name: 'Calendar' }).click();
  await button(page, 'Add').click();
  await button(page, 'FMS').click();
  await button(page, 'Add Stats Now').click();
  await button(page, 'Modified FMS').click();
  await expect(page.getByRole('heading', { name: 'Modified FMS' })).toBeVisible();
  await button(page, 'Add Stats Now').click();
  await button(page, 'Deep Squat: Add').click();
  await button(page, '3').click();
  await page.getByLabel('Forward Reach, Left').fill('12,5');

  // Meanwhile another device saves a result, too.
  service.data.health.assessments.rows
    .at(-1)
    ?.exercises.push({ type: 'shoulderMobility', leftScore: 2, rightScore: 2 });
  await restart(page, '12.5');
  await expect(button(page, 'Shoulder Mobility, Left: 2')).toBeVisible();

  service.fail('fms/set', { status: 200, code: 1, times: 1 });
  await button(page, 'Save').click();
  await expect(page.getByText('Unable to save FMS')).toBeVisible();
  await button(page, 'OK').click();
  await expect(page.getByLabel('Forward Reach, Left')).toHaveValue('12.5');

  await button(page, 'Save').click();
  await button(page, /^FMS Score 5/).click();
  await expect(page.getByText('12.5')).toBeVisible();
});
