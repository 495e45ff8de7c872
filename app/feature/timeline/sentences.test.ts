import type { ActivityData, TimelineActivity } from './model';
import { getActivities, type Segment } from './sentences';

const metric = { unitWeight: 'kg', unitDistance: 'km' } as const;
const workout = { id: 7, name: 'Leg Day', date: '2026-12-01' };
const invoice = { invoiceNumber: 1042 };
const plan = { name: 'Gold Plan' };

const activity = (type: string, data: ActivityData = {}, more: Partial<TimelineActivity> = {}): TimelineActivity => ({
  id: 1,
  type,
  date: '2026-12-01 10:00:00',
  user: { id: 5, firstName: 'Ann', lastName: 'Lee' },
  data,
  ...more,
});
const toText = (segment: Segment) =>
  typeof segment === 'string'
    ? segment
    : 'value' in segment
      ? segment.type === 'date'
        ? ''
        : segment.value
      : '[photos]';
const tell = (item: TimelineActivity, units: Parameters<typeof getActivities>[1] = metric) =>
  getActivities([item], units)[0]!.messages.map(toText).join('');

const cases: [string, ActivityData, string][] = [
  ['activityWorkout', { dailyWorkout: workout }, 'Ann Lee completed Leg Day.'],
  [
    'activityWorkout',
    { dailyWorkout: workout, personalBests: 2 },
    'Ann Lee completed Leg Day. Ann set 2 new personal bests.',
  ],
  [
    'activityWorkout',
    { dailyWorkout: { ...workout, rpe: 5 }, numberOfComments: 2 },
    'Ann Lee completed Leg Day, rated it as RPE 5/10 (moderate) and added 2 comments.',
  ],
  [
    'activityWorkout',
    { dailyWorkout: workout, personalBests: 1, numberOfComments: 1 },
    'Ann Lee completed Leg Day and  Ann set 1 new personal best and added 1 comment.',
  ],
  [
    'activityWorkout',
    { dailyWorkout: workout, milestoneWorkout: 1 },
    "Ann Lee's 1st workout ever! Ann completed Leg Day.",
  ],
  [
    'activityWorkout',
    { dailyWorkout: workout, milestoneWorkout: 21 },
    'Ann Lee just did their 21st workout! Ann completed Leg Day.',
  ],
  [
    'activityWorkout',
    { dailyWorkout: workout, milestoneWorkout: 112 },
    'Ann Lee just did their 112th workout! Ann completed Leg Day.',
  ],
  ['activityWorkout', {}, 'Workout item was completed.'],
  ['missedCardio', { dailyWorkout: { id: 3, name: 'Run' } }, 'Ann Lee missed Run.'],
  [
    'activityCardio',
    { dailyWorkout: workout, exerciseID: 137, distance: 5, time: 1800, personalBests: 1 },
    'Ann Lee ran 5 km in 30 minutes. Ann set a new personal best.',
  ],
  [
    'activityCardio',
    { dailyWorkout: workout, exerciseID: 243, time: 3600, personalBests: 1 },
    'Ann Lee cycled for 1 hour setting a new personal best.',
  ],
  [
    'activityCardio',
    { dailyWorkout: workout, exerciseID: 136, numberOfComments: 2 },
    'Ann Lee completed a walk and added 2 comments.',
  ],
  ['activityCardio', { dailyWorkout: workout, exerciseID: 999 }, 'Ann Lee completed an exercise session.'],
  ['bodyStats', { weight: 80, fat: 12 }, 'Ann Lee weighed in at 80 kg with 12% BF.'],
  ['bodyStats', { bloodPressureSystolic: 120, heartRate: 60 }, 'Ann Lee measured their resting heart rate at 60 bpm.'],
  ['bodyStats', {}, 'Ann Lee added body measurements.'],
  ['progressPhoto', { photoDate: '2026-12-01' }, 'Ann Lee added progress photos [photos]'],
  [
    'paymentFailed',
    { retryCount: 3, willRetry: true, invoice },
    "Ann Lee's third payment attempt for Invoice: 1042 failed.",
  ],
  ['paymentFailed', { retryCount: 5, willRetry: true, invoice }, "Ann Lee's attempt 5 for Invoice: 1042 failed."],
  [
    'paymentFailed',
    { retryCount: 3, isArchived: true, invoice },
    "Ann Lee's last payment attempt for Invoice: 1042 failed. Their account has been archived.",
  ],
  ['paymentFailed', { retryCount: 0, willRetry: true, invoice }, ''],
  ['paymentInvitation', { plan }, 'An invitation to purchase Gold Plan was sent to Ann Lee.'],
  [
    'paymentInvitationPurchase',
    { plan: { ...plan, type: 'plan' }, subscription: {} },
    'Ann Lee added their credit card.',
  ],
  [
    'automationPayment',
    { program: { id: 2, name: 'Strong Start' }, userGroups: [{ name: 'Runners' }] },
    'Ann Lee was subscribed to Strong Start and was automatically added to Runners.',
  ],
  [
    'automationExternal',
    {
      userGroups: [{ name: 'Runners' }, { name: 'Walkers' }, { name: 'Swimmers' }],
      trainer: { firstName: 'Max', lastName: 'Ray' },
    },
    'Ann Lee was automatically added to Runners, Walkers, and 1 more and was assigned to Max Ray.',
  ],
  ['commentWorkout', { dailyWorkout: workout, numberOfComments: 2 }, 'Ann Lee added 2 comments to Leg Day.'],
  ['hitWeightGoal', { goal: { id: 1, weightGoal: 75 } }, 'Ann Lee hit their weight goal of 75 kg.'],
  ['somethingNew', {}, 'Ann Lee completed an activity.'],
];
test.each(cases)('%s %j', (type, data, sentence) => {
  expect(tell(activity(type, data))).toBe(sentence);
});

test('rowers count metres, whatever the unit', () => {
  const rowing = activity('activityCardio', { dailyWorkout: workout, exerciseID: 135, distance: 2 });
  expect(tell(rowing)).toBe('Ann Lee rowed 2000 m.');
  expect(tell(rowing, { unitWeight: 'lbs', unitDistance: 'mi' })).toMatch(/rowed 32\d\d m\.$/);
});

test('a refund tells from what stands beside its data whether all was given back', () => {
  const refund = (amountRefunded: number) =>
    tell(activity('paymentRefund', {}, { charge: { amount: 10, amountRefunded }, invoice }));
  expect([refund(10), refund(4)]).toEqual([
    'Invoice: 1042 was refunded to Ann Lee.',
    'Invoice: 1042 was partially refunded to Ann Lee.',
  ]);
});

test('habits without a streak share a row, each streak has its own, and the newest stands first', () => {
  const habit = (habitsDailyItemID: number, name: string, streak = 0, streakMilestone = 0) => ({
    habitsDailyItemID,
    name,
    streak,
    streakMilestone,
  });
  const habits = [
    habit(21, 'Water'),
    habit(22, 'Sleep'),
    habit(23, 'Steps'),
    habit(24, 'Walk', 5),
    habit(25, 'Eat', 7, 7),
  ];
  const shown = getActivities(
    [activity('habits', { habits }), activity('clientSetup', {}, { id: 2, date: '2026-12-02 10:00:00' })],
    metric,
  );
  expect(shown.map(({ id, messages }) => [id, messages.map(toText).join('')])).toEqual([
    [2, 'Ann Lee signed in for the first time and completed their app setup.'],
    [1, 'Ann Lee completed Water, Sleep and Steps.'],
    [24, 'Ann Lee completed Walk and is on a 5 day winning streak.'],
    [25, 'Ann Lee completed Eat and earned a 7 day badge for this winning streak.'],
  ]);
});

test('links open what they name, for badges see who did what', () => {
  const [shown] = getActivities([activity('activityWorkout', { dailyWorkout: workout, personalBests: 1 })], metric);
  expect(shown!.messages[2]).toEqual({ type: 'workout', id: 7, value: 'Leg Day. ', date: '2026-12-01' });
  expect(shown!.user!.activityIcon).toEqual({ type: 'workout', status: 'checkedIn', hasPersonalBest: true });
});
