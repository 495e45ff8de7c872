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
