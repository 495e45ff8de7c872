/*
 * Checks the texts that are put together by code and the camera hint that depends on the platform.
 * The first table compares finished strings, and the second loads the dialogs afresh for each
 * platform and matches the wording loosely.
 */
import { attachment } from './activity';
import { connectApps } from './connectedApps';
import { moveItem } from './dialogs';
import { groupAddNewMembers } from './groups';
import { summary } from './summary';
import { workoutBuilder } from './workouts';

// The texts are composed while this table is built, before a test runs, so an exception in one of
// these calls stops the whole file and not just its row. The counts 1 and 2 pin the step from
// singular to plural, and `undefined` pins the fallback 'Calendar item'.
test.each([
  [moveItem.buildDialogMessage('photo', '05 MAR 2024'), 'Progress photos already scheduled for 05 MAR 2024.'],
  [moveItem.buildDialogMessage(undefined, '05 MAR 2024'), 'Calendar item already scheduled for 05 MAR 2024.'],
  [groupAddNewMembers.over200prompt.title(1), 'Adding this member will disable auto-posts.'],
  [groupAddNewMembers.over200prompt.title(2), 'Adding these members will disable auto-posts.'],
  [workoutBuilder.closeAlert.title(true), 'Discard changes?'],
  [workoutBuilder.closeAlert.title(false), 'Discard this workout?'],
  [summary.congratulations.title.fastestRun('Trail Run'), 'Fastest trail run ever!'],
  [
    connectApps.mfpSyncTxt(true),
    'Reconciling last 1 week of your food diary. This may take a few minutes. You can continue to use the app.',
  ],
  [
    connectApps.dialog.message({ clientName: 'Ann', fitnessApp: 'Fitbit' }),
    'Ann will get an auto-message with instructions how to download and connect the Fitbit app.',
  ],
  [attachment.fileSizeSuggestion, 'Attachments have to be smaller than 10 mb.'],
])('composes "%s"', (text, expected) => {
  expect(text).toBe(expected);
});

test.each([
  ['android', /^To use this feature, .* Camera option on\. $/],
  ['ios', /^Grant Quellorand access to your camera\. .*"Camera"$/],
])('tells people on %s where to allow the camera', (os, wording) => {
  // A registry of its own makes each row evaluate `dialogs` again. Without it the second platform
  // could be handed the module already loaded for the first.
  jest.isolateModules(() => {
    // `doMock` is not hoisted as `jest.mock` is, so it can use `os` from the row. It has to run
    // before the module is required.
    jest.doMock('@/platform/os', () => ({ os }));
    const { permission } = jest.requireActual<typeof import('./dialogs')>('./dialogs');
    expect(permission.deninedCameraText).toMatch(wording);
  });
});
