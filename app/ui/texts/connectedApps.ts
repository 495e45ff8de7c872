/**
 * Holds the wording for linking fitness apps and devices to the app: dialogs, step labels, sync
 * notices, and descriptions for before and after a connection. Nearly everything is a constant
 * string; a few functions insert an app name, a client name or a choice of noun into a sentence.
 * There is no state and no call order. `as const` makes the fields readonly with literal types for
 * the compiler, but it does not freeze the objects at run time. The track values in the first
 * object are data rather than wording, so rewording them like a label would change what other code
 * compares.
 */
export const connectApps = {
  dialog: {
    title: 'Send Instructions?',
    // Takes one object, so the two strings are passed by name and cannot be swapped by position.
    // With clientName 'Ann' and fitnessApp 'Fitbit' it reads "Ann will get an auto-message with
    // instructions how to download and connect the Fitbit app." Both are inserted unchanged, so an
    // empty name leaves a gap in the sentence.
    message: ({ clientName, fitnessApp }: { clientName: string; fitnessApp: string }) =>
      `${clientName} will get an auto-message with instructions how to download and connect the ${fitnessApp} app.`,
    notNow: 'Not Now',
    goToSetting: 'Settings',
    // The app name goes in once, after "from", so pass the display name, such as myFitnessPal
    // ('MyFitnessPal'), and not a tracking value such as trackMFP ('trackWithMFP').
    syncMessage: (app: string) =>
      `Seamlessly sync your meal data from ${app} to Quellorand to see how you're doing on your nutrition goals and allow your trainer to monitor your nutrition.`,
    // The result ends in a space: syncTitle('Fitbit') gives 'Connect Fitbit ' with 15 characters.
    // Text appended to it needs no space of its own, and an exact comparison has to include it.
    syncTitle: (app: string) => `Connect ${app} `,
    selectAppTitle: 'Which app do you wish to track your meals in?',
  },
  buyDevicesText: ' Buy devices here.',
  fitbit: 'Fitbit',
  myFitnessPal: 'MyFitnessPal',
  appleHealth: 'Apple Health',
  withings: 'Withings',
  // Values of a client's preferred meal tracking, never shown.
  trackFibit: 'trackWithFitbit',
  trackMFP: 'trackWithMFP',
  trackAppleWatch: 'trackWithAppleWatch',
  trackWithings: 'trackWithWithings',
  trackNone: 'noTracking',
  mealPreferenceDescription: 'If you connect more than 1 data source, tell us which data should be given priority.',
  connect: 'Connect',
  connected: 'Connected',
  cancel: 'Cancel',
  disconnect: 'Disconnect',
  disconnectText: 'This will stop this app from syncing with',
  mfp: 'MyFitnessPal',
  mfpTitle: 'MyFitnessPal',
  mfpStep1Connected: '1. Your account is connected',
  mfpStep1Connect: '1. Connect your account',
  mfpStep2: '2. Make diary public',
  mfpStep3: '3. Turn on diary syncing',
  mfpStep3Text: 'Diary syncing',
  mfpConnectDesc:
    'Connect your MyFitnessPal account to automatically import your caloric and macro nutrient totals for your trainer to view.',
  mfpConnectedDesc:
    'You and your trainer can now view your caloric and macro nutrient totals as you work towards your daily nutrition goals.',
  mfpShareDesc: 'Follow these instructions to make your food diary public so we can sync it for your trainer to view.',
  mfpShareDescConnectedDesc: 'Your food diary is public and syncs for your trainer to view.',
  mfpEnableShare: 'Turn on diary syncing',
  mfpShareSuccessTitle: 'Diary sharing successful',
  mfpShareSuccessText:
    'Reconciling last 2 weeks of your food diary. This may take a few minutes. You can continue to use the app.',
  mfpShareFailedTitle: 'Diary sharing unsuccessful',
  mfpShareFailedTxt: 'Please ensure you watch the video and make your food diary public.',
  mfpShareDisableTitle: 'Diary sharing turned off',
  mfpShareDisableText: 'You turned off diary sharing so we won’t be able to sync your diary.',
  mfpSyncTitle: 'Syncing',
  // The flag changes just the noun: true gives 'food diary', false gives 'caloric and macro
  // nutrient totals'. The period is literal text, 1 week here and 2 weeks in mfpShareSuccessText,
  // so neither sentence follows a change in how much is really synced.
  mfpSyncTxt: (diaryShare: boolean) =>
    `Reconciling last 1 week of your ${diaryShare ? 'food diary' : 'caloric and macro nutrient totals'}. This may take a few minutes. You can continue to use the app.`,
  mfpSyncErrorTxt: 'Unable to import your diary. Please check your sharing permissions.',
} as const;

/**
 * The first two are labels for the same control in its two states, ready to sync and already
 * syncing. The last one ends at the colon with no space or date, so whoever shows it must add
 * both.
 */
export const connectedDeviceSync = {
  syncEnabledTxt: 'Sync Now',
  syncDisabledTxt: 'Syncing in background...',
  disconnect: 'Disconnect',
  lastSyncedTxt: 'Last synced:',
} as const;

/**
 * Each key here also exists in `fitbit`, so one screen can read either object through the shared
 * keys. The literal types differ, though: a parameter typed `typeof withings` rejects `fitbit`,
 * and a shared one needs a union or plain string fields.
 */
export const withings = {
  name: 'Withings',
  title: 'Withings',
  description:
    'Connect your Withings Health Mate account to automatically import your weight, body fat and resting heart rate here. Your trainer can use the data to monitor your progress.',
  connectedDescription:
    'Your Withings account is now connected and automatically importing your weight, body fat and resting heart rate data here. Your trainer can view your stats to help monitor your progress.',
  syncingTitle: 'Syncing',
  syncingMessage: 'We are now syncing the last 1 week of your food diary. This may take a few minutes.',
  disconnectTitle: 'Disconnect?',
  disconnectMessage: 'This will stop this app from syncing with Withings.',
  cancel: 'Cancel',
  disconnect: 'Disconnnect',
} as const;

/**
 * Has the keys of `withings` plus `banner`. Code that accepts both objects must check for `banner`
 * before reading it, and a key added for a shared screen has to be added to both.
 */
export const fitbit = {
  name: 'Fitbit',
  title: 'Fitbit',
  banner: 'Fitbit steps and sleep data now syncs here. Reconnect Fitbit to grant new sleep permission.',
  description:
    'Connect your Fitbit account to automatically import your weight, body fat and resting heart rate here. Your trainer can view your stats to help monitor your progress.',
  connectedDescription:
    'Your Fitbit account is now connected and automatically importing your weight, body fat and resting heart rate data here. Your trainer can view your stats to help monitor your progress.',
  syncingTitle: 'Syncing',
  syncingMessage: 'We are now syncing the last 1 week of your food diary. This may take a few minutes.',
  disconnectTitle: 'Disconnect?',
  disconnectMessage: 'This will stop this app from syncing with Fitbit.',
  cancel: 'Cancel',
  disconnect: 'Disconnnect',
} as const;

/**
 * Carries no title, sync or disconnect texts, so it cannot stand in for `fitbit` or `withings` on
 * a screen that reads those. The two descriptions are for before and after the account is linked.
 */
export const facebook = {
  name: 'Facebook',
  description: 'Connect to Facebook to share your workout summaries to your timeline.',
  connectedDescription:
    'Your Facebook account is connected. Now you can share your workout summaries to your timeline.',
} as const;

/**
 * Both descriptions carry the same sentences, differing in a trailing space, so a rewording has to
 * be made twice. Of the three nested tips, wearItToSleep has a title but no description; code that
 * loops over them must allow for that.
 */
export const healthKit = {
  name: 'Apple Watch and Health App',
  description:
    'Connect your Apple Watch to share your daily caloric burn, steps, and sleep data with your trainer. Swipe to learn how to make the most of your Apple Watch. ',
  connectedDescription:
    'Connect your Apple Watch to share your daily caloric burn, steps, and sleep data with your trainer. Swipe to learn how to make the most of your Apple Watch.',
  wearItDuringDay: {
    title: 'Wear it during the day',
    description: 'Track your steps and daily caloric burn as you go about your activities.',
  },
  chargeItBeforeBed: {
    title: 'Charge it before bed',
    description: 'Use your downtime while having dinner or unwinding after work to recharge for sleep tracking.',
  },
  wearItToSleep: { title: 'Wear it to sleep' },
} as const;

/**
 * The capitals are part of the strings, so these are headings ready to show and need no case
 * conversion.
 */
export const preferedDataSource = {
  meals: 'MEALS',
  steps: 'STEPS',
  sleep: 'SLEEP',
  restingHeartRate: 'RESTING HEART RATE',
} as const;
