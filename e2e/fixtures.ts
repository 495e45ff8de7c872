import { test as base, type Page } from '@playwright/test';
import { createService, type Service } from '../service/server';
import { now, setClock } from './clock';

interface Fixtures {
  /** Each scenario has a service of its own, whose data it reads and changes directly. */
  service: Service;
}

export const test = base.extend<Fixtures>({
  service: async ({}, provide) => {
    // APP is the address of a development server, for scenarios that are being written.
    const service = createService({ app: process.env.APP, now: now() });
    // DELAY, in milliseconds, makes every answer late.
    if (process.env.DELAY) service.delay('*', Number(process.env.DELAY));
    await provide(service);
    service.close();
  },
  baseURL: async ({ service }, provide) => provide(await service.listen()),
  context: async ({ context }, provide) => {
    await setClock(context);
    await provide(context);
  },
  /** A scenario fails as well when the app throws an error, or asks the service for what it should not. */
  page: async ({ page, service }, provide) => {
    const faults: string[] = [];
    page.on('pageerror', (error) => faults.push(error.stack ?? String(error)));
    await provide(page);
    faults.push(...service.mistakes);
    expect(faults).toEqual([]);
  },
});
export const expect = test.expect;
export type { Page };

/** By its whole name, or a part that a pattern describes. */
export const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });
