/**
 * Supplies the wording for building a workout and for managing the exercises in it. Nearly all
 * entries are fixed strings, and the title of the closing prompt is a function because it depends
 * on whether an existing workout is being edited. The exercise part also carries the length limit,
 * orientation and queue type of its videos, which are values for code and not for display.
 */
export const workoutBuilder = {
  searchInputHint: 'Try searching for an exercise by name',
  dialog: { title: 'Name of workout' },
  actionSheet: { title: 'What type of workout to build?' },
  importActionSheet: { title: 'Import From' },
  instructionTitle: 'Instructions',
  instructionPlaceholder:
    '(Optional) A short summary of this workout or general cues during workout.\n\nAdd rest times and any weight/rep/tempo targets with each exercise so the client can follow along with the mobile app.',
  targetInstructions:
    'Targets are short notes for reps, weight, time, tempo or distance targets to hit, or equipment settings to use.\n\nExamples:\n12, 10, 8 reps\n60 kg x 10 reps\n45 seconds per side\n3-1-1 tempo\nIncline 4%, speed 9',
  closeAlert: {
    // With `true` only the changes are lost and the text says so. With `false` there is no earlier
    // workout to fall back on, so it speaks of the whole workout.
    title: (isEdit: boolean) => (isEdit ? 'Discard changes?' : 'Discard this workout?'),
    description: 'This cannot be undone.',
    cancel: 'Cancel',
    delete: 'Discard',
  },
} as const;

/**
 * The same two keys stand in `trackerStrings` with the same title. They are separate copies, so
 * rewording one leaves the other as it was.
 */
export const workoutDef = {
  nullScrEntryDeletedTitle: 'Entry has been deleted.',
  nullScrEntryDeletedText: '',
} as const;

/**
 * Save and cancel each exist three times, for the page, the dialog and the header, and differ
 * partly in capitals, so pick the key by place. The limit of 300 seconds is 5 minutes. 'Optional'
 * is written into the labels of the instructions and tags, while the alert for blank fields asks
 * for the name. If a field becomes required, its label and the alert both need a look.
 */
export const manageExercise = {
  title: 'Exercises',
  tags: 'Tags',
  refine: 'Filter',
  selectVideo: 'SELECT VIDEOS',
  takeNewVideo: 'TAKE NEW VIDEO',
  newBlank: 'NEW BLANK EXERCISE',
  nameDialogTitle: 'Name of exercise',
  save: 'Save',
  clear: 'Clear',
  submitDialog: 'Save',
  cancelDialog: 'Cancel',
  cancelHeader: 'CANCEL',
  saveHeader: 'SAVE',
  addVideo: 'Film a quick video to remind clients on proper form as they complete homework workouts',
  addVideoButton: 'Add Video',
  /** `maxDuration` in seconds. */
  limits: { maxDuration: 300, orientation: 'landscape' },
  /** The type of an exercise video in the upload queue. */
  videoType: 'exerciseVideo',
  options: {
    name: { label: 'Name', placeholder: 'Tap here to add a name' },
    type: { label: 'Type', placeholder: 'Tap here to choose a type' },
    instructions: {
      label: 'Text Instructions (optional)',
      placeholder: 'Tap here to add text instructions ',
      editorTitle: 'Instructions',
      editorPlaceholder: 'Type instructions here',
    },
    tags: { label: 'Tags (optional)', placeholder: 'Tap here to add tags' },
  },
  emptyNameAlertTitle: 'Some fields cannot be blank',
  emptyNameAlertText: 'Please fill out the exercise name before saving',
  deleteExercise: 'Delete',
  removeVideo: 'Remove Video',
  replaceVideo: 'Replace Video',
  takeVideo: 'Take New Video',
  pickVideo: 'Pick Video',
  searchPlaceholder: 'Search for an exercise',
  add: 'Add',
  select: 'Select',
  added: 'Added',
  selected: 'Selected',
  edit: 'Edit',
} as const;
