import type { Clock } from './clock';
import { sample } from './files';
import { createTable } from './table';

export interface ExerciseTag {
  type: string;
  name: string;
  label?: string;
}

export interface Exercise {
  id: number;
  name: string;
  description: string;
  recordType: string;
  /** Made by a business, or part of the library that all have. */
  type: 'custom' | 'system';
  businessID: number | null;
  tags: ExerciseTag[];
  media: object;
  videoType: string;
  version: string;
  dateAdded: string;
  /** Out of the library; the workouts that have it keep it. */
  isDeleted?: boolean;
}

const VIDEO = '/service/media/squat.mp4';

/** A video record with its still: the one of that name, else the common sample. */
export function videoRecord(name = 'squat') {
  const video = sample(`${name}.mp4`) ?? VIDEO;
  const still = sample(`${name}.png`) ?? sample(`${name}.jpg`) ?? sample('squat.png');
  const hls = sample(`${name}.m3u8`);
  return {
    type: 'awss3',
    status: 'ready',
    duration: 6,
    videoUrl: { ...(hls && { hls }), hd: video, mobile: video },
    thumbnailUrl: { hd: still, sd: still },
  };
}

const mediaOf = (name: string) => {
  if (name === 'youtube') return YOUTUBE;
  const still = sample(`${name}.png`);
  return sample(`${name}.mp4`)
    ? { media: videoRecord(name), videoType: 'awss3' }
    : { media: { type: 'none', status: 'ready', thumbnailUrl: { hd: still, sd: still } } };
};

/** A video that trainers have linked to. */
const YOUTUBE = {
  media: {
    type: 'youtube',
    token: 'wide-push-up',
    status: 'ready',
    thumbnailUrl: { hd: sample('push-up.png'), sd: sample('push-up.png') },
  },
  videoType: 'youtube',
};

export const CARDIO = {
  running: 137,
  walking: 136,
  elliptical: 132,
  cycling: 243,
  rowing: 135,
  general: 327,
  stair: 134,
};
export const REST = 326;
/** A cardio exercise of the sample business, not of the library that all have. */
export const OWN_CARDIO = 398;

/** What can be done with most equipment, so that the library has several pages. */
function variations() {
  const equipment = [
    ['Barbell', 'barbell'],
    ['Dumbbell', 'dumbbell'],
    ['Kettlebell', 'kettlebells'],
    ['Band', 'bands'],
    ['Cable', 'cable'],
    ['Sandbag', 'sandBag'],
    ['Landmine', 'landmine'],
    ['Machine', 'machine'],
  ];
  const moves = [
    ['Box Squat', 'quads', 'kneeDominant'],
    ['Reverse Lunge', 'glutes', 'kneeDominant'],
    ['Good Morning', 'hamstrings', 'hipDominant'],
    ['High Pull', 'traps', 'verticalPull'],
    ['Wide Row', 'middleBack', 'horizontalPull'],
    ['Chest Press', 'chestMid', 'horizontalPush'],
    ['Push Press', 'shoulderFront', 'verticalPush'],
    ['Wood Chop', 'obliques', 'antiRotationCore'],
  ];
  return moves.flatMap(([move, muscle, movement]) =>
    equipment.map(([name, key]) => `${name} ${move}|strength|${muscle}|${key}|${movement}|intermediate`),
  );
}

/** Name, record type, main muscle, equipment, movement, level; a trailing name is that of its video, or of its still alone. The order gives their ids. */
const LIBRARY = `
Back Squat|strength|quads|barbell|kneeDominant|intermediate|squat
Front Squat|strength|quads|barbell|kneeDominant|advanced|squat
Goblet Squat|strength|quads|kettlebells|kneeDominant|beginner|squat
Split Squat|strength|quads|dumbbell|kneeDominant|intermediate
Walking Lunge|strength|glutes|dumbbell|kneeDominant|beginner
Step-Up|strength|glutes|box|kneeDominant|beginner
Deadlift|strength|hamstrings|barbell|hipDominant|intermediate
Romanian Deadlift|strength|hamstrings|barbell|hipDominant|intermediate
Hip Thrust|strength|glutes|barbell|hipDominant|beginner
Kettlebell Swing|strength|glutes|kettlebells|hipDominant|intermediate
Glute Bridge|endurance|glutes|mat|hipDominant|beginner
Bench Press|strength|chestMid|barbell|horizontalPush|intermediate|bench-press
Dumbbell Press|strength|chestMid|dumbbell|horizontalPush|beginner
Push-Up|endurance|chestMid|bodyWeight|horizontalPush|beginner|push-up
Dip|endurance|triceps|bodyWeight|verticalPush|intermediate
Overhead Press|strength|shoulderFront|barbell|verticalPush|intermediate|overhead-press
Arnold Press|strength|shoulderFront|dumbbell|verticalPush|intermediate
Lateral Raise|strength|shoulderSide|dumbbell|verticalPush|beginner
Bent-Over Row|strength|middleBack|barbell|horizontalPull|intermediate|row
One-Arm Row|strength|middleBack|dumbbell|horizontalPull|beginner|row
Seated Cable Row|strength|middleBack|cable|horizontalPull|beginner|row
Face Pull|strength|shoulderRear|cable|horizontalPull|beginner|face-pull
Pull-Up|endurance|lats|pullUpBar|verticalPull|advanced
Lat Pulldown|strength|lats|cable|verticalPull|beginner
Biceps Curl|strength|bicep|dumbbell|horizontalPull|beginner
Triceps Pushdown|strength|triceps|cable|verticalPush|beginner
Plank|timedLongerBetter|abs|mat|antiExtensionCore|beginner|plank
Side Plank|timedLongerBetter|obliques|mat|antiRotationCore|beginner
Dead Bug|endurance|abs|mat|antiExtensionCore|beginner
Pallof Press|strength|obliques|bands|antiRotationCore|beginner
Farmer's Carry|timedStrength|forearms|dumbbell|generalConditioning|beginner
Wall Sit|timedLongerBetter|quads|bodyWeight|kneeDominant|beginner
Burpee|endurance|quads|bodyWeight|explosive|intermediate
Box Jump|endurance|quads|box|explosive|intermediate
Jump Rope|endurance|calves|jumpRope|generalConditioning|beginner
Battle Ropes|timedLongerBetter|shoulderFront|battlingRope|generalConditioning|intermediate
Mountain Climber|endurance|abs|bodyWeight|generalConditioning|beginner
200 m Sprint|timedFasterBetter|hamstrings|bodyWeight|explosive|advanced
Calf Raise|endurance|calves|bodyWeight|kneeDominant|beginner
Hip Flexor Stretch|general|quads|mat|staticStretches|beginner
Cat-Cow|general|lowerBack|mat|mobility|beginner
Thoracic Rotation|general|middleBack|mat|mobility|beginner
Wide Push-Up|endurance|chestMid|bodyWeight|horizontalPush|beginner|youtube
${variations().join('\n')}`;

const CARDIO_NAMES: [number, string][] = [
  [CARDIO.running, 'Running'],
  [CARDIO.walking, 'Walking'],
  [CARDIO.elliptical, 'Elliptical'],
  [CARDIO.cycling, 'Cycling'],
  [CARDIO.rowing, 'Rowing'],
  [CARDIO.general, 'General Cardio'],
  [CARDIO.stair, 'Stair Climber'],
];

export function createExercises(clock: Clock, newID: () => number) {
  const exercises = createTable<Exercise>('exercise', newID);
  const version = '2024-01-05 00:00:00';
  const none = { description: '', businessID: null, tags: [], media: { type: 'none' }, videoType: 'none', version };

  for (const [id, name] of CARDIO_NAMES)
    exercises.add({ ...none, id, name, recordType: 'cardio', type: 'system', dateAdded: clock.day(-700) });
  for (const [index, line] of LIBRARY.trim().split('\n').entries()) {
    const [name = '', recordType = '', mainMuscle = '', equipment = '', movement = '', level = '', video] =
      line.split('|');
    exercises.add({
      ...none,
      id: 400 + index,
      name,
      recordType,
      type: 'system',
      description: `Stand tall, brace your middle and breathe out on the way up. Stop when your form changes.`,
      tags: Object.entries({ mainMuscle, equipment, movement, level }).map(([type, tag]) => ({ type, name: tag })),
      ...(video && mediaOf(video)),
      dateAdded: clock.day(-600 + index * 3),
    });
  }
  const own = {
    ...none,
    type: 'custom' as const,
    businessID: 1,
    tags: [{ type: 'equipment', name: 'bodyWeight' }],
    dateAdded: clock.day(-12),
  };
  exercises.add({
    ...own,
    id: 399,
    name: 'Harbour Wall Drill',
    recordType: 'endurance',
    description: 'Face the wall, palms flat, and drive one knee up at a time.',
  });
  exercises.add({
    ...own,
    id: OWN_CARDIO,
    name: 'Harbour Stairs',
    recordType: 'cardio',
    description: 'Up the long flight by the pier, walk down, and up again.',
  });
  return exercises;
}

/** A pause between two exercises. */
export const REST_EXERCISE = {
  id: REST,
  name: 'Rest',
  recordType: 'rest',
  videoType: 'none',
  version: '1900-01-05 00:00:00',
};
