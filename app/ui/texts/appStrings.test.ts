import { appStrings } from './appStrings';

test('a section that starts as a copy keeps its own wording and leaves its base alone', () => {
  const { appt, attachment, cardio, dialogs, fms, manageExercise, moreMenu, paymentInfo, workoutInterval } = appStrings;
  const { profile, welcomeVideo } = appStrings;

  expect(cardio).toMatchObject({
    discardText: 'Discard this activity?',
    enterStats: 'ENTER STATS',
    errorNoConnection: 'Please check your internet connection',
  });
  expect(workoutInterval).toMatchObject({ enterStats: 'Enter Stats', cancel: 'Cancel' });
  expect(dialogs.discardText).toBe('Discard entered data?');

  expect(attachment.photoDialog).toMatchObject({ title: 'Name of photo?', cancel: 'Cancel' });

  expect(moreMenu.title.settings).toBe('SETTINGS');
  expect(moreMenu.removeAlertTitle).toBe('Confirmation');
  expect(paymentInfo.title).toBe('Payment information');

  expect(appt).toMatchObject({ options: { deleteAll: 'All events' }, errorMove: 'Unable to move' });
  expect(fms.options).toMatchObject({ rename: 'Rename', changeToFull: 'Switch to Full FMS' });

  expect(profile.moreMenu).toMatchObject({ move: 'Move To Another Day', takeAPhoto: 'Take a Photo' });
  expect(welcomeVideo).toMatchObject({ wrongTime: 'Welcome video time limit is 2 minutes.', title: 'Welcome Video' });
  expect(manageExercise).toMatchObject({
    discard: 'Discard',
    startRecording: 'START RECORDING',
    addVideoButton: 'Add Video',
  });
});

test.each([
  [
    appStrings.moveItem.buildDialogMessage('photo', '05 MAR 2024'),
    'Progress photos already scheduled for 05 MAR 2024.',
  ],
  [
    appStrings.moveItem.buildDialogMessage(undefined, '05 MAR 2024'),
    'Calendar item already scheduled for 05 MAR 2024.',
  ],
  [appStrings.groupAddNewMembers.over200prompt.title(1), 'Adding this member will disable auto-posts.'],
  [appStrings.groupAddNewMembers.over200prompt.title(2), 'Adding these members will disable auto-posts.'],
  [appStrings.workoutBuilder.closeAlert.title(true), 'Discard changes?'],
  [appStrings.workoutBuilder.closeAlert.title(false), 'Discard this workout?'],
  [appStrings.summary.congratulations.title.fastestRun('Trail Run'), 'Fastest trail run ever!'],
  [
    appStrings.connectApps.mfpSyncTxt(true),
    'Reconciling last 1 week of your food diary. This may take a few minutes. You can continue to use the app.',
  ],
  [
    appStrings.connectApps.dialog.message({ clientName: 'Ann', fitnessApp: 'Fitbit' }),
    'Ann will get an auto-message with instructions how to download and connect the Fitbit app.',
  ],
  [appStrings.attachment.fileSizeSuggestion, 'Attachments have to be smaller than 10 mb.'],
])('composes "%s"', (text, expected) => {
  expect(text).toBe(expected);
});

test.each([
  ['android', /^To use this feature, .* Camera option on\. $/],
  ['ios', /^Grant Quellorand access to your camera\. .*"Camera"$/],
])('tells people on %s where to allow the camera', (os, wording) => {
  jest.isolateModules(() => {
    jest.doMock('@/platform/os', () => ({ os }));
    const { permission } = jest.requireActual<typeof import('./dialogs')>('./dialogs');
    expect(permission.deninedCameraText).toMatch(wording);
  });
});
