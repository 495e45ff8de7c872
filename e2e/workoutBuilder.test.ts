import { drag } from './drag';
import { button, expect, test, type Page } from './fixtures';
import { enterClientProfile } from './people';

async function openClient(page: Page, tab: string) {
  await enterClientProfile(page);
  await button(page, 'Open').click();
  await page.getByRole('tab', { name: tab }).click();
}

async function choose(page: Page, phrase: string, ...names: string[]) {
  await page.getByPlaceholder('Try searching for an exercise by name').fill(phrase);
  for (const name of names) await page.getByLabel(`Choose ${name}`, { exact: true }).click();
  await button(page, 'Done').click();
}

test('a trainer builds a workout for a phase, and loses nothing to a restart or a failed save', async ({
  page,
  service,
}) => {
  const rests = button(page, /^(None|\d+s) rest$/);
  await openClient(page, 'Program');
  const name = async (text: string) => {
    await button(page, '+ ADD NEW WORKOUT').click();
    await button(page, 'Regular').click();
    await page.getByRole('textbox').fill(text);
    await button(page, 'Build').click();
  };
  await name('Engine Circuit');
  await expect(page.getByText(/already contains a workout with the same name/)).toBeVisible();
  await button(page, 'OK').click();
  await name('Leg day');
  await expect(button(page, 'Save')).toBeDisabled();
  await button(page, /insert exercise/i).click();
  await choose(page, 'squat', 'Front Squat', 'Back Squat', 'Goblet Squat');
  await button(page, 'Got it!').click();

  // Without being held it neither moves nor opens.
  await drag(page, 'Front Squat', 0, 130);
  await drag(page, 'Front Squat', 0, 130, { hold: true });
  // Touches count again once the row lies in its place.
  await page.waitForTimeout(600);
  await button(page, '90s rest').last().click();
  await button(page, '60 s').click();
  for (const exercise of ['Back Squat', 'Front Squat'])
    await page.getByRole('checkbox', { name: `Select ${exercise}` }).click();
  await button(page, 'Group as a superset').click();
  await expect(rests).toHaveText(['None', '90s', '60s']);

  service.fail('trainingPlan/addWorkout', { times: 1 });
  await button(page, 'Save').click();
  await expect(page.getByText('Unable to save')).toBeVisible();
  await button(page, 'OK').click();
  // So late what was changed is stored.
  await page.waitForTimeout(1100);
  await page.reload();
  await expect(rests).toHaveText(['None', '90s', '60s']);
  await button(page, 'Save').dblclick();
  await expect(button(page, /^Leg day/)).toHaveCount(1);
  await expect(button(page, /^Leg day/)).toContainText('3 exercises');
});

test('an exercise that a trainer replaces while tracking is replaced in the plan, too', async ({ page, service }) => {
  await openClient(page, 'Calendar');
  await button(page, /^Upper Body Strength/)
    .first()
    .click();
  await button(page, 'START NOW').click();
  await button(page, 'Options for Bench Press').click();
  await button(page, 'Edit in training plan').click();
  await button(page, 'Substitute').click();
  await choose(page, 'arnold', 'Arnold Press');
  await expect(button(page, 'Options for Arnold Press')).toBeVisible();
  await button(page, 'Save').click();
  await button(page, 'DONE').click();
  await expect(page.getByText('Completed', { exact: true })).toBeVisible();
  const planned = service.data.training.workouts.rows.find(
    ({ name, trainingPlanID }) => name === 'Upper Body Strength' && trainingPlanID !== null,
  );
  expect(planned?.exercises[0]?.def.name).toBe('Arnold Press');
});
