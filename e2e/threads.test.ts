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
  // The first Escape leaves the field, the second the page.
  await button(page, 'New message').press('Enter');
  await page.getByLabel('Search for client by name').press('Escape');
  await expect(page.getByLabel('Search for client by name')).not.toBeFocused();
  await page.keyboard.press('Escape');
  await expect(button(page, 'New message')).toBeFocused();
  await button(page, 'New message').click();
  await button(page, 'Hugo Laurent').click();
  // What was said before can be touched below the names.
  await button(page, 'Add a reaction').last().click();
  await page.getByRole('menuitem', { name: 'Confetti' }).click();
  await expect(page.getByRole('checkbox', { name: 'Confetti 1' })).toBeVisible();
  await button(page, 'Hugo Laurent').click();
  await button(page, 'Jack Turner').click();
  await button(page, 'Remove Jack Turner').click();
  await page.getByLabel('Search for client by name').pressSequentially('moretti');
  await button(page, 'Carla Moretti').click();
  await page.getByPlaceholder('Type a message').fill('The gym is closed on Friday.');
  await expect(button(page, 'Hugo Laurent & 1 more...')).toBeVisible();
  await button(page, 'Send').click();
  for (const name of ['Hugo Laurent', 'Carla Moretti']) {
    await expect(button(page, new RegExp(`^${name}.*The gym is closed on Friday`))).toBeVisible();
  }
});

test('a thread below another one keeps what was written, and shows what came meanwhile', async ({ page, service }) => {
  await enter(page, 'trainer');
  await button(page, 'Harbour Runners').click();
  const field = page.getByRole('textbox', { name: 'Type a message... @everyone' });
  await field.fill('Half a sentence');
  await button(page, 'More').click();
  await button(page, 'View Members').click();
  await button(page, /^Nora Whitfield/).click();
  await button(page, 'Send Message').click();
  await expect(page.getByPlaceholder('Type a message', { exact: true })).toHaveValue('');

  const { accountOf, messages } = service.data;
  const group = messages.threads.find(({ subject }) => subject === 'Harbour Runners');
  const [threadID = 0, trainer = 0] = [group?.threadID, accountOf('trainer@example.com')?.id];
  messages.addMessage({ threadID, senderID: accountOf('client@example.com')?.id ?? 0, body: 'On my way' });
  await button(page, 'Close').click();
  await button(page, 'Back').click();
  await expect(page.getByText('On my way')).toBeVisible();
  await expect(field).toHaveValue(/Half a sentence$/);
  await expect.poll(() => group && messages.unreadIn(group, trainer)).toBe(0);

  // The phone may end the app meanwhile.
  const openAnew = async () => {
    await page.reload();
    await button(page, 'Harbour Runners').click();
  };
  await openAnew();
  await expect(field).toHaveValue(/Half a sentence$/);
  await button(page, 'Send').click();
  await expect(field).toHaveValue('');
  await openAnew();
  await expect(page.getByText(/Half a sentence$/)).toBeVisible();
  await expect(field).toHaveValue('');
});
