import { button, expect, test } from './fixtures';
import { enter } from './people';

test('a client reads what the trainer wrote, from wherever the trainer floats', async ({ page }) => {
  await enter(page, 'client');
  await page.getByRole('tab', { name: 'Calendar' }).click();
  await button(page, 'Your trainer, 2 unread').click();
  await expect(page.getByText('See you on Saturday at nine, at the crane?')).toBeVisible();
  await expect(button(page, /^Your trainer/)).toBeHidden();
  await button(page, 'Close').click();
  await expect(button(page, 'Your trainer')).toBeVisible();
  // The service knows it, too.
  await page.reload();
  await expect(button(page, 'Your trainer')).toBeVisible();
});

test('a trainer finds the threads with one client, and archives one', async ({ page }) => {
  await enter(page, 'trainer');
  await page.getByRole('tab', { name: /^Messages/ }).click();
  const field = page.getByPlaceholder('Searching people');
  await field.pressSequentially('hann');
  await button(page, /^Hanna Weber$/).click();
  await expect(page.getByRole('heading', { name: 'Search results' })).toBeVisible();
  await expect(button(page, /^Nora Whitfield/)).toHaveCount(0);
  await button(page, 'Clear').click();

  const thread = button(page, /^Jonas Richter/);
  await thread.click();
  await button(page, 'Archive').click();
  await button(page, 'Archive').last().click();
  await expect(thread).toHaveCount(0);
  await button(page, 'Active').click();
  await button(page, 'Archived').click();
  await expect(thread).toBeVisible();
});

test('a trainer writes to two clients at once', async ({ page }) => {
  await enter(page, 'trainer');
  await page.getByRole('tab', { name: /^Messages/ }).click();
  await button(page, 'New message').click();
  await button(page, 'Hugo Laurent').click();
  await page.getByLabel('Search for client by name').pressSequentially('moretti');
  await button(page, 'Carla Moretti').click();
  await page.getByPlaceholder('Type a message').fill('The gym is closed on Friday.');
  await expect(button(page, 'Hugo Laurent & 1 more...')).toBeVisible();
  await button(page, 'Send').click();
  for (const name of ['Hugo Laurent', 'Carla Moretti']) {
    await expect(button(page, new RegExp(`^${name}.*The gym is closed on Friday`))).toBeVisible();
  }
});
