import { setClock } from './clock';
import { button, expect, test, type Page } from './fixtures';
import { enter, type Person } from './people';

async function join(page: Page, person: Exclude<Person, 'new'>, tab: string) {
  await page.context().grantPermissions(['camera', 'microphone']);
  await enter(page, person);
  await page.getByRole('tab', { name: tab }).click();
  await button(page, /Video Check-in/i)
    .first()
    .click();
  await button(page, 'JOIN VIDEO CALL').click();
}
/** Whether somebody's picture moves on the screen; the own one comes last. */
const playing = (page: Page) =>
  page.locator('video').evaluateAll((videos) => videos.map((video) => (video as HTMLVideoElement).videoWidth > 0));

test('a trainer and a client see each other in a call, which ends and is rated', async ({
  page,
  service,
  browser,
  baseURL,
}) => {
  // Two people sign in.
  test.slow();
  const { office, clock } = service.data;
  const [call] = office.appointments.rows.filter(({ isVideoCall }) => isVideoCall);
  if (!call) throw new Error('There is no video call');
  office.appointments.rows.splice(0, Infinity, call);
  call.startDate = clock.stamp(5);
  call.endDate = clock.stamp(-10);
  const other = await (await browser.newContext({ baseURL, viewport: page.viewportSize() })).newPage();
  await setClock(other.context());

  await join(page, 'trainer', 'Appts');
  await expect(page.getByRole('timer')).toHaveText(/^00:\d\d:\d\d$/);
  await join(other, 'client', 'Calendar');
  await expect.poll(() => playing(page)).toEqual([true, true]);
  await expect.poll(() => playing(other)).toEqual([true, true]);
  await expect(other.getByRole('timer')).toHaveCount(0);

  await button(other, 'Turn microphone off').click();
  await expect(page.getByLabel('The other side is muted')).toBeVisible();

  await button(other, 'End call').click();
  await expect.poll(() => playing(page)).toEqual([true]);
  await other.getByRole('radio', { name: '2 stars' }).click();
  await button(other, 'SUBMIT').click();
  await button(other, 'OK').click();
  await other.getByRole('textbox').fill('No sound');
  await button(other, 'SUBMIT').click();
  await expect(other.getByText('Thanks for the review!')).toBeVisible();
});
