import { expect, test } from './fixtures';
import { enter } from './people';

const answers = { null: 'null', empty: '{}', refused: '{"code":999}', 'cut off': '{"code":0,"use' };

for (const person of ['client', 'owner'] as const)
  test(`whatever the service answers, the ${person} stays signed in and can go on`, async ({ page }) => {
    test.slow();
    await enter(page, person);
    let starts = 0;
    page.on('domcontentloaded', () => starts++);
    let body = '';
    await page.route(/\/v0\d\//, (route) => route.fulfill({ body, contentType: 'application/json' }));
    for (const [kind, answer] of Object.entries(answers))
      await test.step(kind, async () => {
        body = answer;
        await page.reload();
        const tabs = page.getByRole('tab');
        await tabs.last().click();
        await expect(tabs.last()).toHaveAttribute('aria-selected', 'true');
        await tabs.first().click();
        await expect(tabs.first()).toHaveAttribute('aria-selected', 'true');
      });
    // The app has not begun anew by itself.
    expect(starts).toBe(Object.keys(answers).length);
  });
