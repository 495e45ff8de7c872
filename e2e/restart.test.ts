import { button, expect, test, type Page } from './fixtures';
import { addFromList, enter, openClientProfile, restart } from './people';

type Open = (page: Page) => Promise<void>;

/** Who fills them in, how they are opened, and a field of theirs. */
const forms: [form: string, person: 'client' | 'trainer', open: Open, field: string][] = [
  [
    'new client',
    'trainer',
    async (page) => {
      await page.getByRole('tab', { name: 'Clients' }).click();
      await button(page, 'Add').click();
      await button(page, 'ADD NEW CLIENT').click();
    },
    'First name',
  ],
  [
    'note about a client',
    'trainer',
    async (page) => {
      await openClientProfile(page);
      await page.getByRole('tab', { name: 'Notes' }).click();
      await button(page, 'Add a note').click();
    },
    'Add Notes',
  ],
  [
    'training phase in a client’s account',
    'trainer',
    async (page) => {
      await openClientProfile(page);
      await button(page, 'Open').click();
      await page.getByRole('tab', { name: 'Program' }).click();
      await button(page, 'Edit phase').click();
    },
    'Name',
  ],
  [
    'appointment that is changed',
    'trainer',
    async (page) => {
      await page.getByRole('tab', { name: 'Appts' }).click();
      await button(page, /^8 - 9 AM Personal Training/)
        .first()
        .click();
      await button(page, 'Edit').click();
    },
    'Notes',
  ],
  [
    'profile of a client',
    'trainer',
    async (page) => {
      await openClientProfile(page);
      await page.getByRole('tab', { name: 'Details' }).click();
      await button(page, 'Edit').click();
      await expect(page.getByRole('textbox', { name: 'First name' })).toHaveValue('Nora');
    },
    'City',
  ],
  [
    'message to chosen people',
    'trainer',
    async (page) => {
      await page.getByRole('tab', { name: /^Messages/ }).click();
      await button(page, 'New message').click();
      await button(page, 'Hugo Laurent').click();
    },
    'Type a message',
  ],
  [
    'target of a run',
    'trainer',
    async (page) => {
      await openClientProfile(page);
      await button(page, 'Open').click();
      const target = button(page, 'None');
      await addFromList(page, 'ACTIVITY', 'Run', target);
      await target.click();
      await button(page, 'Set Target').click();
      await button(page, 'Type my own').click();
    },
    'Target',
  ],
];

/** Of all fields that are not empty. */
const writtenOn = async (page: Page) => {
  const texts = await page
    .getByRole('textbox')
    .evaluateAll((fields) => fields.map((one) => (one as HTMLInputElement).value));
  return texts.filter(Boolean);
};

for (const [form, person, open, field] of forms) {
  test(`a half-filled form is there again when the phone has ended the app: ${form}`, async ({ page, service }) => {
    await enter(page, person);
    await open(page);
    await page.getByRole('textbox', { name: field }).fill('Half a wo');
    const before = await writtenOn(page);
    // It needs nothing that is still to be loaded.
    service.fail('*');
    await restart(page, 'Half a wo');
    await expect.poll(() => writtenOn(page)).toEqual(before);
  });
}
