import { button, expect, test } from './fixtures';
import { enter } from './people';

test('a trainer begins a group, adds a colleague who leads it from then on, and leaves', async ({ page }) => {
  await enter(page, 'trainer');
  const addGroup = async () => {
    await button(page, 'Add New Group').click();
    await page.getByPlaceholder('Name this group').fill('Runners');
    await button(page, 'Add').click();
  };
  await addGroup();
  await button(page, 'ADD A MEMBER').click();
  await page.getByPlaceholder('Search for a client or trainer to add').pressSequentially('oliver');
  await page.getByRole('checkbox', { name: 'Oliver Grant' }).click();
  await button(page, 'Add').click();

  await button(page, 'More').click();
  await button(page, 'View Members').click();
  await button(page, /^Oliver Grant/).click();
  await button(page, 'Make Leader').click();
  await button(page, /^Oliver Grant.*Leader/).waitFor();
  await button(page, /^Maya Okafor/).click();
  await button(page, 'Leave Group').click();
  await button(page, 'Leave').click();

  await expect(button(page, 'VIEW ALL')).toBeVisible();
  await expect(button(page, 'Runners')).toHaveCount(0);
  // The group lives on without the trainer.
  await addGroup();
  await expect(page.getByText('A group with the same name already exists.')).toBeVisible();
  await button(page, 'OK').click();
  // Only the name has to be changed.
  await page.getByPlaceholder('Name this group').fill('Late runners');
  await button(page, 'Add').click();
  await expect(button(page, 'ADD A MEMBER')).toBeVisible();
});
