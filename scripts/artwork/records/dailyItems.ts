/*
 * Lists the pictures of scheduled and tracked items as groups, each with a folder, the look its
 * files share and a map from file name to shape. A plain string names only the shape, while an
 * object such as DONE also carries look settings of its own. The cardio activities recur in
 * several folders under different names and looks, so those maps come from one table through a
 * helper. DONE is exported because habits and workouts show the same tick.
 */
import type { Group, Look, Source } from '../model';

/** What is done: a tick on a green disc. */
export const DONE = { source: 'check.bold', style: 'disc', ground: 'green3', color: 'white', share: 0.6 } as const;

/**
 * Each key is both the activity and the raw material of its file names, so renaming a key renames
 * files in four folders. A new activity added here appears in all four as well.
 */
const cardioShapes = {
  cycling: 'person-simple-bike',
  elliptical: 'draw:cardio/elliptical',
  rower: 'draw:cardio/rower',
  running: 'person-simple-run',
  stairclimber: 'stairs',
  walking: 'person-simple-walk',
  general: 'heartbeat',
};

/**
 * The caller decides the name and, if needed, a look for each file. Names must come out distinct,
 * because of two equal ones only the later entry would remain.
 */
function named(name: (key: string) => string, look: Look = {}): Record<string, Look & { source: Source }> {
  // With the naming rule of the thumbs, 'rower' becomes 'rowing-thumb' with the source
  // 'draw:cardio/rower'. With the 'icon-' rule, 'stairclimber' becomes 'icon-stair-climber'; that
  // prefix also keeps the small icons apart from the large discs in the same folder.
  return Object.fromEntries(Object.entries(cardioShapes).map(([key, source]) => [name(key), { source, ...look }]));
}

/** What a day holds, in the calendar, the lists and the trackers. */
export const dailyItems: Group[] = [
  {
    folder: 'app/assets/images/status',
    style: 'disc',
    files: {
      icCardioScheduled: 'heartbeat',
      icScheduledworkout: 'barbell',
      icProgressphotoscheduled: 'camera',
      icStatscheduled: 'scales',
      icNutrition: 'fork-knife',
      icHabitScheduled: 'leaf',
      icAppointment: 'calendar-check',
      icCariotracked: DONE,
      icWorkoutTracked: DONE,
      icPhotoTracked: DONE,
      icStatsTracked: DONE,
      icHabitTracked: DONE,
    },
  },
  {
    folder: 'app/assets/images/scheduled',
    style: 'disc',
    size: 88,
    share: 0.55,
    files: { bodyStats: 'scales', fms: 'person-arms-spread', photos: 'camera' },
  },
  {
    folder: 'app/ui/components/calendar/images',
    style: 'disc',
    files: { icFmsScheduled: 'person-arms-spread', icFmsTracked: DONE },
  },
  {
    folder: 'app/ui/components/calendar/images/subtitleElements',
    size: 14,
    files: {
      'rpe-difficulty': 'chat-circle',
      'rpe-difficulty_2': 'clock',
      'rpe-difficulty_3': 'path',
      'rpe-difficulty_4': 'gauge',
    },
  },
  {
    folder: 'app/assets/images/cardioExercises',
    size: 160,
    files: { ...named((key) => key, { style: 'disc' }), tracked: DONE },
  },
  {
    folder: 'app/assets/images/cardioExercises',
    files: named((key) => `icon-${key === 'stairclimber' ? 'stair-climber' : key}`),
  },
  {
    folder: 'app/assets/images/cardioExercisesDetails',
    size: 84,
    color: 'white',
    files: named((key) => `ic_${key}`),
  },
  {
    folder: 'app/assets/images/cardioExercisesIcons',
    size: 44,
    style: 'tile',
    files: named((key) => `${key === 'rower' ? 'rowing' : key}-thumb`),
  },
  {
    folder: 'app/assets/images/targetIcons',
    color: 'grayAluminium',
    files: {
      'body-weight': 'scales',
      'custom-goal': 'target',
      fms: 'person-arms-spread',
      'kettlebell-only': 'draw:gym/kettlebell',
      photos: 'image',
      'on-white': 'fork-knife',
      'calendar-regular': 'calendar-blank',
    },
  },
  {
    folder: 'app/assets/images/timer',
    size: 40,
    color: 'white',
    files: {
      icLock: 'lock-simple',
      icSwipe: 'arrow-right',
      icNextExer: 'skip-forward.fill',
      icPause: 'pause.fill',
      icPreviExer: 'skip-back.fill',
      icStopExer: 'stop.fill',
      icResume: 'play.fill',
      fastForward: 'fast-forward',
    },
  },
  {
    folder: 'app/feature/workout/ui/interval/images',
    size: 84,
    color: 'white',
    files: { icPlay: 'play.fill', icRestNext: 'clock-countdown', flag: 'flag-checkered' },
  },
  { folder: 'app/assets/images/wod', color: 'white', files: { icWod: 'lightning.fill' } },
  { folder: 'app/assets/images/placeholder', files: { transparent: 'draw:controls/transparent' } },
  {
    folder: 'app/assets/images/placeholder',
    size: [320, 180],
    files: { 'group-13': 'draw:controls/videoPlaceholder' },
  },
];
