import type { Page } from '@playwright/test';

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
export async function enter(page: Page, person: Exclude<Person, 'new'>): Promise<void> {
  await signIn(page, person);
  const offer = page.getByRole('button', { name: 'Skip this for now' });
  await page.getByText('Setting up your app').or(offer).first().waitFor();
  // Opened anew, the app offers nothing more to set up.
  await page.reload();
  await page.getByRole('tablist').waitFor();
  if (person === 'client') await closeHint(page);
}

/** Who has something to do today is told once that it can be swiped. */
export async function closeHint(page: Page): Promise<void> {
  const hint = page.getByRole('button', { name: 'Got it!' });
  await hint.click();
  await hint.waitFor({ state: 'detached' });
}
