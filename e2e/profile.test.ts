import { join } from 'node:path';
import { button, expect, test, type Page } from './fixtures';
import { enter } from './people';

/** On the wheel of a field. */
async function choose(page: Page, field: string, option: string) {
  await button(page, new RegExp(`^${field}`)).click();
  const sheet = page.getByRole('dialog');
  await sheet.getByRole('radio', { name: option, exact: true }).click();
  await sheet.getByRole('button', { name: 'Save' }).click();
  await expect(sheet).toBeHidden();
}

test('a client edits the own profile; what cannot be right is not saved', async ({ page, service }) => {
  await enter(page, 'client');
  await page.getByRole('tab', { name: 'More' }).click();
  await button(page, 'My Profile').click();
  await button(page, 'Edit').click();
  const email = page.getByLabel('Email', { exact: true });
  await email.fill('nora@');
  await button(page, 'Save').click();
  await expect(email).toHaveAttribute('aria-invalid', 'true');
  await email.fill('nora@example.com');
  await page.getByLabel('Height, Centimetres').fill('171.5');
  await choose(page, 'Country', 'Canada');
  await choose(page, 'Province', 'Alberta');
  await choose(page, 'Country', 'United States of America');
  await expect(button(page, /^Province/)).toHaveText('Province');
  await button(page, 'Save').click();
  await expect(page.getByText('171.5 cm')).toBeVisible();
  expect(service.requests('user/setProfile').map(({ body }) => body)).toMatchObject([
    {
      user: { id: 201, email: 'nora@example.com', height: '171.5', country: 'United States of America' },
      unitBodystats: 'cm',
    },
  ]);
});

test('the owner replaces the welcome video, which the service refuses once', async ({ page, service }) => {
  const pick = async (opener: string, name: string) => {
    const chooser = page.waitForEvent('filechooser');
    await page.getByText(opener, { exact: true }).click();
    await (await chooser).setFiles(join(__dirname, '..', 'service', 'media', name));
  };
  await enter(page, 'owner');
  await page.getByRole('tab', { name: 'More' }).click();
  await button(page, 'Welcome Video').click();
  await button(page, 'More').click();
  await page.getByText('Replace With New Video').click();
  await button(page, 'ADD VIDEO').click();
  await pick('Pick A New Video', 'lesson.mp4');
  await expect(page.getByText('Horizontal videos are not supported.')).toBeVisible();
  service.fail('file/finishVideoUpload', { times: 1 });
  await pick('Pick again', 'greeting.mp4');
  await page.getByRole('alertdialog', { name: 'Failed to upload' }).getByRole('button', { name: 'OK' }).click();
  await button(page, 'RETRY UPLOAD').click();
  await expect(page.getByText('Processing Video')).toBeVisible();
  expect(service.requests('file/finishVideoUpload')).toHaveLength(2);
});
