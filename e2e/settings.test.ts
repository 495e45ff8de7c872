import { button, expect, test, type Page } from './fixtures';
import { enter } from './people';

const choice = (page: Page, name: string) => page.getByRole('checkbox', { name, exact: true });

async function openComments(page: Page) {
  await page.getByRole('tab', { name: 'More' }).click();
  await button(page, 'Notifications').last().click();
  await button(page, 'New Comments').click();
}

test('a client changes units, writes to the support, and chooses notifications, which a refusal leaves alone', async ({
  page,
  service,
}) => {
  await enter(page, 'client');
  await page.getByRole('tab', { name: 'More' }).click();
  await button(page, 'Units').click();
  await choice(page, 'Inches').click();
  service.fail('user/setSettings');
  await button(page, 'Back').click();
  await button(page, 'OK').click();
  service.calm();
  await button(page, 'Back').click();
  await button(page, 'My Profile').click();
  await expect(page.getByText('5 ft 6 in')).toBeVisible();
  await button(page, 'Back').click();

  await button(page, 'Email app support').click();
  await page.getByRole('textbox', { name: 'App Issue Details' }).fill('The timer stands still');
  await button(page, 'Send').click();
  await expect(button(page, 'Send')).toBeHidden();
  expect(service.data.office.tickets.at(-1)).toMatchObject({
    subject: 'Help Quellorand',
    body: expect.stringMatching(/^The timer stands still\n\nDevice Information:\n\nFree memory: .*\n$/s),
  });

  await openComments(page);
  await choice(page, 'In-app and email').click();
  await expect(choice(page, 'In-app and email')).toBeChecked();
  service.fail('user/setSettings');
  await choice(page, 'None').click();
  await expect.poll(() => service.requests('user/setSettings')[0]?.status).toBe(500);
  await page.reload();
  await openComments(page);
  await expect(choice(page, 'In-app and email')).toBeChecked();
});
