import type { Group } from '../model';

/** Goals, food, body figures, connected apps and progress photos. */
export const health: Group[] = [
  {
    folder: 'app/assets/images/goals',
    files: {
      'goal-weight': 'scales',
      'goal-nutrition': 'fork-knife',
      customGoal: 'target',
      fitnessGoal: 'barbell',
      customHabitGoal: 'leaf',
      'goal-done': { source: 'check-circle.fill', size: 12, color: 'green3' },
    },
  },
  {
    folder: 'app/feature/goals/ui/images',
    files: { ic_options: 'dots-three.bold', longestStreak: { source: 'fire.fill', color: 'white' } },
  },
  {
    folder: 'app/feature/nutrition/ui/images',
    files: { star: 'star.fill', fitbit: 'mark:fitbit', mfp: 'draw:marks/mfp' },
  },
  {
    folder: 'app/feature/bodyStats/ui/images',
    files: { tap: 'hand-tap' },
  },
  {
    folder: 'app/feature/fms/ui/images',
    files: { notesBubble: 'chat-text' },
  },
  {
    folder: 'app/feature/graphs/ui/images',
    files: {
      bloodPressure: 'gauge',
      step: 'footprints',
      heartRate: 'heartbeat',
      'lean-mass': 'person-simple',
      sleep: 'bed',
    },
  },
  {
    folder: 'app/feature/connectApps/ui/images',
    size: 64,
    files: {
      fitbit: 'mark:fitbit',
      withings: 'draw:marks/withings',
      mfp: 'draw:marks/mfp',
      facebook: 'facebook-logo',
      appleWatch: 'watch',
      check: { source: 'check-circle.fill', size: 24, color: 'green3' },
      refresh: { source: 'arrows-clockwise', size: 24 },
      sleepApp: { source: 'moon-stars', size: 48, style: 'tile' },
    },
  },
  {
    folder: 'app/feature/photos/ui/images',
    files: {
      icCamera: 'camera-plus',
      timer: 'timer',
      guides: 'grid-four',
      cameraSwitch: 'camera-rotate',
      leftArrow: 'caret-left.bold',
      rightArrow: 'caret-right.bold',
      toLandscape: 'device-rotate',
      toPortrait: 'device-mobile',
      upload: { source: 'cloud-arrow-up', size: 88, style: 'empty' },
      uploadError: { source: 'cloud-warning', size: 88, style: 'empty' },
    },
  },
];
