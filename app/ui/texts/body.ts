export const bodyStats = {
  navigationBarCancelText: 'CANCEL',
  navigationBarSaveText: 'SAVE',
  scheduledButton: 'TRACK',
  scheduledTitle: 'Body Stats',
  errorUnableToSave: 'Unable to save Body Stats',
  topText: 'Tap on a metric to go directly to its graph',
  errorProfileTitle: 'Fill in client’s profile',
  errorProfile: 'Client age and sex needed for caliper calculation',
} as const;

export const fms = {
  header: { total: 'TOTAL', raw: 'RAW', final: 'FINAL' },
  addComment: 'Tap here to add comments',
  modifiedTitle: 'Modified FMS',
  fullTitle: 'Full FMS',
  options: {
    changeToModify: 'Switch to Modified FMS',
    changeToFull: 'Switch to Full FMS',
  },
  addStats: 'Add Stats Now',
  scheduled: 'Scheduled',
  dialogTitle: '',
  errorTypeIsNotChanged: "We couldn't change type of fms for you, please try again later",
  errorTypeNotSaved: "FMS type wasn't saved",
  errorUnableToSave: 'Unable to save FMS',
  commentTitle: 'Add Comments',
  commentPlaceholder: 'Type comments here',
} as const;

export const photos = {
  scheduledTitle: 'Take Progress Photos',
  addPhotos: 'ADD PHOTOS',
  dialog: {
    instrustion: 'INSTRUCTIONS',
    forBestPhotos: 'For Best Progress Photos',
    clothes: 'Clothes',
    clothesText: 'Wear swimwear or athletic clothing to see your body change',
    backdrop: 'Backdrop',
    backdropText: 'Stand against a white wall or a plain background',
    poseNaturally: 'Pose Naturally',
    poseNaturallyText: 'Don’t suck in or push out',
    generalText:
      'We’ll take 3 photos from different angles today. You can compare them side by side as you get fitter.',
    startText: 'OK. LET’S START…',
    pickPhoto: 'PICK PHOTO',
    takeNow: 'TAKE NOW',
    consistentPosition: 'Stand in the same position each time',
    skip: 'SKIP THIS POSE',
    side: 'Side',
    front: 'Front',
    back: 'Back',
    undableToAddTitle: 'Unable to add to the future',
    unableToAddMessage: 'You can only add to today or pick a day in the past',
  },
  uploadTitle: 'Uploading photo',
  uploadHeaderTitle: 'Upload Photos',
  uploadDiscardMessage: "Photos that failed to upload won't be saved",
  tapToCompare: 'Tap here to compare progress side by side',
  tapToPortrait: 'Tap for portrait',
} as const;

export const graphView = {
  graphNullTitle: 'No Data Added Yet',
  graphNullText: 'Try changing the timeframe or start tracking your data.',
  unTrackedGraphNullText: 'Connect your Apple Health, Withings or Fitbit account to start sharing your data.',
  unTrackedManualAddGraphNullText:
    'Connect your Apple Health, Withings or Fitbit account to start sharing your data or enter your stats manually.',
} as const;
