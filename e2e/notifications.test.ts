import type { Service } from '../service/server';
import { button, expect, test, type Page } from './fixtures';
import { enter } from './people';

/** The number on the app's icon; a browser shows it in the page's title. */
const unread = async (page: Page) => Number(/^\((\d+)\)/.exec(await page.title())?.[1] ?? 0);

/** The client who is signed in, and the thread with the trainer. */
function findSample({ data }: Service) {
  const client = data.accountOf('client@example.com');
  const thread = data.messages.threads.find(({ members }) => members.includes(client?.id ?? 0));
  return { clientID: client?.id ?? 0, trainerID: client?.profile.trainerID ?? 0, threadID: thread?.threadID ?? 0 };
}

test.beforeEach(async ({ page, context, service }) => {
  await context.grantPermissions(['notifications']);
  await enter(page, 'client');
  await expect.poll(() => service.data.notifications.devices.size).toBe(1);
  await expect.poll(() => unread(page)).toBeGreaterThan(0);
});

test('what others write counts at once, also after a time without a connection', async ({ page, context, service }) => {
  const { trainerID, threadID } = findSample(service);
  const before = await unread(page);
  const write = () => service.data.messages.addMessage({ threadID, senderID: trainerID, body: 'Well done!' });
  write();
  await expect.poll(() => unread(page)).toBe(before + 1);

  await context.setOffline(true);
  await context.setOffline(false);
  await expect
    .poll(() => {
      write();
      return unread(page);
    })
    .toBeGreaterThan(before + 1);
});

test('a burst of messages asks little, and ends with the right number', async ({ page, service }) => {
  const { trainerID, threadID } = findSample(service);
  const before = await unread(page);
  const begin = Date.now();
  let asked = 0;
  page.on('request', (request) => (asked += Number(request.url().includes('/message/'))));
  for (let count = 0; count < 200; count++) {
    service.data.messages.addMessage({ threadID, senderID: trainerID, body: 'Well done!' });
    await page.waitForTimeout(10);
  }
  await expect.poll(() => unread(page)).toBe(before + 200);
  const seconds = (Date.now() - begin) / 1000;
  // Each of the five figures at most once a second, however long the burst takes.
  expect(asked).toBeLessThan(7 * (seconds + 1));
});

test('what arrives while the app is open shows as a banner', async ({ page, service }) => {
  const { clientID } = findSample(service);
  service.data.notifications.push(clientID, {
    title: 'Calendar',
    body: 'Your trainer updated your calendar',
    action: { action: 'trainerUpdate.calendar' },
  });
  const banner = page.getByRole('alert');
  await expect(banner).toContainText('Your trainer updated your calendar');
  await banner.getByRole('button').click();
  await expect(banner).toBeHidden();
});

test('a pressed notification starts the app on its tab, and the bell lists the others', async ({ page, service }) => {
  await page.goto('about:blank');
  service.data.notifications.push(
    findSample(service).clientID,
    { title: 'Calendar', body: 'Updated', action: { action: 'trainerUpdate.calendar' } },
    { arrival: 'pressed' },
  );
  await page.goto('/');
  await expect(page.getByRole('tab', { name: 'Calendar' })).toHaveAttribute('aria-selected', 'true');

  await page.getByRole('tab', { name: 'Dash' }).click();
  await page.getByRole('button', { name: 'Notifications' }).click();
  await page.getByRole('button', { name: 'Your card was declined' }).first().click();
  await expect(page.getByRole('alertdialog')).toContainText('not available on mobile');
  await page.getByRole('button', { name: 'OK' }).click();
  const marks = () =>
    service.requests('userNotification/setStatus').map(({ body }) => (body as { status: string }).status);
  await expect.poll(marks).toEqual(['read']);

  await button(page, 'More').click();
  await page.getByRole('button', { name: 'Mark all as read' }).click();
  await expect(page.getByText('There are no new notifications')).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(button(page, 'Notifications')).toBeVisible();
});

test('"Like" on a notification starts the app and answers; a failure is told', async ({ page, service }) => {
  const { clientID, threadID } = findSample(service);
  const like = () =>
    service.data.notifications.push(
      clientID,
      {
        title: 'Tom',
        body: 'Well done!',
        action: { action: 'msg.open', type: 'msg.new', threadID },
        detail: { type: 'msg.new', data: { threadID, messageType: 'text' } },
      },
      { arrival: 'pressed', button: 'like' },
    );
  await page.goto('about:blank');
  like();
  await page.addInitScript(() => {
    const shown: string[] = [];
    Object.assign(window, { shown });
    window.Notification = class extends window.Notification {
      constructor(title: string, options?: NotificationOptions) {
        super(title, options);
        shown.push(title);
      }
    };
  });
  await page.goto('/');
  await expect.poll(() => service.data.messages.messagesOf(threadID).at(-1)?.body).toBe('👍');

  service.fail('message/reply');
  like();
  await expect.poll(() => page.evaluate('shown')).toEqual(['Failed to reply']);
});
