import { readFileSync } from 'node:fs';
import { button, expect, test, type Page } from './fixtures';
import { enter, enterClientProfile, openClientProfile, restart } from './people';

const plan = { name: 'plan.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4') };

/** Touches what lets the user choose a file, and chooses this one. */
async function choose(page: Page, touch: Promise<void>, file: typeof plan): Promise<void> {
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), touch]);
  await chooser.setFiles(file);
}

test('a trainer keeps a document on a client: refused once, sent again after a restart, and deleted', async ({
  page,
  service,
}) => {
  await enterClientProfile(page);
  await page.getByRole('tab', { name: 'Attachments' }).click();
  await expect(page.getByText('Training agreement')).toBeVisible();
  service.fail('file/upload', { status: 500 });
  await button(page, 'Add').click();
  await choose(page, button(page, 'BROWSE FILES').click(), plan);
  await expect(page.getByText('Failed to send. Tap to retry')).toBeVisible();
  service.calm();

  // The file is still there after a restart.
  await page.reload();
  await expect(page.getByText('1 file failed to upload')).toBeVisible();
  await button(page, 'View uploads').click();
  await page.getByText('plan.pdf').click();
  service.expireTokens();
  await button(page, 'Retry').click();
  await expect(page.getByText('No files are being uploaded')).toBeVisible();
  await button(page, 'Back').click();
  await openClientProfile(page);
  await page.getByRole('tab', { name: 'Attachments' }).click();
  await expect(button(page, /^plan.pdf Added just now/)).toBeVisible();
  await button(page, 'Options').first().click();
  await button(page, 'Delete').click();
  await expect(page.getByText('plan.pdf')).toBeHidden();
});

test('a photo of a client waits for its name through a restart', async ({ page }) => {
  await enterClientProfile(page);
  await page.getByRole('tab', { name: 'Attachments' }).click();
  await button(page, 'Add').click();
  const photo = {
    name: 'form.png',
    mimeType: 'image/png',
    buffer: readFileSync('app/assets/images/upload/failed.png'),
  };
  await choose(page, button(page, 'PICK FROM GALLERY').click(), photo);
  await button(page, 'Use').click();
  const name = page.getByRole('textbox', { name: 'Name of photo?' });
  await name.fill('Signed form');
  await restart(page, 'Signed form');
  await expect(name).toHaveValue('Signed form');
  await name.press('Enter');
  await expect(button(page, /^Signed form Added just now/)).toBeVisible();
});

test('a trainer sends a document with a few words to it, with a restart in between', async ({ page }) => {
  await enter(page, 'trainer');
  await page.getByRole('tab', { name: 'Messages' }).click();
  await button(page, /^Nora Whitfield/)
    .first()
    .click();
  await choose(page, button(page, 'Attach a file').click(), plan);
  await page.getByRole('textbox', { name: 'Say something about this file (optional)' }).fill('For next week');
  await restart(page, 'For next week');
  await expect(page.getByText('plan.pdf')).toBeVisible();
  await button(page, 'Post').click();
  await expect(button(page, 'Open plan.pdf')).toBeVisible();
  await expect(page.getByText('For next week').last()).toBeVisible();
  // It is there for everybody: the thread comes anew with it.
  await expect(button(page, 'Cancel upload')).toBeHidden();
  await button(page, 'Back').click();
  await expect(button(page, /^Nora Whitfield.*For next week/)).toBeVisible();
});

test('a photo can be saved as soon as it is posted', async ({ page }) => {
  await enter(page, 'trainer');
  await page.getByRole('tab', { name: 'Messages' }).click();
  await button(page, /^Nora Whitfield/)
    .first()
    .click();
  const photo = { name: 'squat.png', mimeType: 'image/png', buffer: readFileSync('service/media/squat.png') };
  await choose(page, button(page, 'Gallery').click(), photo);
  await button(page, 'Post').click();
  await expect(button(page, 'Cancel upload')).toBeHidden();
  await button(page, 'Show the photo').first().click({ delay: 800 });
  await button(page, 'Download').click();
  await expect(page.getByText('Saved')).toBeVisible();
});
