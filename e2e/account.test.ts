import { button, expect, test } from './fixtures';
import { enterClientProfile } from './people';

const NORA = 201;
const JACK = 204;

test("what a trainer does in a client's account concerns nobody whose workout was open before", async ({
  page,
  service,
}) => {
  const workout = service.data.training.dailyWorkouts.rows.find(({ userID }) => userID === JACK);
  const usersOf = (operation: string) =>
    service
      .requests(operation)
      .map(({ body }) => Object.entries(body as object).find(([name]) => /^userid$/i.test(name))?.[1]);
  await enterClientProfile(page);
  await button(page, 'Open').click();
  await expect(page.getByRole('tab', { name: 'Calendar' })).toBeVisible();

  const link = `quellorand://?action=workout.open&dailyWorkoutID=${workout?.id}&clientID=${JACK}`;
  await page.evaluate((sent) => window.postMessage({ link: sent }), link);
  await expect.poll(() => usersOf('dailyWorkout/get')).toEqual([JACK]);

  await page.reload();
  await button(page, 'Add').click();
  await button(page, 'BODY STATS').click();
  await expect.poll(() => usersOf('bodystats/get')).toEqual([NORA]);
});
