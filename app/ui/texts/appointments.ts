export const appt = {
  dialogTitle: '',
  /** An "s" follows when several failed. */
  errorUnableToSave: 'Unable to save Appointment',
  errorNoClientPickedTitle: 'No clients selected',
  errorNoClientPickedMessage: 'Select at least 1 client to schedule appointment',
  errorMaxGroupTitle: 'Maximum of clients',
  errorMaxGroupMessage: 'Maximum clients for group appointment is 6',
  errorMaxIndividualTitle: 'Maximum of clients',
  errorMaxIndividualMessage: 'You cannot add more than one client to an individual appointment.',
  errorRepeatTitle: 'No repeat date found',
  errorRepeatMessage: 'No repeat date found within the given duration.',
  noteInputPlaceholder: 'Tap here to add and share notes about this appointment.',
  videoCallButtonText: 'JOIN VIDEO CALL',
  apply: 'Apply',
  cancel: 'Cancel',
} as const;

export const opening = {
  noTypesTitle: 'No appointment types',
  noTypesMessage: 'Go to your Settings in the web app and create new appointments types',
  deniedTitle: 'Unable to view appointment',
  deniedMessage: 'You can only view your own appointment details.',
} as const;

export const videoCall = {
  /** By the state of the lobby. While the call is connected there is no text. */
  lobby: {
    connecting: { title: 'Connecting...' },
    callEnded: {
      title: 'You left the video call',
      description: 'How was the audio and video?',
      button: 'REJOIN',
    },
    sessionEnded: { title: 'Your session has ended', description: 'How was the audio and video?' },
    ratingSubmitted: { title: 'Thanks for the review!' },
    mediaBlocked: {
      title: 'Camera and microphone are disabled',
      description: 'Please allow browser access to your camera and microphone before rejoining.',
      button: 'REJOIN',
    },
    connectionError: { title: 'Connection Error', button: 'REJOIN' },
    invalidToken: { title: 'Invalid video call link', description: 'Please check the link before trying again' },
    permissionDenied: {
      title: 'Camera and microphone are disabled',
      description: 'Please allow access to your camera and microphone before rejoining',
      button: 'REJOIN',
      managePermission: 'Manage permissions',
    },
    ratingFeedback: {
      title: 'What was wrong with this call?',
      description: 'Help us to improve the service.',
      button: 'SUBMIT',
      error: 'Please tell us what was wrong to help us further improve this service',
    },
  },
  countdownTimer: {
    beforeMessage: 'Call is starting in',
    afterMessage: 'Time is up! Call is ending in',
    countdownFormatLong: 'HH:mm:ss',
    countdownFormatShort: 'mm:ss',
    countdownZeroLong: '00:00:00',
    countdownZeroShort: '00:00',
  },
  error: { notAvailable: 'Video call is not available' },
} as const;
