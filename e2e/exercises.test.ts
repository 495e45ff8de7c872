import { join } from 'node:path';
import { button, expect, test } from './fixtures';
import { enter, restart } from './people';

test('the owner narrows the exercise library down, and adds an exercise with its video', async ({ page, service }) => {
  await enter(page, 'owner');
  await page.getByRole('tab', { name: 'More' }).click();
  await button(page, 'Manage Exercise Library').click();
  const squat = button(page, 'Back Squat');
  await expect(squat).toBeVisible();
  await button(page, 'Filter').click();
  await button(page, /^Main Muscle/).click();
  for (const muscle of ['Abs', 'Glutes']) await page.getByRole('checkbox', { name: muscle }).click();
  await button(page, 'Back').last().click();
  await expect(page.getByText('2 selected')).toBeVisible();
  await expect(button(page, 'Back')).toHaveCount(1);
  await button(page, 'Back').click();
  await expect(button(page, 'Filter, 2 chosen')).toBeVisible();
  await expect(squat).toBeHidden();

  const pick = async (opener: string, name: string) => {
    const chooser = page.waitForEvent('filechooser');
    await button(page, opener).click();
    await (await chooser).setFiles(join(__dirname, '..', 'service', 'media', name));
  };
  await button(page, 'Add').click();
  await pick('SELECT VIDEOS', 'greeting.mp4');
  await expect(page.getByText('Vertical videos are not supported.')).toBeVisible();
  await pick('Pick again', 'squat.mp4');
  const name = page.getByRole('textbox', { name: 'Name of exercise' });
  await name.fill('Abs of');
  await restart(page, 'Abs of');
  await expect(name).toHaveValue('Abs of');
  await name.fill('Abs of Steel');
  await button(page, 'Save').click();
  await button(page, /^Edit Tags/).click();
  await button(page, /^Main muscles worked/).click();
  await page.getByRole('checkbox', { name: 'Abs' }).click();
  await button(page, 'Back').last().click();
  await expect(button(page, 'Back')).toHaveCount(1);
  await button(page, 'Back').click();
  await expect(page.getByText('Abs', { exact: true })).toBeVisible();
  await button(page, 'Save').click();
  await expect(button(page, 'Save')).toHaveCount(0);
  await button(page, 'Abs of Steel').click();
  await expect(page.getByText('Processing Video')).toBeVisible();
  expect(service.requests('exercise/add').map(({ body }) => body)).toMatchObject([
    { name: 'Abs of Steel', recordType: 'strength', tags: [{ type: 'mainMuscle', name: 'abs', label: 'Abs' }] },
  ]);
});
