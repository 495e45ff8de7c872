import { expect, type Page } from './fixtures';

/** Longer than rows are held until they can be dragged. */
const HOLD = 600;

/** Drags what is found to a point this far away. */
export async function drag(page: Page, name: string | RegExp, x: number, y: number, { hold = false } = {}) {
  const item = page.getByRole('button', { name });
  // A hint plays on a copy of it, and a page that has just closed may show it, too.
  await expect(item).toHaveCount(1);
  // Waits until it stands still.
  await item.hover();
  const box = await item.boundingBox();
  if (!box) throw new Error(`Nothing to drag: ${name}`);
  const [fromX, fromY] = [box.x + box.width / 2, box.y + box.height / 2];
  await page.mouse.move(fromX, fromY);
  await page.mouse.down();
  if (hold) await page.waitForTimeout(HOLD);
  await page.mouse.move(fromX + x, fromY + y, { steps: 10 });
  await page.mouse.up();
}
