import type { Page } from '@playwright/test';

/** The sample accounts; more at /service. */
export type Person = 'client' | 'new' | 'trainer' | 'owner' | 'branded';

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

/** Signs in and passes over what the app offers to set up, until the main screen is there. */
export async function enter(page: Page, person: Person): Promise<void> {
  await signIn(page, person);
  const skip = page.getByRole('button', { name: 'Skip this for now' });
  const tabs = page.getByRole('tablist');
  while (!(await tabs.isVisible())) {
    await skip.or(tabs).waitFor({ timeout: 20_000 });
    // Between two steps the button goes and comes again.
    await skip.click({ timeout: 1000 }).catch(() => undefined);
  }
}
