import type { BrowserContext } from '@playwright/test';

/** The sample data follow the calendar, so scenarios and measurements all begin on this Wednesday morning. */
const AHEAD = Date.parse('2026-05-13T10:00:00') - Date.now();

/** The time of service and pages. */
export const now = () => new Date(Date.now() + AHEAD);

/** In the page. */
function shiftClock(ahead: number) {
  const RealDate = Date;
  const shifted = () => RealDate.now() + ahead;
  globalThis.Date = new Proxy(RealDate, {
    construct: (_, args) => Reflect.construct(RealDate, args.length > 0 ? args : [shifted()]) as Date,
    get: (_, name) => (name === 'now' ? shifted : Reflect.get(RealDate, name)),
  });
}
/** For every page that is opened after it. */
export const setClock = (context: BrowserContext) => context.addInitScript(shiftClock, AHEAD);
