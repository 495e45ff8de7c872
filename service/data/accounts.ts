import type { Clock } from './clock';

export const TRAINER = 1;
export const CLIENT = 21;
export const PASSWORD = 'training';

const TRAINER_NEWS = [
  'newUserGroupMessage',
  'newMessage',
  'comment',
  'clientHitGoal',
  'clientPersonalBest',
  'clientFirstWorkout',
  'paymentEvent',
  'zapierEvents',
];
const CLIENT_NEWS = ['newUserGroupMessage', 'newMessage', 'comment', 'trainerUpdates', 'reminders', 'paymentEvent'];
const BY_EMAIL = ['newMessage', 'reminders', 'trainerUpdates', 'clientDailySummary', 'paymentEvent'];

/** Trainer levels: 0 regular, 5 shared, 10 manager, 20 admin, 30 owner; null for clients. */
function settings(level: number | null, setUp: boolean) {
  const kinds = level === null ? CLIENT_NEWS : TRAINER_NEWS;
  const emailKinds = level === null ? kinds : [...kinds, 'clientDailySummary', 'weeklyFollowup', 'news'];
  return {
    unitBodystat: 'cm' as 'cm' | 'inches',
    unitDistance: 'km' as 'km' | 'miles',
    unitWeight: 'kg' as 'kg' | 'lbs',
    level,
    notification: Object.fromEntries(kinds.map((kind) => [kind, true])),
    email: Object.fromEntries(emailKinds.map((kind) => [kind, BY_EMAIL.includes(kind)])),
    mobileVideoQuality: 1,
    feature: { newWorkoutTracker: true } as Record<string, boolean>,
    reminderTime: 7,
    nutritionTrackingPerference: 'trackWithMFP',
    fitbitConnected: false,
    withingsConnected: false,
    mfpConnected: false,
    mfpDiaryShare: false,
    healthKit: { connected: false, hasAppleWatch: false },
    hasNewNotification: setUp,
    hasMobileSetup: setUp,
    isFirstSignin: !setUp,
    FbToken: null as string | null,
  };
}

function profile(firstName: string, lastName: string, clock: Clock, setUp: boolean) {
  return {
    firstName,
    lastName,
    phone: '',
    skypeID: '',
    birthDate: '',
    /** Centimetres. */
    height: null as number | null,
    sex: 'Not specified',
    activeLevel: '',
    country: 'United Kingdom',
    province: '',
    city: 'Bristol',
    timezone: 36,
    settings: {
      units: { bodystats: 'cm', distance: 'km', weight: 'kg' },
      /** Nobody has been assessed before the first sign-in. */
      fmsType: setUp ? 'full' : undefined,
      trainingPlanVisibleDay: 0,
      enableSignin: true,
      enableMessage: true,
    },
    setup: { joinedDate: clock.stamp(140 * 24 * 60), setupDate: setUp ? clock.stamp(139 * 24 * 60) : null },
    trainerBiography: '',
    trainerID: null as number | null,
    locationID: null as number | null,
    tags: { system: [] as string[], user: [] as string[] },
    certificates: [] as string[],
    services: [] as number[],
    referralCode: `${firstName}${lastName}`.toUpperCase(),
    profileIconUrl: null as string | null,
    profileIconVersion: 0,
    coverVideo: null as { status: string; videoUrls?: Record<string, string> } | null,
    allowEditProfile: true,
    isTestClient: false,
    latestSignedIn: setUp ? clock.stamp(95) : null,
  };
}

/** An outside service that a user links, by the setting that tells of it. */
export type Connection = 'mfpConnected' | 'fitbitConnected' | 'withingsConnected';

export interface Account {
  id: number;
  email: string;
  password: string;
  accounttype: typeof TRAINER | typeof CLIENT;
  businessID: number;
  status: 'active' | 'pending' | 'deactivated' | 'deleted';
  locked: boolean;
  /** The link to the wearable has run out. */
  fitbitExpired: boolean;
  /** When the outside services were last read. */
  synced: Record<Connection, string>;
  /** New terms of service: at the sign-in itself, or found by a later check. */
  newTerms: 'atSignIn' | 'later' | null;
  profile: ReturnType<typeof profile>;
  settings: ReturnType<typeof settings>;
}

type Details = Partial<Omit<Account, 'id' | 'email' | 'profile' | 'settings'>> & {
  profile?: Partial<Account['profile']>;
  settings?: Partial<Account['settings']>;
  /** False before the first sign-in. */
  setUp?: boolean;
};

const DANIEL = 101;
const MAYA = 102;
const PRIYA = 104;
const NORA = 201;

const AUTOMATIC_TAGS = [
  'personalBestLately',
  'needTrainingPlanSoon',
  'notSignedInLately',
  'highWorkoutCompliance',
  'lowNutritionCompliance',
  'notResponsedLately',
];

const toNames = (names: string) => names.split(',').map((name) => name.trim().split(' ') as [string, string]);

/** More people for lists that have pages. */
const TRAINER_NAMES = toNames(`Aisha Rahman, Anton Berg, Bianca Costa, Colin Frost, Delia Moran, Emil Sato, Fiona Doyle,
Gareth Pike, Helena Roth, Ivan Petrov, Joanna Blake, Karl Nyman, Leila Amari, Mateo Rios, Nina Falk, Otto Kern, Paula Reid,
Rhys Morgan`);
const CLIENT_NAMES =
  toNames(`Adrian Bell, Amara Osei, Beatrice Lund, Ben Castillo, Callum Price, Carla Moretti, Dana Kovacs,
Elena Petrova, Erik Holm, Farah Haddad, Finn Gallagher, Grace Mensah, Hanna Weber, Hugo Laurent, Ines Duarte, Isaac Cole,
Jonas Richter, Julia Nowak, Kofi Asante, Lara Winters, Leo Marchetti, Lucy Tran, Marcus Webb, Mila Horvat, Noah Fischer,
Olivia Hart, Petra Novak, Quentin Moss, Rosa Delgado, Samir Patel, Tessa Vogel, Victor Lindgren`);

export function createAccount(
  clock: Clock,
  accounttype: Account['accounttype'],
  id: number,
  [firstName, lastName]: [string, string],
  email: string,
  { setUp = true, profile: moreProfile, settings: moreSettings, ...more }: Details,
): Account {
  const threeHoursAgo = clock.stamp(180);
  return {
    id,
    email,
    password: PASSWORD,
    accounttype,
    businessID: 1,
    status: 'active',
    locked: false,
    fitbitExpired: false,
    synced: { mfpConnected: threeHoursAgo, fitbitConnected: threeHoursAgo, withingsConnected: threeHoursAgo },
    newTerms: null,
    ...more,
    profile: { ...profile(firstName, lastName, clock, setUp), ...moreProfile },
    settings: { ...settings(accounttype === TRAINER ? 0 : null, setUp), ...moreSettings },
  };
}

export function createAccounts(clock: Clock): Account[] {
  const trainer = (id: number, name: [string, string], email: string, level: number, details: Details = {}) =>
    createAccount(clock, TRAINER, id, name, email, { ...details, settings: { level, ...details.settings } });
  const client = (id: number, name: [string, string], email: string, details: Details = {}) =>
    createAccount(clock, CLIENT, id, name, email, {
      ...details,
      profile: { trainerID: MAYA, locationID: 11, ...details.profile },
    });

  return [
    trainer(DANIEL, ['Daniel', 'Reyes'], 'owner@example.com', 30, {
      profile: { locationID: 11, sex: 'male', phone: '+44 117 496 0101' },
    }),
    trainer(MAYA, ['Maya', 'Okafor'], 'trainer@example.com', 0, {
      profile: {
        locationID: 11,
        sex: 'female',
        birthDate: '1989-03-05',
        phone: '+44 117 496 0102',
        trainerBiography:
          'Strength coach for people who sit too much. I like simple plans, good sleep and a deadlift that feels easy.',
        certificates: ['Certified Strength and Conditioning Coach', 'First Aid'],
        services: [1, 3],
      },
    }),
    trainer(103, ['Oliver', 'Grant'], 'manager@example.com', 10, { profile: { locationID: 12, sex: 'male' } }),
    trainer(PRIYA, ['Priya', 'Nair'], 'shared@example.com', 5, { profile: { locationID: 12, sex: 'female' } }),
    ...TRAINER_NAMES.map((name, index) =>
      trainer(150 + index, name, `${name.join('.').toLowerCase()}@example.com`, 0, {
        profile: { locationID: 11 + (index % 2) },
      }),
    ),
    trainer(121, ['Ingrid', 'Solberg'], 'branded.trainer@example.com', 20, { businessID: 2 }),
    trainer(131, ['Caleb', 'Stone'], 'partner@example.com', 30, { businessID: 3 }),
    trainer(141, ['Helen', 'Frost'], 'strict.trainer@example.com', 30, { businessID: 4 }),

    client(NORA, ['Nora', 'Whitfield'], 'client@example.com', {
      profile: {
        sex: 'female',
        birthDate: '1991-08-14',
        height: 168,
        activeLevel: 'moderatelyActive',
        phone: '+44 7700 900201',
        skypeID: 'nora.whitfield',
        tags: { system: [], user: ['Morning', 'Marathon'] },
      },
      settings: { mfpConnected: true, fitbitConnected: false },
    }),
    client(202, ['Theo', 'Marsh'], 'new@example.com', { setUp: false, profile: { sex: 'male' } }),
    client(203, ['Alice', 'Brandt'], 'solo@example.com', { profile: { trainerID: null, sex: 'female' } }),
    client(204, ['Jack', 'Turner'], 'imperial@example.com', {
      profile: {
        sex: 'male',
        height: 183,
        settings: {
          units: { bodystats: 'inches', distance: 'miles', weight: 'lbs' },
          fmsType: 'modified',
          trainingPlanVisibleDay: 14,
          enableSignin: true,
          enableMessage: true,
        },
      },
      settings: { unitBodystat: 'inches', unitDistance: 'miles', unitWeight: 'lbs', fitbitConnected: true },
      fitbitExpired: true,
    }),
    client(205, ['Sam', 'Porter'], 'both@example.com'),
    client(206, ['Sam', 'Porter'], 'both@example.com', {
      businessID: 2,
      profile: { trainerID: 121, locationID: null },
    }),
    client(207, ['Liam', 'Becker'], 'branded@example.com', {
      businessID: 2,
      profile: { trainerID: 121, locationID: null, sex: 'male' },
    }),
    client(208, ['Wendy', 'Cho'], 'deactivated@example.com', { status: 'deactivated' }),
    client(209, ['Gabriel', 'Silva'], 'terms@example.com', { newTerms: 'atSignIn', setUp: false }),
    client(210, ['Zoe', 'Adams'], 'newterms@example.com', { newTerms: 'later', profile: { isTestClient: true } }),
    client(211, ['Ruben', 'Vance'], 'locked@example.com', { locked: true }),
    client(212, ['Edith', 'Lowell'], 'strict@example.com', {
      businessID: 4,
      profile: { trainerID: 141, locationID: null, sex: 'female' },
    }),
    ...CLIENT_NAMES.map((name, index) =>
      client(220 + index, name, `${name.join('.').toLowerCase()}@example.com`, {
        status: index % 11 === 4 ? 'pending' : index % 11 === 8 ? 'deactivated' : 'active',
        profile: {
          locationID: 11 + (index % 2),
          trainerID: { 3: DANIEL, 7: PRIYA }[index % 8] ?? MAYA,
          latestSignedIn: index % 11 === 4 ? null : clock.stamp(300 + index * 700),
          tags: {
            system: AUTOMATIC_TAGS.filter((_, tag) => (index + tag) % 9 === 0),
            user: [['Beginner'], [], ['Stability'], []][index % 4] ?? [],
          },
        },
      }),
    ),
  ];
}
