import { button, expect, test, type Page } from './fixtures';
import { enter } from './people';

/** Width and height of what a finger hits, in points. */
const FINGER = 44;

/** The controls on the page that a finger would miss: what covers or clips them counts, not what was meant. */
const findSmallControls = (page: Page) =>
  page.evaluate((finger) => {
    const reach = (control: Element, x: number, y: number, stepX: number, stepY: number) => {
      let distance = 0;
      while (distance < finger) {
        const next = distance + 1;
        if (!control.contains(document.elementFromPoint(x + next * stepX, y + next * stepY))) break;
        distance = next;
      }
      return distance;
    };
    return [...document.querySelectorAll('[role=button]:not(:disabled), [role=link], [role=tab]')].flatMap(
      (control) => {
        const box = control.getBoundingClientRect();
        const [x, y] = [box.x + box.width / 2, box.y + box.height / 2];
        // Covered, or out of the window.
        if (!control.contains(document.elementFromPoint(x, y))) return [];
        const width = reach(control, x, y, -1, 0) + reach(control, x, y, 1, 0) + 1;
        const height = reach(control, x, y, 0, -1) + reach(control, x, y, 0, 1) + 1;
        const isCut = box.top < 0 || box.left < 0 || box.bottom > innerHeight || box.right > innerWidth;
        if (isCut || Math.min(width, height) >= finger) return [];
        return [`${control.getAttribute('aria-label') ?? control.textContent}: ${width} x ${height}`];
      },
    );
  }, FINGER);

test('a finger hits every control of bars, tabs and lists, on both systems', async ({ page }) => {
  await page.goto('/');
  await page.getByRole('button', { name: 'Sign in' }).waitFor();
  await expect.poll(() => findSmallControls(page)).toEqual([]);
  await enter(page, 'client');
  for (const os of ['android', 'ios']) {
    await page.goto(`/?os=${os}`);
    await page.getByRole('button', { name: 'Next day' }).waitFor();
    await expect.poll(() => findSmallControls(page)).toEqual([]);
    await page.getByRole('button', { name: /^Notifications/ }).click();
    await page.getByRole('button', { name: 'Mark as read' }).first().waitFor();
    await expect.poll(() => findSmallControls(page)).toEqual([]);
    // What waits beside the page would let the browser scroll to it.
    expect(await page.evaluate(() => document.documentElement.scrollWidth)).toBe(390);
  }
});

test('a second tap on "Add" in a dialog chooses nothing below it', async ({ page }) => {
  await enter(page, 'owner');
  await page.getByRole('tab', { name: 'More' }).click();
  await button(page, 'My Profile').click();
  await button(page, 'Certifications').click();
  await button(page, 'Add Certificate').click();
  await page.getByRole('textbox').fill('Lifeguard');
  await button(page, 'Add').dblclick({ delay: 60 });
  await expect(page.getByRole('checkbox', { name: 'Lifeguard' })).toBeChecked();
  await expect(page.getByRole('checkbox', { checked: true })).toHaveCount(1);
});

test('a second tap does not hit what has moved to the place of the first one', async ({ page }) => {
  await enter(page, 'trainer');
  await page.getByRole('tab', { name: 'Appts' }).click();
  await button(page, /^Tomorrow/).click();
  await button(page, /^Type, /).click();
  await page.getByRole('radio', { name: 'Small Group Training' }).click();
  await button(page, 'Apply').click();
  await button(page, '+ Add Client To Appointment').click();
  await button(page, 'Gabriel Silva').dblclick({ delay: 60 });
  await expect(button(page, /^Remove /)).toHaveCount(1);
  await button(page, 'Hugo Laurent').click();
  await button(page, 'Add').click();
  // The list from which they were chosen is sliding away.
  await expect(button(page, /^Remove /)).toHaveCount(2);
  await button(page, 'Remove Gabriel Silva').dblclick({ delay: 60 });
  await expect(button(page, 'Remove Hugo Laurent')).toBeVisible();
});

test.describe('on a touch screen', () => {
  test.use({ hasTouch: true });

  test('a finger chooses from the list below a field, which stays for it', async ({ page }) => {
    await enter(page, 'trainer');
    await page.getByRole('tab', { name: /^Messages/ }).tap();
    await button(page, 'New message').tap();
    await page.getByRole('textbox', { name: 'Search for client by name' }).tap();
    const { x, y } = (await button(page, 'Adrian Bell').boundingBox()) ?? { x: 0, y: 0 };
    const finger = await page.context().newCDPSession(page);
    await finger.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [{ x: x + 20, y: y + 20 }] });
    // No finger is as quick as a click.
    await page.waitForTimeout(100);
    await finger.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
    await expect(button(page, 'Remove Adrian Bell')).toBeVisible();
  });
});
