import { button, expect, test, type Page } from './fixtures';
import { enterClientProfile } from './people';

const tab = (page: Page, name: string) => page.getByRole('tab', { name });
const heading = (page: Page, name: string) => page.getByRole('heading', { level: 1, name });

test('a trainer works inside a client’s account, goes back, and returns', async ({ page }) => {
  await enterClientProfile(page);
  await button(page, 'Open').click();
  await expect(page.getByText('Upper Body Strength')).toBeVisible();
  await tab(page, 'Program').click();

  await button(page, 'Switch account').click();
  await page.getByRole('radio', { name: /^Trainer/ }).click();
  await expect(tab(page, 'Clients')).toBeVisible();
  await button(page, 'Switch account').click();
  await page.getByRole('radio', { name: /^Client,/ }).click();
  // Each visit begins on the first tab, and outlives a restart.
  await expect(heading(page, 'Dash')).toBeVisible();
  await page.reload();
  await expect(heading(page, 'Dash')).toBeVisible();

  await button(page, 'Switch account').click();
  await button(page, /^Forget/).click();
  await expect(tab(page, 'Clients')).toBeVisible();
  await expect(button(page, 'Switch account')).toBeHidden();
});

test('a trainer finds, writes and pins notes about a client, and gives a tag', async ({ page, service }) => {
  await enterClientProfile(page);
  await tab(page, 'Notes').click();
  await button(page, 'Search notes').click();
  await page.getByRole('textbox', { name: 'Search Notes' }).pressSequentially('calf');
  await expect(page.getByText('Search Results')).toBeVisible();
  await expect(page.getByText(/^Added on/)).toHaveCount(1);
  await button(page, 'Cancel').click();

  await button(page, 'Add a note').click();
  await page.getByRole('textbox', { name: 'Add Notes' }).fill('Prefers mornings');
  await button(page, 'Save').click();
  await expect(page.getByText(/^Added just now/)).toBeVisible();
  await button(page, 'Options').first().click();
  await button(page, 'Pin Note').click();
  await expect.poll(() => service.requests('trainerNote/set')).toHaveLength(1);

  await tab(page, 'Summary').click();
  await button(page, 'Edit').click();
  await page.getByRole('checkbox', { name: 'Beginner' }).click();
  await button(page, 'Back').click();
  await expect(page.getByRole('checkbox')).toHaveCount(0);
  await expect(page.getByText('Beginner')).toBeVisible();
});

test('what a client fills in while the trainer has the profile open shows there, and stays when the trainer adds to it', async ({
  page,
  service,
}) => {
  await enterClientProfile(page);
  const { accountOf, office } = service.data;
  const client = accountOf('client@example.com')?.id ?? 0;
  office.consultations.set(client, '');
  await tab(page, 'Consultation').click();
  await expect(page.getByText('No form submitted')).toBeVisible();
  await tab(page, 'Summary').click();
  office.consultations.set(client, 'Slipped disc in 2024.');
  await tab(page, 'Consultation').click();
  await expect(page.getByText('Slipped disc in 2024.')).toBeVisible();
  office.consultations.set(client, 'Allergic to nuts.');
  await button(page, 'Edit').click();
  const field = page.getByRole('textbox', { name: 'Nora Whitfield' });
  await expect(field).toHaveValue('Allergic to nuts.');
  await field.press('ControlOrMeta+End');
  await field.pressSequentially(' Since 2019.');
  await button(page, 'Save').click();
  await expect(field).toBeHidden();
  expect(office.consultations.get(client)).toBe('Allergic to nuts. Since 2019.');
});
