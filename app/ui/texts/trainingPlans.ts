/**
 * Supplies the wording for training phases: what to show when there is none, the headers, the form
 * and its errors, and the list with its actions. The empty screens are sorted by what is missing
 * and then by who is looking, since a trainer can be told to add something and a client can't. For
 * a trainer, missing workouts are split once more, because those of a phase from a Master Program
 * are added in that program and affect everyone subscribed to it. A start date that overlaps asks
 * for a correction, while an overlapping end date offers to move the later phases.
 */
export const trainingPlanStrings = {
  nullScreen: {
    noTrainingPlan: {
      trainer: {
        title: 'No Training Phase Set Up Yet',
        description:
          'Add a training phase for this client to follow and monitor their progress as they work toward their fitness goals.',
      },
      client: {
        title: 'No Training Program Set Up Yet',
        description:
          "If you have just signed up, your trainer may not have set up your training program yet. You'll get notified as soon as they're ready.",
      },
      cta: '+ Add Training Phase',
    },
    noWorkouts: {
      trainer: {
        fromProgram: {
          title: 'There are no workouts in this training phase. ',
          description:
            'To add workouts, edit the Master Program. Remember, this will change the program for everyone subscribed to it.',
        },
        custom: {
          title: 'Phase Needs Some Workouts.',
          description: 'Create a new workout here to allow clients to browse and start them anytime.',
        },
      },
      client: {
        title: 'Program Needs Some Workouts',
        description: 'Your training program does not have any workouts.',
      },
      cta: '+ ADD NEW WORKOUT',
    },
  },
  headerTitle: 'TRAINING PROGRAM',
  headerTitleUpcoming: 'UPCOMING TRAINING PROGRAM',
  onDemandWorkout: 'On-demand workouts',
  durationOngoing: 'Ongoing (no start/end dates)',
  errorUnableToAdd: 'Unable to add training phase.',
  errorUnableToSave: 'Unable to save trainig phase.',
  errorUnableToDelete: 'Unable to delete training phase.',
  startDateOverlapTitle: 'Start Date Overlaps Previous Phase.',
  startDateOverlapMessage: 'Change the start date or shorten previous phase.',
  endDateOverlapTitle: 'End Date Overlaps Next Phase.',
  endDateOverlapMessage: 'Automatically push back subsequent training phases?',
  instructionsPlaceHolder:
    'Add instructions for your clients on how to follow this training phase or share details like its main focus, goals, or what it includes.',
  instructionsTitle: 'Instructions',
  editPlanTitle: 'Phase',
  addNewPlanTitle: 'Add New Phase',
  givePlanName: 'Please give the training phase a name.',
  errorDateRange: "Training phase start date can't be bigger than the end date.",
} as const;

/**
 * 'GOALS + HABITS' already contains the word of `goals`, so the two are alternatives for one
 * heading and not parts to be joined.
 */
export const plansPage = {
  showAll: 'VIEW ALL',
  upcoming: 'UPCOMING',
  past: 'PAST',
  goals: 'GOALS',
  goalsHabits: 'GOALS + HABITS',
} as const;

/**
 * The actions come in two steps. 'Delete' in `actionOptions` is narrowed by `actionSubOptions` to
 * removing the phase alone or also moving the next one up. Time off has no such choice: its
 * message says that all later plans move up. The key `saveAs` carries the label 'Duplicate', so
 * look actions up by key and not by text.
 */
export const allPlansStrings = {
  title: 'TRAINING PHASES',
  deleteTimeOff: 'Delete time off block?',
  deleteTimeOffMessage: 'All subsequent training plans will be moved up',
  actionOptions: {
    delete: 'Delete',
    saveAs: 'Duplicate',
    edit: 'Edit',
    extend: 'Extend this move next back',
    cancel: 'Cancel',
  },
  actionSubOptions: { delete: 'Delete this', deleteMoveUp: 'Delete this, move next up', cancel: 'Cancel' },
  actionWeekMonth: { weeks: 'Weeks', months: 'Months' },
  addNewPlan: '+ Add Next Training Phase',
} as const;
