import type { Service } from '../service/server';
import { button, expect, test, type Page } from './fixtures';
import { enter } from './people';

const field = (page: Page) => page.getByRole('textbox', { name: 'Type a message' });

/** In the thread; its row in the list below says the same. */
const message = (page: Page, text: string) => page.getByText(text, { exact: true }).last();

async function write(page: Page, text: string) {
  await field(page).fill(text);
  await button(page, 'Send').click();
}

/** The trainer, and the standing thread with a client. */
function findSample({ data }: Service) {
  const client = data.accountOf('client@example.com');
  const trainer = data.accountOf('trainer@example.com');
  const thread = data.messages.mainThread([trainer?.id ?? 0, client?.id ?? 0]);
  return { clientID: client?.id ?? 0, trainerID: trainer?.id ?? 0, threadID: thread?.threadID ?? 0 };
}

async function openThread(page: Page) {
  await enter(page, 'trainer');
  await page.getByRole('tab', { name: 'Messages' }).click();
  await button(page, /^Nora Whitfield/)
    .first()
    .click();
  await field(page).waitFor();
}

test('a reply stands at once; one that failed is sent once more, or deleted', async ({ page, context, service }) => {
  const { threadID, clientID } = findSample(service);
  const bodies = () => service.data.messages.messagesOf(threadID).map(({ body }) => body);
  await openThread(page);
  await write(page, 'Well done!');
  await expect(message(page, 'Well done!')).toBeVisible();
  await expect.poll(() => bodies().at(-1)).toBe('Well done!');

  await field(page).fill('One more thing');
  await message(page, 'Well done!').click({ delay: 800 });
  await button(page, 'Edit').click();
  // The field has the focus.
  await expect(field(page)).toBeFocused();
  await page.keyboard.type(' Rest now.');
  await button(page, 'Save').click();
  await expect.poll(() => bodies().at(-1)).toBe('Well done! Rest now.');

  await context.setOffline(true);
  await expect(field(page)).toHaveValue('One more thing');
  await button(page, 'Send').click();
  const failed = page.getByText('Failed to send. Tap to retry');
  await failed.click();
  service.data.messages.addMessage({ threadID, senderID: clientID, body: 'Are you there?' });
  await context.setOffline(false);
  await button(page, 'Retry').click();
  await expect.poll(() => bodies().filter((body) => body === 'One more thing')).toHaveLength(1);
  await expect(failed).toBeHidden();
  await expect(message(page, 'Are you there?')).toBeVisible();

  await message(page, 'One more thing').click({ delay: 800 });
  await button(page, 'Delete').click();
  await page.getByRole('alertdialog').getByText('Delete', { exact: true }).click();
  await expect(message(page, 'One more thing')).toBeHidden();
  expect(bodies().at(-1)).toBe('Are you there?');

  await button(page, /^(Back|Close)$/).click();
  const row = button(page, /^Nora Whitfield/).first();
  await expect(row).toContainText('Are you there?');
  await expect(row).toContainText('Just now');
});

test('keys alone react to a message, answer it and delete the answer', async ({ page }) => {
  await openThread(page);
  const heldMessage = (text: string) => page.locator('[tabindex="0"]', { has: message(page, text) }).last();
  const react = button(page, 'Add a reaction').first();
  await react.press('Enter');
  await page.getByRole('menuitem', { name: 'Confetti' }).press('Space');
  // What was chosen from is gone.
  await expect(react).toBeFocused();
  await page.getByRole('checkbox', { name: 'Confetti 1' }).press('Space');
  await expect(page.getByRole('checkbox')).toHaveCount(0);

  await field(page).fill('On Sunday, too');
  await button(page, 'Send').press('Enter');
  await expect(field(page)).toBeFocused();
  // Until the service has the message, its menu can only copy it.
  await expect(async () => {
    await heldMessage('On Sunday, too').press('Enter');
    await button(page, /^(Delete|Cancel)$/)
      .first()
      .press('Enter');
    await expect(page.getByRole('alertdialog')).toBeVisible({ timeout: 1000 });
  }).toPass();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Delete' }).press('Enter');
  await expect(message(page, 'On Sunday, too')).toBeHidden();
  await expect(heldMessage('See you on Saturday at nine, at the crane?')).toBeFocused();
  await page.keyboard.press('Escape');
  await expect(button(page, /^Nora Whitfield/).first()).toBeFocused();
});

test('what others write waits while older messages are read', async ({ page, service }) => {
  const { threadID, clientID, trainerID } = findSample(service);
  const { messages } = service.data;
  const unread = () => messages.unreadIn(messages.thread(threadID)!, trainerID);
  await openThread(page);
  // Each key tells it anew: the first ones may come before the live channel stands.
  await expect(async () => {
    service.data.tell({ type: 'msg.typing', threadID, user: { id: clientID, firstName: 'Nora' } }, [trainerID]);
    await expect(page.getByRole('status')).toHaveText('Nora is typing...', { timeout: 500 });
  }).toPass();
  const say = (body: string) => messages.addMessage({ threadID, senderID: clientID, body });
  say('On my way');
  await expect(message(page, 'On my way')).toBeVisible();
  await expect.poll(unread).toBe(0);

  await message(page, 'On my way').hover();
  await page.mouse.wheel(0, -900);
  let reads = 0;
  page.on('request', (request) => (reads += Number(request.url().endsWith('/message/setStatus'))));
  say('Nearly there');
  const news = button(page, 'NEW');
  await expect(news).toBeVisible();
  expect(reads).toBe(0);
  await news.click();
  await expect(message(page, 'Nearly there')).toBeInViewport();
  await expect(news).toBeHidden();
  await expect.poll(unread).toBe(0);
  await expect(page.getByRole('status')).toBeHidden({ timeout: 6000 });
});

test('older messages that did not come are asked for once more only when the user wants it', async ({
  page,
  service,
}) => {
  const { threadID, trainerID: senderID } = findSample(service);
  for (let count = 1; count <= 50; count++)
    service.data.messages.addMessage({ threadID, senderID, body: `Message ${count}` });
  await openThread(page);
  await message(page, 'Message 49').hover();
  service.fail('message/getMessages', { delay: 200 });
  const again = page.getByText('Try again');
  await expect(async () => {
    await page.mouse.wheel(0, -9000);
    await expect(again).toBeVisible({ timeout: 500 });
  }).toPass();
  const asked = service.requests('message/getMessages').length;
  await page.waitForTimeout(1000);
  expect(service.requests('message/getMessages')).toHaveLength(asked);
  service.calm();
  await again.click();
  await expect(message(page, 'Message 20')).toBeAttached();
});
