/**
 * Holds the wording for adding a video, together with the limits and queue types of the two kinds
 * of trainer video. The limits are data for code, but the texts repeat them in words: `wrongTime`
 * says 2 minutes for the welcome video's `maxDuration` of 120, so the two must change together.
 */
export const videoUpload = {
  addVideoButton: 'ADD VIDEO',
  startRecording: 'START RECORDING',
  cancel: 'Cancel',
  removeVideo: 'Remove',
  replaceVideo: 'Replace With New Video',
  takeVideo: 'Take A New Video',
  pickVideo: 'Pick A New Video',
  unsupportedAlert: 'This video is unsupported.',
  wrongTime: 'Welcome video time limit is 2 minutes.',
  pickAgain: 'Pick again',
} as const;

// `videoType` is the type in the upload queue, `maxDuration` is in seconds.

export const welcomeVideo = {
  skipText: 'SKIP WATCHING',
  videoType: 'welcomeVideo',
  limits: { maxDuration: 120, orientation: 'portrait' },
  title: 'Welcome Video',
  titles: ['Making A Great', ' Welcome Video'],
  descriptions: [
    'This video is first thing users see when they sign into the mobile app.',
    'Show off your brand philosophy and personality and make that first impression count.',
  ],
} as const;

/**
 * The 30 seconds named in `content` are the `maxDuration` of 30 written out, so change both at
 * once. The bullets are part of the descriptions, and a list that draws its own would show two.
 */
export const profileVideo = {
  videoType: 'profileVideo',
  limits: { maxDuration: 30, orientation: 'landscape' },
  title: 'Why Train With Me',
  titles: ['Making A Great', 'Why Train With Me Video'],
  descriptions: [
    '• Introduce yourself and where you’re based',
    '• Your training services and philosophies',
    '• What sets you apart? Why train with you?',
  ],
  content: 'You have 30 seconds to make a great impression',
} as const;
