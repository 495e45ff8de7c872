import { button, expect, test, type Page } from './fixtures';
import { enter, enterClientProfile } from './people';

const openProgram = (page: Page) => page.getByRole('tab', { name: 'Program' }).click();

test('a client opens the meal plan, and keeps the program when nothing can be loaded', async ({
  page,
  context,
  service,
}) => {
  const addresses: string[] = [];
  page.on('request', (request) => {
    if (request.url().endsWith('GetFileUrl')) addresses.push(request.url());
  });
  await enter(page, 'client');
  await openProgram(page);
  await expect(button(page, /^Twenty Minute Intervals/)).toContainText('3 exercises');
  await expect(page.getByText('VIEW ALL')).toHaveCount(0);
  const openPlan = async () => {
    const opened = context.waitForEvent('page');
    await button(page, /^Steady Energy/).click();
    await (await opened).close();
    return addresses.length;
  };
  // Each load of the plan asks for its document anew, and one may come between two taps.
  await expect(async () => {
    const asked = await openPlan();
    expect(await openPlan()).toBe(asked);
  }).toPass();

  service.fail('*');
  await page.reload();
  await openProgram(page);
  await expect(page.getByRole('heading', { name: 'TRAINING PROGRAM' })).toBeVisible();
  await expect(button(page, /^Engine Circuit/)).toBeVisible();
});

test("a trainer adds a phase, makes one longer and deletes one in a client's account", async ({ page, service }) => {
  await enterClientProfile(page);
  await button(page, 'Open').click();
  await openProgram(page);

  const openPhases = () => button(page, 'VIEW ALL').click();
  const phases = page.getByRole('dialog', { name: 'TRAINING PHASES' });
  await openPhases();
  await button(page, '+ Add Next Training Phase').click();
  await expect(page.getByText(/^This training phase will end on .+ \(\w+day\)\.$/)).toBeVisible();
  await button(page, 'Add').click();
  await button(page, 'OK').click();
  await page.getByRole('textbox', { name: 'Name' }).fill('Peak Week');
  // Nobody says that there is no phase when only their list does not come.
  service.fail('trainingPlan/getList', { times: 1 });
  await button(page, 'Add').click();
  await button(page, 'RETRY').click();
  await expect(page.getByText('Peak Week')).toBeVisible();

  await openPhases();
  await phases.getByRole('button', { name: /Strength Block \(/ }).click();
  await button(page, 'Edit phase').click();
  await button(page, 'Ends in, 6 weeks').click();
  await page.getByText('8', { exact: true }).click();
  await button(page, 'Apply').click();
  await button(page, 'Save').click();
  await button(page, 'Continue').click();
  await expect(page.getByText(/^8 week \(/)).toBeVisible();

  await openPhases();
  await button(page, 'Options of Race Preparation').click();
  await button(page, 'Delete').click();
  await button(page, 'Delete this, move next up').click();
  await expect(phases.getByText('Race Preparation')).toBeHidden();
  await expect(phases.getByText('Peak Week')).toBeVisible();
});

test('a client reads a workout, sees what there is to beat in an exercise, and puts the workout on a day', async ({
  page,
  service,
}) => {
  await enter(page, 'client');
  await openProgram(page);
  await button(page, /^Mobility Reset/).click();
  await expect(button(page, '2 Upcoming')).toBeVisible();
  await button(page, 'Close').click();

  service.fail('trainingPlan/getDailyWorkoutList', { times: 1 });
  await button(page, /^Lower Body Strength/).click();
  await button(page, 'OK').click();
  await expect(button(page, 'More')).toHaveCount(0);
  await button(page, /^Back Squat/).click();
  await expect(page.getByText('Personal Best To Beat')).toBeVisible();
  await expect(page.getByText(/^\d+ x [\d.]+ kg$/).first()).toBeVisible();
  await button(page, 'Back').click();

  // The days come now: none of them is offered as a free one.
  await button(page, 'SCHEDULE').click();
  await button(page, 'Cancel').click();
  const upcoming = button(page, /^\d+ Upcoming$/);
  const before = Number.parseInt(await upcoming.innerText(), 10);
  await button(page, 'SCHEDULE').click();
  await page.getByRole('checkbox', { checked: false }).last().click();
  await button(page, 'Save').click();
  await expect(upcoming).toHaveText(`${before + 1} Upcoming`);
});
