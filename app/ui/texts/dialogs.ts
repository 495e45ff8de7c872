/*
 * Supplies the wording of general dialogs, navigation bar buttons, permission prompts, and the
 * calendar's move and date pickers. Most of it is constant. Two parts vary: permission texts are
 * picked by platform once, when the module loads, while the message about an occupied day is built
 * on each call from the item's kind and a date. The kind is imported as a type and disappears at
 * run time; the platform value is a real import that must be ready before the texts below are
 * evaluated.
 */
import type { CalendarItemKind } from '@/feature/calendar/model';
import { os } from '@/platform/os';

/**
 * The two delete refusals differ by reader: errorDeletePermission speaks to a client about "your
 * trainer", errorDeletePermissionTrainer leaves that out. The error texts are complete strings
 * without placeholders, so a caller has nothing to fill in.
 */
export const dialogs = {
  revertToScheduled: 'Revert To Scheduled',
  deleteText: 'Delete this item?',
  discardText: 'Discard entered data?',
  resume: 'Resume',
  discard: 'Discard',
  errorNoConnection: 'Please check your internet connection',
  errorMove: 'Unable to move',
  errorDelete: 'Unable to delete',
  errorDeletePermission: "Scheduled by your trainer. Can't delete.",
  errorDeletePermissionTrainer: 'No permission to delete.',
  errorAdd: 'Unable to add',
  errorSave: 'Unable to save',
  errorSaveValidation: 'Please fix the missing or invalid inputs highlighted in red.',
  errorNonUniqueName:
    'Your workout library already contains a workout with the same name. Please enter a different workout name.',
  errorSetRead: 'Unable to set all notification to readed',
  errorCopy: 'Unable to copy',
  errorSend: 'Unable to send',
  errorConnect: 'Unable to connect',
  errorSync: 'Unable to sync',
  errorDisconnect: 'Unable to disconnect',
  errorRetrieve: 'Unable to retrieve data',
  errorOpenLink: 'Could not open the link.',
  errorNotFound: '',
  errorGone: 'This has been deleted in the meantime.',
  featureNotAvailable:
    "The feature you're trying to use is currently not available on mobile. Head into the web app to access the full suite of Quellorand features.",
  yes: 'Yes',
  no: 'No',
  error: 'Error',
  cancel: 'Cancel',
  save: 'Save',
  delete: 'Delete',
  ok: 'Ok',
  build: 'Build',
  rename: 'Rename',
  duplicate: 'Duplicate',
  done: 'Done',
  apply: 'Apply',
  complete: 'Complete',
  edit: 'Edit',
} as const;

/**
 * Casing is stored in the strings and not derived: cancel is 'CANCEL' here and 'Cancel' in
 * `dialogs`, while open, next, post and import are in mixed case. Swapping one object for the
 * other therefore changes how a button looks.
 */
export const navbar = {
  cancel: 'CANCEL',
  save: 'SAVE',
  add: 'ADD',
  end: 'END',
  edit: 'EDIT',
  send: 'SEND',
  apply: 'APPLY',
  done: 'DONE',
  open: 'Open',
  next: 'Next',
  post: 'Post',
  import: 'Import',
} as const;

/**
 * Evaluated once at load, so a test that fakes the platform must do so before importing this
 * module. Any value other than 'android' takes the second wording of each text below.
 */
const isAndroid = os === 'android';

/**
 * The photo, camera, microphone and notification texts each have two wordings, because the path
 * through the phone's settings differs: Android goes through Permissions, the other through
 * "Privacy". The choice is already made when a caller reads the field, so these are plain strings.
 * deniedText is the same on both platforms and speaks of the camera alone. The button labelled by
 * deniedRetry says 'Settings', so it announces a trip to the settings and not a second attempt.
 */
export const permission = {
  deniedTitle: 'Permission denied',
  deniedText: 'Grant Quellorand access to your camera, you need to open your phone settings.',
  deniedRetry: 'Settings',
  deniedOk: 'Cancel',
  deninedPhotoText: isAndroid
    ? 'To use this feature, you need to grant Quellorand access to your photos. Go to Settings, then Permissions, then switch the Photos option on. '
    : 'Grant Quellorand access to your photos. You need to open your phone settings and "Privacy" -> "Photos"',
  deninedCameraText: isAndroid
    ? 'To use this feature, you need to grant Quellorand access to your camera. Go to Settings, then Permissions, then switch the Camera option on. '
    : 'Grant Quellorand access to your camera. You need to open your phone settings and "Privacy" -> "Camera"',
  deninedMicrophoneText: isAndroid
    ? 'To use this feature, you need to grant Quellorand access to your microphone. Go to Settings, then Permissions, then switch the Microphone option on. '
    : 'Grant Quellorand access to your microphone. You need to open your phone settings and "Privacy" -> "Microphone"',
  notificationText: isAndroid
    ? 'To use this feature, you need to grant Quellorand access push notifications. Go to Settings, then Permissions, then switch the Notification option on. '
    : 'Grant Quellorand access to push notifications. You need to open your phone settings and "Privacy" -> "Notifications"',
} as const;

export const session = {
  errorSwitchClient: "Can't switch to client. Please check your internet connection",
  errorSwitchTrainer: "Can't switch to trainer. Please check your internet connection",
} as const;

/**
 * Two statuses share the label 'Completed', so a status cannot be recovered from the text shown.
 * Compare the status itself.
 */
export const dailyItemStatus = {
  scheduled: 'Scheduled',
  completed: 'Completed',
  tracked: 'Completed',
} as const;

/**
 * The `?` in the mapped type lets a kind be left out, while a key that is not a CalendarItemKind
 * fails to compile. A newly added kind therefore compiles without a name here and falls back to
 * the general one in buildDialogMessage. Several kinds share a name on purpose of display: the
 * three workout kinds all read 'Workout'.
 */
const movedItemNames: { [Kind in CalendarItemKind]?: string } = {
  workoutRegular: 'Workout',
  workoutInterval: 'Workout',
  workoutCircuit: 'Workout',
  bodyStat: 'Body stats',
  photo: 'Progress photos',
  reminderPhoto: 'Progress photos',
  fms: 'FMS',
  cardio: 'Cardio',
  nutrition: 'Nutrition',
};

/**
 * The failure texts tell apart how far a replacement got: errorNotReplaced means the move
 * succeeded but the old item remains, so the day holds both; errorCantMove means the move itself
 * failed. Showing the wrong one would mislead the user about what is on the calendar.
 */
export const moveItem = {
  dialogTitle: 'Replace item?',
  // An undefined kind and a kind without a name both end as undefined, and `??` then supplies
  // 'Calendar item'. So ('cardio', 'May 3') gives "Cardio already scheduled for May 3." and
  // (undefined, 'May 3') gives "Calendar item already scheduled for May 3." The parentheses are
  // required, since the language forbids mixing `&&` and `??` without them. The date is inserted
  // as it comes, so the caller formats it.
  buildDialogMessage: (itemType: CalendarItemKind | undefined, date: string) =>
    `${(itemType && movedItemNames[itemType]) ?? 'Calendar item'} already scheduled for ${date}.`,
  errorNotReplaced: 'It was moved, but what was on that day could not be deleted. Both are there now.',
  nothingReplaced: 'What was on that day is still there.',
  errorCantMove: 'Unable to move. Please check your internet connection',
} as const;

/**
 * alertText and alertButton belong to a selection with no day in it. The disabledAlert pair is for
 * a reader who may not change a day because the trainer set it.
 */
export const datePicker = {
  title: 'Schedule',
  alertButton: 'OK',
  alertText: 'Pick at least one day',
  cancel: 'Cancel',
  save: 'Save',
  disabledAlertTitle: "Can't unschedule this item",
  disabledAlertText: "This is scheduled by your trainer and you can't change it",
} as const;

export const addPicker = {
  title: 'Add to',
  add: 'Add',
} as const;

export const selectPicker = {
  title: 'Calendar',
  select: 'Select',
  subheader: 'Tap days to schedule',
} as const;
