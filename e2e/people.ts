import { expect, type Locator, type Page } from '@playwright/test';

/** The sample accounts; more at /service. */
export type Person = 'client' | 'new' | 'trainer' | 'owner' | 'branded' | 'imperial';

export async function fillSignIn(page: Page, person: Person): Promise<void> {
  await page.getByRole('textbox', { name: 'Email' }).fill(`${person}@example.com`);
  await page.getByRole('textbox', { name: 'Password' }).fill('training');
}

/** Opens the app and signs in as a person would. */
export async function signIn(page: Page, person: Person): Promise<void> {
  await page.goto('/');
  await fillSignIn(page, person);
  await page.getByRole('button', { name: 'Sign in' }).click();
}

/** Signs in somebody who was set up before, and lands on the main screen. */
export async function signInToMain(page: Page, person: Exclude<Person, 'new'>): Promise<void> {
  await signIn(page, person);
  const offer = page.getByRole('button', { name: 'Skip this for now' });
  await page.getByText('Setting up your app').or(offer).first().waitFor();
  // Opened anew, the app offers nothing more to set up.
  await page.reload();
  await page.getByRole('tablist').waitFor();
}

/** In the page, while the app does not run: its hints were seen before. */
function forgoHints() {
  const { userid } = JSON.parse(localStorage.getItem('persist:user') ?? '{}') as { userid: number };
  const names = [
    'timelineSwipeItem',
    'timelineFirstEnter',
    'timelineItem',
    'workoutTrackerStats',
    'workoutTrackerSubstitute',
  ];
  const hints = Object.fromEntries(names.map((name) => [name, false]));
  const seen = { [userid]: hints, _persist: { version: 1 } };
  localStorage.setItem('persist:guide', JSON.stringify(seen));
}

/** What the browser has stored of those who signed in before. */
const kept = new Map<Person, string>();
/** Stands for the address of the service, which each scenario has of its own. */
const ADDRESS = 'http://kept';

/** Opens the app on the main screen of somebody who has used it before; only the first time they sign in for that. */
export async function enter(page: Page, person: Exclude<Person, 'new'>): Promise<void> {
  const stored = kept.get(person);
  if (!stored) {
    await signInToMain(page, person);
    await page.waitForLoadState('networkidle');
  }
  // The same address without the app, which writes what it has when it is left.
  await page.goto('/favicon.ico');
  const address = new URL(page.url()).origin;
  const context = page.context();
  if (stored) await context.setStorageState(JSON.parse(stored.replaceAll(ADDRESS, address)));
  else {
    await page.evaluate(forgoHints);
    const state = await context.storageState({ indexedDB: true });
    kept.set(person, JSON.stringify(state).replaceAll(address, ADDRESS));
  }
  await page.goto('/');
  await page.getByRole('tablist').waitFor();
}

/** From the trainer's main screen: the page of a client whom the scenarios work with. */
export async function openClientProfile(page: Page): Promise<void> {
  await page.getByRole('tab', { name: 'Clients' }).click();
  await page.getByRole('button', { name: /^Nora Whitfield/ }).click();
}

export async function enterClientProfile(page: Page): Promise<void> {
  await enter(page, 'trainer');
  await openClientProfile(page);
}

/** Chooses something from a list of the add menu. It takes no touch before it has slid in, which a busy machine does slowly. */
export async function addFromList(page: Page, list: string, name: string, opened: Locator): Promise<void> {
  const button = (text: string) => page.getByRole('button', { name: text, exact: true });
  await button('Add').click();
  await button(list).click();
  await expect(async () => {
    if (await opened.isHidden()) await button(name).last().click({ timeout: 1000 });
    await expect(opened).toBeVisible({ timeout: 8000 });
  }).toPass();
}

/** The phone ends the app once it has stored this of an unfinished screen: its name, or what was typed there. */
export async function restart(page: Page, stored: string): Promise<void> {
  await page.waitForFunction((text) => localStorage.getItem('persist:workflowState')?.includes(text), stored);
  await page.reload();
}
