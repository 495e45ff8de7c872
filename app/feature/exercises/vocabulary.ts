import type { ImageSourcePropType } from 'react-native';
import type { RecordType } from '@/api/workoutRecord';
import { EquipmentIcons } from './equipmentIcons';

// What exercises are sorted by. Keys are stored and sent, labels only shown. Businesses with the add-on "velmo" have an
// edition of their own.

export interface TagOption {
  value: string;
  label: string;
  icon?: ImageSourcePropType;
}
export interface TagSection {
  title: string;
  value: TagOption[];
  withIcon?: boolean;
  singleChoice?: boolean;
}
/** By the type of tag, in the order in which they are shown. */
export type TagSections = Readonly<Record<string, TagSection>>;

/** One label for both editions, or one for each that has the choice. */
type Labels = Readonly<Record<string, string | { standard?: string; velmo?: string }>>;

const MUSCLE: Labels = {
  abs: 'Abs',
  abductors: 'Abductors',
  adductors: 'Adductors',
  lowerBack: 'Back (Lower)',
  middleBack: 'Back (Middle)',
  bicep: 'Bicep',
  calves: 'Calves',
  chestInner: 'Chest (Inner)',
  chestMid: 'Chest (Mid)',
  chestUpper: 'Chest (Upper)',
  forearms: 'Forearms',
  glutes: 'Glutes',
  hamstrings: 'Hamstrings',
  lats: 'Lats',
  neck: 'Neck',
  obliques: 'Obliques',
  quads: 'Quads',
  shoulderFront: 'Shoulder (Front)',
  shoulderRear: 'Shoulder (Rear)',
  shoulderSide: 'Shoulder (Side)',
  traps: 'Traps',
  triceps: 'Triceps',
};

const LEVELS: Labels = {
  beginner: { standard: 'Beginner' },
  intermediate: { standard: 'Intermediate' },
  advanced: { standard: 'Advanced' },
  stability: { velmo: 'Stability' },
  strength: { velmo: 'Strength' },
  power: { velmo: 'Power' },
};

const MECHANICS: Labels = { compound: 'Compound', isolation: 'Isolation' };

const MOVEMENTS: Labels = {
  verticalPush: 'Vertical Push',
  verticalPull: 'Vertical Pull',
  horizontalPush: 'Horizontal Push',
  horizontalPull: 'Horizontal Pull',
  hipDominant: 'Hip Dominant',
  kneeDominant: 'Knee Dominant',
  mobility: { standard: 'Mobility' },
  dynamicWarmUp: { velmo: 'Dynamic Stretches' },
  staticStretches: 'Static Stretches',
  explosive: { standard: 'Plyometrics', velmo: 'Explosive' },
  isolation: { velmo: 'Isolation' },
  corrective: { velmo: 'Corrective' },
  antiExtensionCore: 'Anti-Extension Core',
  antiRotationCore: 'Anti-Rotation Core',
  generalConditioning: 'General Conditioning',
  uniLateral: 'Unilateral',
  biLateral: 'Bilateral',
  contraLateral: 'Contralateral',
  ipsiLateral: 'Ipsilateral',
};

/** The business's own exercises, and those that all have. */
const SOURCES: Labels = { custom: 'Custom Exercises', system: { standard: 'Quellorand', velmo: 'Velmo' } };

const EQUIPMENTS: Labels = {
  sled: 'Sled',
  bands: { standard: 'Resistance Bands', velmo: 'Band' },
  battlingRope: { standard: 'Battle Ropes', velmo: 'Rope' },
  bodyWeight: 'Body Weight',
  bosu: 'Bosu',
  box: 'Box',
  cable: 'Cable',
  dring: 'D - ring',
  dumbbell: 'Dumbbell',
  ezBar: 'EZ Bar',
  foamRoller: 'Foam Roller',
  jumpRope: 'Jump Rope',
  kettlebells: 'Kettlebell',
  landmine: 'Landmine',
  machine: 'Machine',
  mat: 'Mat',
  medicineBall: 'Medicine Ball',
  other: 'Other',
  plate: 'Plates',
  powerWheel: 'Power Wheel',
  pullUpBar: 'Pull-Up Bar',
  ropeHandle: 'Rope Handle',
  sandBag: 'Sandbag',
  sliders: 'Sliders',
  suspension: 'Suspension',
  balanceBoard: { standard: 'Balance Board' },
  superband: { standard: 'Superband' },
  barbell: { standard: 'Barbell' },
  bench: { standard: 'Bench' },
  slamBall: { standard: 'Slam Ball' },
  swissBall: { standard: 'Swiss Ball' },
  '2tennisBalls': { velmo: '2 Tennis Balls' },
  agilityLadder: { velmo: 'Agility Ladder' },
  '6InchBox': { velmo: 'Box (6 inch)' },
  '12InchBox': { velmo: 'Box (12 inch)' },
  '18InchBox': { velmo: 'Box (18 inch)' },
  cone: { velmo: 'Cone' },
  halfRoller: { velmo: 'Half Roller' },
  hurdle: { velmo: 'Hurdle' },
  lightWeight: { velmo: 'Light Weight' },
  partner: { velmo: 'Partner' },
  steelBell: { velmo: 'Steel Ball' },
  tank: { velmo: 'Tank' },
  tape: { velmo: 'Tape' },
  terraCore: { velmo: 'Terracore' },
};

const RECORD_TYPES: Readonly<Record<RecordType, string>> = {
  general: 'General (Display Only, e.g. Stretches)',
  endurance: 'Endurance (Reps, e.g. Burpees)',
  strength: 'Strength (Reps x Weights, e.g. Squats)',
  cardio: 'Cardio (e.g. Running)',
  timedLongerBetter: 'Timed (Longer Better, e.g. Planks)',
  timedFasterBetter: 'Timed (Faster Better, e.g. Sprints)',
  timedStrength: 'Timed Strength (Seconds x Weights)',
};

function buildOptions(labels: Labels, isVelmo = false): TagOption[] {
  return Object.entries(labels).flatMap(([value, entry]) => {
    const label = typeof entry === 'string' ? entry : entry[isVelmo ? 'velmo' : 'standard'];
    return label === undefined ? [] : [{ value, label }];
  });
}

/** By character code, as the service sorts. */
export const byLabel = (first: { label: string }, second: { label: string }) =>
  Number(first.label > second.label) - Number(first.label < second.label);

const buildEquipment = (isVelmo: boolean): TagOption[] =>
  buildOptions(EQUIPMENTS, isVelmo)
    .map((option) => ({ ...option, icon: EquipmentIcons[option.value] }))
    .sort(byLabel);

function buildSections(isVelmo: boolean) {
  const equipment: TagSection = { title: 'Equipment', value: buildEquipment(isVelmo), withIcon: true };
  const movement: TagSection = { title: 'Movement', value: buildOptions(MOVEMENTS, isVelmo) };
  const mechanics: TagSection = { title: 'Mechanics', value: buildOptions(MECHANICS) };
  const level: TagSection = { title: 'Level', value: buildOptions(LEVELS, isVelmo) };
  const muscles = buildOptions(MUSCLE);
  const filters: TagSections = {
    source: { title: 'Library', value: buildOptions(SOURCES, isVelmo) },
    mainMuscle: { title: 'Main Muscle', value: muscles },
    equipment,
    movement,
    mechanics,
    level,
  };
  const one = { singleChoice: true };
  const tags: TagSections = isVelmo
    ? { level: { ...level, ...one }, equipment, movement }
    : {
        mainMuscle: { title: 'Main muscles worked', value: muscles },
        equipment,
        movement,
        mechanics: { ...mechanics, ...one },
        level: { ...level, ...one },
      };
  return { filters, tags };
}

const standard = buildSections(false);
const velmo = buildSections(true);

/** What the library can be filtered by. */
export const buildFiltersConfig = (isVelmo: boolean) => (isVelmo ? velmo : standard).filters;
/** What an exercise can be given. */
export const buildTagsConfig = (isVelmo: boolean) => (isVelmo ? velmo : standard).tags;

/** How results are recorded. */
export const recordTypes: TagSection = { title: 'Type', value: buildOptions(RECORD_TYPES), singleChoice: true };

export const sortBy = [
  { value: 'name', text: 'Name' },
  { value: 'dateAdded', text: 'Date Added' },
] as const;
export type SortKey = (typeof sortBy)[number]['value'];
