import { button, expect, test, type Page } from './fixtures';
import { enter } from './people';

const openClients = (page: Page) => page.getByRole('tab', { name: 'Clients' }).click();

test('a trainer finds clients by name, by type and by a filter', async ({ page }) => {
  const searches: unknown[] = [];
  page.on('request', (request) => {
    if (request.url().endsWith('user/find')) searches.push(request.postDataJSON());
  });
  await enter(page, 'trainer');
  await openClients(page);
  const client = (name: string) => button(page, new RegExp(`^${name}`));
  await expect(client('Amara Osei')).toBeVisible();
  const field = page.getByPlaceholder('Search for a client');
  await field.pressSequentially('mar');
  await expect(client('Carla Moretti')).toBeHidden();
  await expect(client('Amara Osei')).toBeVisible();
  await expect(button(page, 'Filter')).toBeDisabled();
  expect(searches).toMatchObject([{ searchTerm: 'mar', view: 'activeClient' }]);
  await button(page, 'Clear').click();
  await expect(client('Carla Moretti')).toBeVisible();
  // Found clients begin at their top, while somebody goes on typing.
  await client('Zoe Adams').scrollIntoViewIfNeeded();
  await field.click();
  await page.keyboard.type('m');
  await expect(client('Ruben Vance')).toBeHidden();
  await page.keyboard.type('ar');
  await expect(field).toHaveValue('mar');
  await button(page, 'Clear').click();

  const filterBy = async (group: string, value: string) => {
    await button(page, 'Filter').click();
    await button(page, 'Add Filter').click();
    await button(page, group).click();
    await page.getByRole('checkbox', { name: value }).click();
    await button(page, 'Add').last().click();
    await button(page, /^(Apply|Save)$/)
      .first()
      .click();
  };
  await filterBy('By group', 'Early Birds');
  await filterBy('By tag', 'Failing Payments');
  await expect(page.getByText('There are no clients matching those filters')).toBeVisible();
  // Who is not active is in no group; the tag stays.
  for (const type of ['Pending Clients', 'Active Clients']) {
    await button(page, / Clients$/)
      .first()
      .click();
    await button(page, type).last().click();
    await expect(page.getByText('There are no clients matching those filters')).toBeVisible();
  }
  await button(page, 'Filter').click();
  await expect(button(page, /^By tag/)).toBeVisible();
  await expect(button(page, /^By group/)).toHaveCount(0);
});

test('the owner adds a client, who is assigned, deactivated and activated again', async ({ page, service }) => {
  await enter(page, 'owner');
  await openClients(page);
  await button(page, 'Add').click();
  await button(page, 'ADD NEW CLIENT').click();
  const type = (name: string, text: string) => page.getByRole('textbox', { name }).fill(text);
  await type('First Name', 'Ada');
  await type('Last Name', 'Quist');
  await type('Email', 'client@example.com');
  await button(page, 'Add').last().click();
  await page.getByText('A user with this e-mail exists already').waitFor();
  await button(page, 'OK').click();
  await type('Email', 'ada@example.com');
  await button(page, /^Assign To/).click();
  await button(page, 'Harbourside').click();
  await page.getByRole('checkbox', { name: 'Daniel Reyes' }).click();
  await button(page, 'Save').click();
  await button(page, 'Add').last().click();
  // Only the owner's own clients are listed at first.
  await button(page, /^Ada Quist/).click();

  await button(page, 'More').click();
  await button(page, 'Deactivate').click();
  await page.getByText('Deactivate Client').waitFor();
  await button(page, 'Deactivate').click();
  await button(page, 'Active Clients').click();
  await button(page, 'Deactivated Clients').click();
  await button(page, /^Ada Quist/).click();
  await button(page, 'Reactivate').click();
  await button(page, 'Save').click();
  await expect(button(page, 'Open')).toBeVisible();
  expect(service.data.accountOf('ada@example.com')).toMatchObject({
    status: 'active',
    profile: { locationID: 11, trainerID: 101 },
  });
});
