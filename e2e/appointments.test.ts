import { button, expect, test } from './fixtures';
import { enter } from './people';

test('a trainer books a client for tomorrow, moves the appointment and deletes it', async ({ page, service }) => {
  const { office, clock } = service.data;
  office.appointments.rows.length = 0;
  await enter(page, 'trainer');
  await page.getByRole('tab', { name: 'Appts' }).click();
  await button(page, /^Tomorrow/).click();
  await button(page, '+ Add Client To Appointment').click();
  await button(page, 'Nora Whitfield').click();
  // The first one takes over who was chosen.
  await button(page, 'Add').click();
  await button(page, 'Add').click();

  const row = button(page, /^5 - 6 AM Personal Training/);
  await row.click();
  await button(page, 'More').click();
  await button(page, 'Move To Another Day').click();
  // By keys, from the day before.
  await page.getByRole('checkbox', { name: clock.now().add(1, 'day').format('dddd, D MMMM YYYY') }).press('ArrowRight');
  await page.keyboard.press('Space');
  await button(page, 'Move').click();
  await expect.poll(() => office.appointments.rows[0]?.startDate.slice(0, 10)).toBe(clock.day(2));

  await button(page, 'More').click();
  await button(page, 'Delete').click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Delete' }).click();
  await expect.poll(() => office.appointments.rows.length).toBe(0);
  await expect(row).toHaveCount(0);
});
