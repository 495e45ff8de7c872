/**
 * Holds the wording for media being sent, covering failed uploads, the stages a video passes
 * through, and the camera and flash controls.
 */
export const upload = {
  errorUpload: 'Failed to upload',
  errorMessage: 'Retry upload?',
  errorPicture: 'The new profile picture could not be sent.',
  retry: 'Retry',
} as const;

/**
 * `failed` names the tap itself as the way to retry, whereas `failedUpload` is a question and
 * needs answers beside it, such as `retry` and `cancel`.
 */
export const uploader = {
  delete: 'Delete',
  retry: 'Retry',
  cancel: 'Cancel',
  dialogTitle: '',
  deleteText: 'Are you sure you wish to delete this?',
  failed: 'Failed to send. Tap to retry',
  failedUpload: 'Failed to upload. Retry?',
} as const;

/**
 * `failed` has a `button` where the other stages have a `description`. Code that handles all the
 * stages alike has to tell it apart before reading either field.
 */
export const processingVideo = {
  processing: { title: 'Processing Video', description: 'Check back in a few minutes' },
  compressing: { title: 'Compressing Video', description: 'Check back in a few minutes' },
  uploading: { title: 'Uploading Video', description: 'Check back in a few minutes' },
  failed: { title: 'Failed to upload', button: 'Retry upload' },
  preparing: { title: 'Preparing video for sending', description: 'This may take a few minutes' },
} as const;

/**
 * Both stages promise the same notification, so the description is repeated and only the title
 * tells waiting from processing.
 */
export const videoWorkoutNullScreen = {
  processing: { title: 'Processing', description: 'You will receive a notification when your video is ready' },
  queued: { title: 'Waiting in line', description: 'You will receive a notification when your video is ready' },
} as const;

export const cameraControls = {
  cancel: 'Cancel',
  retake: 'Retake',
  useVideo: 'Use Video',
} as const;

export const flashControls = {
  auto: 'Auto',
  on: 'On',
  off: 'Off',
} as const;
