import { clientStoreName } from '@/core/config';
import type { UserUnits } from '@/core/units';
import { CardioTypes } from '@/feature/cardio/model';
import { cardioStats, formatUnitsByExercise } from '@/feature/cardio/stats';
import { formatTime } from '@/ui/format/dateHelper';
import { APIFormat, DisplayDateFormat, getDateMoment } from '@/ui/format/datetime';
import { rpe } from '@/ui/texts/summary';
import { activityTypes, type ActivityData, type ActivityType, type TimelineActivity } from './model';

export const linkTypes = {
  BODY_STATS: 'bodyStats',
  NUTRITION: 'nutrition',
  CARDIO: 'cardio',
  WORKOUT: 'workout',
  USER: 'user',
  PAYMENT: 'payment',
  PURCHASE: 'purchase',
  PROGRAM: 'program',
  PROGRESS_PHOTO: 'progressPhoto',
  COMMENT_PHOTO: 'commentPhoto',
  GOAL: 'goal',
  HABIT: 'habit',
} as const;
export type LinkType = (typeof linkTypes)[keyof typeof linkTypes];

export const activityStatusTypes = {
  COMPLETED: 'completed',
  CHECKED_IN: 'checkedIn',
  MISSED: 'missed',
  NONE: null,
} as const;

/** Opens what it names. */
export interface Link {
  type: Exclude<LinkType, 'progressPhoto'>;
  id: number;
  value: string;
  date?: string;
}
/** The pictures of a day. */
export interface PhotoStrip {
  type: 'progressPhoto';
  date: string;
  /** Whose they are. */
  user: number;
}
export type Segment = string | Link | PhotoStrip;
/** What isn't there leaves a gap, as an empty text does. */
type Gap = null | false | undefined;
type Sentence = (Segment | Gap)[];

export interface ActivityBadge {
  type: string;
  /** Of a connection: which app. */
  status: string | null;
  hasPersonalBest: boolean;
}
export interface ShownActivity {
  /** A day's habits have ids of their own, which other activities may have, too. */
  key: string;
  user: (NonNullable<TimelineActivity['user']> & { activityIcon: ActivityBadge }) | null;
  /** When it was, in UTC. */
  date: string;
  /** Joined with nothing between them they read as a sentence. */
  messages: Segment[];
}

type Units = Pick<UserUnits, 'unitWeight' | 'unitDistance'>;

const isThere = (segment: Segment | Gap): segment is Segment => Boolean(segment);
const only = (...segments: Sentence): Segment[] => segments.filter(isThere);
const plural = (count: number, word: string) => (count > 1 ? `${word}s` : word);

// Links

const linkTo = (
  type: Link['type'],
  target: { id: number; date?: string | null | undefined } | null | undefined,
  value: string,
): Link | null => (target ? { type, id: target.id, value, ...(target.date ? { date: target.date } : {}) } : null);
const named = (
  type: Link['type'],
  target: { id: number; name: string; date?: string | null | undefined } | null | undefined,
) => (target ? linkTo(type, target, `${target.name} `) : null);
const userLink = ({ user }: TimelineActivity, ending = '') =>
  linkTo('user', user && { id: user.id }, `${user?.firstName} ${user?.lastName}${ending} `);
const bodyStatsLink = ({ bodyStatusID, date }: ActivityData, text: string) =>
  linkTo('bodyStats', { id: bodyStatusID ?? -1, date }, `${text} `);

// Pieces of several sentences

const comments = (count: number | null | undefined) => {
  const number = count ?? 0;
  return `added ${number} ${plural(number, 'comment')} `;
};
const planText = ({ plan }: ActivityData) => plan && `${plan.name} `;
const invoiceText = (invoice: ActivityData['invoice']) => `Invoice: ${invoice?.invoiceNumber ?? ''} `;
function startText({ subscription }: ActivityData): string {
  const date = subscription?.startDate ?? '';
  // A day alone is the same everywhere.
  return `${getDateMoment(date, date.length > APIFormat.length).format(DisplayDateFormat)} `;
}

const TEENS = [11, 12, 13];
/** 1st, 2nd, 3rd, 4th, 11th, 21st */
const ordinal = (number: number) =>
  `${number}${TEENS.includes(number % 100) ? 'th' : (['th', 'st', 'nd', 'rd'][number % 10] ?? 'th')}`;

function tellWorkout(item: TimelineActivity): Sentence {
  const { dailyWorkout, milestoneWorkout } = item.data;
  if (!dailyWorkout) return ['Workout item was completed'];
  const bests = item.data.personalBests ?? 0;
  const commentCount = item.data.numberOfComments ?? 0;
  const rating = dailyWorkout.rpe ?? 0;
  const level = rpe.statusText[rating - 1];
  const first = item.user?.firstName ?? '';
  const isRated = level !== undefined;
  const mark = bests > 0 && !isRated && commentCount === 0 ? '.' : bests === 0 && commentCount > 0 ? ',' : '';
  const isJoined = (isRated || commentCount > 0) && !(bests === 0 && commentCount > 0);
  const done = only(
    'completed ',
    linkTo('workout', dailyWorkout, `${dailyWorkout.name.trim()}${mark} `),
    isJoined && 'and ',
    isRated && `rated it as RPE ${rating}/10 (${level})${bests > 0 ? '.' : ''} `,
    bests > 0 && ` ${first} set ${bests} new personal ${plural(bests, 'best')} `,
    commentCount > 0 && `and ${comments(commentCount)}`,
  );
  if (!milestoneWorkout) return only(userLink(item), ...done);
  const milestone =
    milestoneWorkout <= 1
      ? [userLink(item, "'s"), '1st workout ever!']
      : [userLink(item), `just did their ${ordinal(milestoneWorkout)} workout!`];
  return only(...milestone, ` ${first} `, ...done);
}

const CARDIO_WORDS: Readonly<Record<number, { verb: string; noun: string }>> = {
  [CardioTypes.running]: { verb: 'ran', noun: 'a run' },
  [CardioTypes.cycling]: { verb: 'cycled', noun: 'a cycling session' },
  [CardioTypes.walking]: { verb: 'walked', noun: 'a walk' },
  [CardioTypes.rowing]: { verb: 'rowed', noun: 'a rowing session' },
  [CardioTypes.stair]: { verb: 'climbed stairs', noun: 'a stair climbing session' },
  [CardioTypes.elliptical]: { verb: 'exercised on an elliptical trainer', noun: 'an elliptical trainer session' },
};
const OTHER_CARDIO = { verb: 'exercised', noun: 'an exercise session' };

function tellCardio(item: TimelineActivity, units: Units): Sentence {
  const { dailyWorkout, exerciseID, time } = item.data;
  if (!dailyWorkout) return ['Cardio item was completed '];
  const exercise = exerciseID ?? undefined;
  const { distance } = cardioStats({ distance: item.data.distance, exerciseID: exercise }, units);
  const { verb, noun } = CARDIO_WORDS[exercise ?? 0] ?? OTHER_CARDIO;
  const bests = item.data.personalBests ?? 0;
  const isBoth = Boolean(distance && time);
  const link = (text: string) => linkTo('cardio', dailyWorkout, `${text} `);
  const bestText = isBoth
    ? `${item.user?.firstName} set ${bests > 1 ? bests : 'a'} new personal ${plural(bests, 'best')} `
    : 'setting a new personal best ';
  return only(
    userLink(item),
    ...(distance || time
      ? [
          `${verb} `,
          distance ? link(`${distance} ${formatUnitsByExercise(units, exercise).unitDistance}`) : 'for ',
          isBoth && 'in ',
          time ? link(`${formatTime(time)}${isBoth && bests > 0 ? '.' : ''}`) : null,
        ]
      : ['completed ', link(noun)]),
    bests > 0 && bestText,
    (item.data.numberOfComments ?? 0) > 0 && `and ${comments(item.data.numberOfComments)}`,
  );
}

function tellBodyStats(item: TimelineActivity, { unitWeight }: Units): Sentence {
  const { data } = item;
  const { weight, fat, bloodPressureSystolic: systolic, bloodPressureDiastolic: diastolic, heartRate } = data;
  const tell = (start: string, text: string) => [userLink(item), start, bodyStatsLink(data, text)];
  if (weight) return tell('weighed in at ', `${weight} ${unitWeight}${fat ? ` with ${fat}% BF` : ''}`);
  if (fat) return tell('added a body fat of ', `${fat}% BF`);
  if (systolic && diastolic) return tell('measured their blood pressure at ', `${systolic} / ${diastolic} mmHG`);
  if (heartRate) return tell('measured their resting heart rate at ', `${heartRate} bpm`);
  return tell('added ', 'body measurements');
}

const ATTEMPTS: Readonly<Record<number, string>> = { 1: 'first', 2: 'second', 3: 'third' };

function tellFailedPayment(item: TimelineActivity): Sentence {
  const { retryCount, willRetry, isArchived, invoice } = item.data;
  const count = retryCount ?? 0;
  const owner = userLink(item, "'s");
  const attempt = ATTEMPTS[count];
  // The third attempt can be the last one; the first two never are.
  if (attempt && (willRetry || count < 3))
    return [owner, `${attempt} payment attempt for `, invoiceText(invoice), 'failed '];
  if (willRetry) return count > 3 ? [owner, 'attempt ', `${count} `, 'for ', invoiceText(invoice), 'failed '] : [];
  return only(
    owner,
    'last payment attempt for ',
    invoiceText(invoice),
    'failed. ',
    isArchived && ' Their account has been archived',
  );
}

function tellNewClientPurchase(item: TimelineActivity): Sentence {
  const { data } = item;
  const status = data.subscription?.status;
  const isUpcoming = status === 'upcoming';
  const isSetUp = isUpcoming || status === 'active';
  return only(
    'A new client ',
    userLink(item),
    'just purchased ',
    planText(data),
    `through ${clientStoreName}`,
    isSetUp && '. ',
    isSetUp && planText(data),
    isSetUp && (isUpcoming ? 'was successfully set up and will start on ' : 'was successfully set up '),
    isUpcoming && startText(data),
  );
}

function tellAcceptedInvitation(item: TimelineActivity): Sentence {
  const { data } = item;
  if (data.plan?.type !== 'plan') return [planText(data), 'was successfully set up '];
  const status = data.subscription?.status;
  const isUpcoming = status === 'upcoming';
  return only(
    userLink(item),
    'added their credit card. ',
    (isUpcoming || status === 'active') && planText(data),
    status === 'active' && 'was successfully set up and starts today ',
    isUpcoming && 'was successfully set up and will start on ',
    isUpcoming && startText(data),
  );
}

function tellAutomation(item: TimelineActivity): Sentence {
  const { program, trainer } = item.data;
  const groups = (item.data.userGroups ?? []).map(({ name }) => name);
  const [first, second, ...others] = groups;
  const groupText = `${[first, second].filter(Boolean).join(', ')}${others.length > 0 ? `, and ${others.length} more` : ''} `;
  const isInGroups = groups.length > 0;
  return only(
    userLink(item),
    'was ',
    program && 'subscribed to ',
    named('program', program),
    program && isInGroups !== Boolean(trainer) && 'and was ',
    isInGroups && `automatically added to ${groupText}`,
    isInGroups && trainer && 'and was ',
    trainer && `assigned to ${trainer.firstName} ${trainer.lastName}`,
  );
}

function tellHabits(item: TimelineActivity): Sentence {
  const habits = item.data.habits ?? [];
  const links = habits.map(({ habitsDailyItemID: id, name }, index) => {
    const after = habits.length - 1 - index;
    return linkTo('habit', { id }, `${name}${after > 1 ? ', ' : after === 1 ? ' ' : ''}`);
  });
  if (links.length > 1) links.splice(-1, 0, null);
  return [userLink(item), 'completed ', ...links.map((link) => link ?? 'and ')];
}

function tellStreak(item: TimelineActivity): Sentence {
  const [habit] = item.data.habits ?? [];
  if (!habit) return [];
  const { habitsDailyItemID: id, name, streak, streakMilestone } = habit;
  return [
    userLink(item),
    'completed ',
    linkTo('habit', { id }, `${name} `),
    streakMilestone > 1
      ? `and earned a ${streak} day badge for this winning streak`
      : `and is on a ${streak} day winning streak`,
  ];
}

const tellComment =
  (toLink: (data: ActivityData) => Link | null) =>
  (item: TimelineActivity): Sentence => [
    userLink(item),
    comments(item.data.numberOfComments),
    'to ',
    toLink(item.data),
  ];
const tellMissed =
  (type: 'workout' | 'cardio') =>
  (item: TimelineActivity): Sentence =>
    item.data.dailyWorkout ? [userLink(item), 'missed ', named(type, item.data.dailyWorkout)] : [];
const tellPlain =
  (text: string) =>
  (item: TimelineActivity): Sentence => [userLink(item), text];

const APPS: Readonly<Record<string, string>> = {
  mFP: 'MyFitnessPal',
  fitbit: 'FitBit',
  withings: 'Nokia Health',
  facebook: 'Facebook',
};

type Tell = (item: TimelineActivity, units: Units) => Sentence;
type Told = readonly [badge: string, status: string | null, tell: Tell];
const { COMPLETED, CHECKED_IN, MISSED, NONE } = activityStatusTypes;

/** The badge of each kind of activity, and its sentence. */
const KINDS: Readonly<Record<ActivityType, Told>> = {
  activityWorkout: ['workout', CHECKED_IN, tellWorkout],
  missedWorkout: ['workout', MISSED, tellMissed('workout')],
  activityCardio: ['cardio', CHECKED_IN, tellCardio],
  missedCardio: ['cardio', MISSED, tellMissed('cardio')],
  bodyStats: ['bodyStats', COMPLETED, tellBodyStats],
  progressPhoto: [
    'progressPhoto',
    COMPLETED,
    (item) => [
      userLink(item),
      'added progress photos ',
      item.data.photoDate && item.user && { type: 'progressPhoto', date: item.data.photoDate, user: item.user.id },
    ],
  ],
  clientSetup: ['setup', NONE, tellPlain('signed in for the first time and completed their app setup ')],
  thirdPartyConnect: [
    'thirdPartyConnect',
    NONE,
    (item) => [userLink(item), `connected ${APPS[item.data.connectedApp ?? ''] ?? 'a third-party app'} `],
  ],
  paymentFailed: ['failed', NONE, tellFailedPayment],
  paymentAddCreditCard: ['payment', NONE, tellPlain('added a credit card to their account ')],
  paymentUpdateCreditCard: ['payment', NONE, tellPlain('updated their credit card information ')],
  paymentInvitation: [
    'payment',
    NONE,
    (item) => [
      'An invitation to ',
      item.data.plan?.type ? 'set up ' : 'purchase ',
      planText(item.data),
      'was sent to ',
      userLink(item),
    ],
  ],
  paymentInvoice: [
    'payment',
    NONE,
    (item) => [invoiceText(item.data.invoice), 'was sent and has been paid by ', userLink(item)],
  ],
  paymentRefund: [
    'payment',
    NONE,
    (item) => [
      invoiceText(item.invoice),
      item.charge?.amount === item.charge?.amountRefunded ? 'was refunded to ' : 'was partially refunded to ',
      userLink(item),
    ],
  ],
  paymentTrainerPurchase: [
    'payment',
    NONE,
    (item) => {
      const isUpcoming = item.data.subscription?.status === 'upcoming';
      return only(
        planText(item.data),
        'for ',
        userLink(item),
        isUpcoming ? 'was successfully set up and will start ' : 'was successfully set up ',
        isUpcoming && startText(item.data),
      );
    },
  ],
  paymentNewClientPurchase: ['payment', NONE, tellNewClientPurchase],
  paymentInvitationPurchase: ['payment', NONE, tellAcceptedInvitation],
  paymentDeclinePurchase: ['payment', NONE, (item) => [userLink(item), 'declined to purchase ', item.data.plan?.name]],
  paymentSelfCancel: ['payment', NONE, (item) => [userLink(item), 'just cancelled ', item.data.plan?.name]],
  automationPayment: ['automation', NONE, tellAutomation],
  automationExternal: ['automation', NONE, tellAutomation],
  autoImportedUser: [
    'automation',
    NONE,
    (item) => [userLink(item), 'was automatically imported from ', item.data.applicationType || 'external source'],
  ],
  commentWorkout: ['commentWorkout', NONE, tellComment(({ dailyWorkout }) => named('workout', dailyWorkout))],
  commentCardio: ['commentCardio', NONE, tellComment(({ dailyWorkout }) => named('cardio', dailyWorkout))],
  commentBodyStats: [
    'comment',
    NONE,
    tellComment(({ bodyStats }) => linkTo('bodyStats', { id: bodyStats?.id ?? -1 }, 'body measurements ')),
  ],
  commentPhoto: ['comment', NONE, tellComment(({ photo }) => linkTo('commentPhoto', photo, 'progress photo '))],
  commentNutrition: [
    'comment',
    NONE,
    tellComment(({ dailyNutrition }) => linkTo('nutrition', dailyNutrition, 'meals ')),
  ],
  nutritionHitGoal: ['nutrition', COMPLETED, tellPlain('hit their daily nutrition goal ')],
  hitWeightGoal: [
    'goal',
    NONE,
    (item, { unitWeight }) => [
      userLink(item),
      'hit their ',
      linkTo('goal', item.data.goal, `weight goal of ${item.data.goal?.weightGoal} ${unitWeight} `),
    ],
  ],
  hitTextGoal: [
    'goal',
    NONE,
    (item) => [userLink(item), 'hit their goal ', linkTo('goal', item.data.goal, `${item.data.goal?.textGoal} `)],
  ],
  habitsNonStreak: ['habit', NONE, tellHabits],
  habitsStreak: ['habit', NONE, tellStreak],
};
const UNKNOWN: Told = ['unknown', NONE, tellPlain('completed an activity')];

/** Kinds that never come with personal bests. */
const BESTS: readonly string[] = ['workout', 'cardio'];

function toBadge({ type, data }: TimelineActivity, [badge, status]: Told): ActivityBadge {
  return {
    type: badge,
    status: type === activityTypes.THIRD_PARTY_CONNECT ? (data.connectedApp ?? null) : status,
    hasPersonalBest: BESTS.includes(badge) && (data.personalBests ?? 0) > 0,
  };
}

/** A sentence ends with a full stop, unless pictures follow or its end is missing. */
function withFullStop(sentence: Sentence): Segment[] {
  const last = sentence.at(-1);
  if (!last) return only(...sentence);
  const stop = (text: string) => text.trim().replace(/\.?$/, '.');
  const end =
    typeof last === 'string' ? stop(last) : last.type === 'progressPhoto' ? last : { ...last, value: stop(last.value) };
  return only(...sentence.slice(0, -1), end);
}

/** The habits of a day arrive together: those on a streak are told one by one. */
function splitHabits(item: TimelineActivity): TimelineActivity[] {
  const habits = item.data.habits ?? [];
  const plain = habits.filter(({ streak, streakMilestone }) => streak === 0 && streakMilestone === 0);
  const toItem = (type: ActivityType, id: number, shown: typeof habits) => ({
    ...item,
    type,
    id,
    data: { habits: shown },
  });
  return [
    ...(plain.length > 0 ? [toItem(activityTypes.HABITS_NON_STREAK, item.id, plain)] : []),
    ...habits
      .filter(({ streak }) => streak > 0)
      .map((habit) => toItem(activityTypes.HABITS_STREAK, habit.habitsDailyItemID, [habit])),
  ];
}

/** What the timeline says of each activity, newest first. */
export function getActivities(items: readonly TimelineActivity[], units: Units): ShownActivity[] {
  const isHabits = ({ type }: TimelineActivity) => type === 'habits';
  const shown = [...items.filter((item) => !isHabits(item)), ...items.filter(isHabits).flatMap(splitHabits)];
  return shown
    .sort((a, b) => (a.date < b.date ? 1 : a.date > b.date ? -1 : 0))
    .map((item) => {
      const kind = (KINDS as Partial<Record<string, Told>>)[item.type] ?? UNKNOWN;
      const activityIcon = toBadge(item, kind);
      return {
        key: `${activityIcon.type} ${item.id}`,
        user: item.user ? { ...item.user, activityIcon } : null,
        date: item.date,
        messages: withFullStop(kind[2](item, units)),
      };
    });
}
