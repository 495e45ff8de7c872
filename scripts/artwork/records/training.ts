import type { Group } from '../model';
import { DONE } from './dailyItems';

/** Plans, the exercise library, the builder and the workout screens. */
export const training: Group[] = [
  {
    folder: 'app/assets/images/trainingPlan',
    files: {
      document: 'file-text',
      more: 'dots-three-vertical.bold',
      edit: 'pencil-simple',
      showAll: 'list-bullets',
      next: 'caret-right',
      check: 'check',
      star: 'star.fill',
      import: 'download-simple',
      folder: 'folder',
      program: 'stack',
      trainingPhase: 'calendar-dots',
      kettlebell: 'draw:gym/kettlebell',
      addInstructions: 'note-pencil',
      sort: 'sort-ascending',
      upload: 'upload-simple',
      link: 'link',
    },
  },
  {
    folder: 'app/feature/workoutBuilder/ui/images',
    files: {
      superset: 'link-simple',
      circuit: 'arrows-clockwise',
      delete: 'trash',
      addRest: 'clock-countdown',
      addExercise: 'barbell',
    },
  },
  {
    folder: 'app/assets/images/choiceMarks',
    size: 22,
    files: {
      icAddedexer: 'check-circle.fill',
      icAddexer: 'plus-circle',
      dot: 'circle',
      checkmark: 'check.bold',
      rectangle: 'check.bold',
    },
  },
  {
    folder: 'app/feature/exercises/ui/images',
    files: {
      icBack: { source: 'arrow-left', style: 'shadow' },
      icStatsmedal: 'medal',
      expand_arrow: 'caret-down',
      collapse_arrow: 'caret-up',
    },
  },
  {
    folder: 'app/assets/images/searchExercises',
    files: {
      'tennis-ball': 'tennis-ball',
      barbell: 'barbell',
      'body-weight': 'person-simple',
      cone: 'traffic-cone',
      partner: 'users',
      machine: 'gear-six',
      box: 'cube',
      sliders: 'arrows-horizontal',
    },
  },
  {
    folder: 'app/feature/workout/ui/images/preview',
    files: {
      scheduled: { source: 'barbell', style: 'disc' },
      tracked: DONE,
      interval: 'timer',
      regular: 'barbell',
      circuit: 'arrows-clockwise',
      video: 'monitor-play',
      inlineRest: 'clock-countdown',
      rest: { source: 'clock-countdown', style: 'tile', size: 44 },
      repeat: 'repeat',
      link: 'link',
      queued: { source: 'cloud-arrow-up', style: 'empty', size: 88 },
    },
  },
  {
    folder: 'app/feature/workout/ui/images/video',
    color: 'white',
    files: {
      airplay: 'airplay',
      pause: 'pause.fill',
      stop: 'stop.fill',
      play: 'play.fill',
      skipAhead: 'skip-forward.fill',
      skipBack: 'skip-back.fill',
      circle: 'circle.fill',
      flag: 'flag-checkered',
      first: 'medal',
      arrow: 'caret-right',
    },
  },
  {
    folder: 'app/feature/workout/ui/images/tracker',
    files: { addExercise: 'plus-circle', ic_options: 'dots-three.bold', icTimer: 'timer', icStopWatch: 'stop.fill' },
  },
  {
    folder: 'app/feature/cardio/ui/images',
    files: { heart: 'heart', icPlay: { source: 'play.fill', color: 'white', size: 84 } },
  },
  {
    folder: 'app/feature/summary/ui/images',
    color: 'white',
    files: {
      upTriangle: { source: 'triangle.fill', size: 8, color: 'green3' },
      'ic-share': 'share-network',
      sharePrimary: { source: 'share-network', style: 'shadow' },
      'ic-close': 'x',
      close: { source: 'x', style: 'shadow' },
      'ic-facebook': 'facebook-logo',
      'instagram-line': 'instagram-logo',
    },
  },
];
