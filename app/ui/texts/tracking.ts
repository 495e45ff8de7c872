/**
 * Gives the wording for tracking workouts and cardio, from the start button through the timers and
 * pauses to the stats entered at the end. The objects are constants and independent of one
 * another, so a phrase that occurs in several of them is a separate copy in each. Line breaks
 * inside the strings are part of the layout. Not every string is for display: the interval player
 * also keeps type values here that are compared in code.
 */
export const trackerStrings = {
  checkInButton: 'CHECK IN',
  trackButton: 'START NOW',
  viewButton: 'VIEW',
  playButton: 'PLAY',
  resumeWorkout: 'Resume Workout',
  startOver: 'Start Over',
  startNowButton: 'Start now',
  schedule: 'SCHEDULE',
  resumeButton: 'RESUME',
  enterStats: 'ENTER STATS',
  saveButton: 'SAVE',
  follow: 'Follow each exercise and rest period\nfrom top to bottom.',
  optional: 'Any stats to record from this workout?\n  It’s completely optional.',
  nullScrEntryDeletedTitle: 'Entry has been deleted.',
  nullScrEntryDeletedText: '',
  editTrainingPlan: 'Edit in training plan',
  customizeThisDayOnly: 'Customize this day only',
  wishToEdit: 'How do you wish to edit',
  substitute: 'Substitute',
  actionSheetTitle: {
    fromMaster: "Scheduled by your trainer. Can't edit.",
    fromTrainer: "Scheduled by your trainer. Can't delete.",
  },
  markAsComplete: 'Mark As Complete',
} as const;

/**
 * Only the failed deletion invites another try. A workout that can't be found may be gone for
 * good, so its message gives a likely cause instead.
 */
export const workout = {
  errorNotFound: 'Cannot find workout. Entry may have been deleted.',
  errorDelete: "Can't delete workout. Please try again",
} as const;

/**
 * Translating or rewording 'workoutEnd', 'rest' or 'cardio' along with the labels would stop the
 * comparisons from matching, unless the list items change in the same step. 'End of workout' in
 * `workoutEndName` is a label and is free of that rule.
 */
export const workoutInterval = {
  start: 'START',
  remaining: 'REMAINING',
  completed: 'COMPLETED',
  comingNext: 'UP NEXT',
  workoutPaused: 'Workout Paused',
  workoutResume: 'Resuming workout',
  swipeToUnlock: 'SWIPE TO UNLOCK',
  workoutEndName: 'End of workout',
  /** The three types are compared with the items of the player's list, never shown. */
  workoutEndType: 'workoutEnd',
  workoutRestType: 'rest',
  workoutCardioType: 'cardio',
  endWorkout: 'End workout',
  discardText: 'Discard this workout?',
  completeAlert: 'Workout Complete!',
  completeText: 'Do you have any stats to enter?',
  enterStats: 'Enter Stats',
  justComplete: 'Just Complete',
} as const;

/**
 * The four messages for an empty result name the level at which nothing was found: programs in a
 * folder, workouts in a program, workouts in a phase, or workouts in a folder. Choose by the level
 * that was opened, or the message points to the wrong place.
 */
export const videoWorkout = {
  remainingTime: 'Remaining Time',
  endWorkout: 'End workout',
  noMasterProgram: 'No master Programs found in this folder',
  noWorkoutFromMasterProgram: 'No workouts found in this master program',
  noWorkoutFromTrainingPhase: 'No workouts found in this training phase',
  noMasterWorkout: 'No master workouts found in this folder',
  airPlaying: 'Video is currently playing through\nairplay mode on TV',
} as const;

/** @public */
export const overlayWithButtons = {
  markAsCompleteButton: 'MARK AS COMPLETE',
  startWorkoutButton: 'START WORKOUT',
  startTimerButton: 'START TIMER',
  enterStatsButton: 'ENTER STATS',
  selectDates: 'SELECT DATES',
  addToToday: 'ADD TO TODAY',
} as const;

/**
 * The texts for pausing, resuming, unlocking and ending repeat those of `workoutInterval` word for
 * word, so a change meant for both players is made twice. `discardText` asks about throwing the
 * activity away, while `endTitle` and `endText` go with an ending that saves it. Swapping them
 * would mislead people about their data.
 */
export const cardio = {
  discardText: 'Discard this activity?',
  errorNotFound: 'Cannot find cardio workout. Entry may have been deleted.',
  dialogTitle: '',
  startButton: 'START NOW',
  errorUnableToSave: 'Unable to save Cardio',
  start: 'START',
  workoutPaused: 'Workout Paused',
  workoutResume: 'Resuming workout',
  swipeToUnlock: 'SWIPE TO UNLOCK',
  endTitle: 'End cardio now?',
  endText: "We'll save this cardio and show you any new personal bests achieved.",
  targetTitle: 'Set a target for this cardio session?',
  endWorkout: 'End workout',
  description: 'Description',
  timeLeft: 'Time left:',
  targetReached: 'Target reached',
  banner: 'Any stats to record from this workout?\nIt’s completely optional.',
} as const;

/**
 * `noRecords` is for a missing personal best, `noStats` and its description for having no stats at
 * all. The breaks in the description are set by hand, so new wording needs them placed again.
 */
export const cardioDetails = {
  bestStatsText: 'Personal Best To Beat',
  noRecords: 'No record set yet.',
  noStats: 'No stats to show yet.',
  noStatsDescription:
    'Start tracking your workouts so we \ncan start recording your personal\nbests, and so you can try to beat \nthem to improve.',
} as const;
