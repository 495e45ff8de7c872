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
/** Links stand in brackets, their last blank outside. */
const toText = (segment: Segment) => {
  if (typeof segment === 'string') return segment;
  return 'value' in segment ? segment.value.replace(/^.*\S/, '[$&]') : `<photos of ${segment.date}>`;
};
const tell = (item: TimelineActivity, units: Parameters<typeof getActivities>[1] = metric) =>
  getActivities([item], units)[0]!.messages.map(toText).join('');

const goal = { id: 4 };
const trainer = { firstName: 'Max', lastName: 'Ray' };
const program = { id: 2, name: 'Strong Start' };
const groups = (...names: string[]) => names.map((name) => ({ name }));
const startDate = '2099-01-02';
const bodyStats = { bodyStatusID: 3, date: '2026-12-01' };
const run = { dailyWorkout: workout, exerciseID: 137, distance: 5, time: 1800 };

const cases: [string, ActivityData, string][] = [
  ['activityWorkout', { dailyWorkout: workout }, '[Ann Lee] completed [Leg Day.]'],
  [
    'activityWorkout',
    { dailyWorkout: workout, personalBests: 2 },
    '[Ann Lee] completed [Leg Day.] Ann set 2 new personal bests.',
  ],
  [
    'activityWorkout',
    { dailyWorkout: workout, numberOfComments: 3 },
    '[Ann Lee] completed [Leg Day,] and added 3 comments.',
  ],
  [
    'activityWorkout',
    { dailyWorkout: { ...workout, rpe: 7 } },
    '[Ann Lee] completed [Leg Day] and rated it as RPE 7/10 (hard).',
  ],
  ['activityWorkout', { dailyWorkout: { ...workout, rpe: 0 } }, '[Ann Lee] completed [Leg Day.]'],
  [
    'activityWorkout',
    { dailyWorkout: { ...workout, rpe: 7 }, personalBests: 1 },
    '[Ann Lee] completed [Leg Day] and rated it as RPE 7/10 (hard). Ann set 1 new personal best.',
  ],
  [
    'activityWorkout',
    { dailyWorkout: { ...workout, rpe: 5 }, numberOfComments: 2 },
    '[Ann Lee] completed [Leg Day,] rated it as RPE 5/10 (moderate) and added 2 comments.',
  ],
  [
    'activityWorkout',
    { dailyWorkout: workout, personalBests: 1, numberOfComments: 1 },
    '[Ann Lee] completed [Leg Day] and  Ann set 1 new personal best and added 1 comment.',
  ],
  [
    'activityWorkout',
    { dailyWorkout: workout, milestoneWorkout: 1 },
    "[Ann Lee's] 1st workout ever! Ann completed [Leg Day.]",
  ],
  [
    'activityWorkout',
    { dailyWorkout: workout, milestoneWorkout: 21 },
    '[Ann Lee] just did their 21st workout! Ann completed [Leg Day.]',
  ],
  [
    'activityWorkout',
    { dailyWorkout: workout, milestoneWorkout: 112 },
    '[Ann Lee] just did their 112th workout! Ann completed [Leg Day.]',
  ],
  ['activityWorkout', {}, 'Workout item was completed.'],
  ['missedWorkout', { dailyWorkout: workout }, '[Ann Lee] missed [Leg Day.]'],
  ['missedCardio', { dailyWorkout: { id: 3, name: 'Run' } }, '[Ann Lee] missed [Run.]'],
  ['activityCardio', run, '[Ann Lee] ran [5 km] in [30 minutes.]'],
  [
    'activityCardio',
    { ...run, personalBests: 1 },
    '[Ann Lee] ran [5 km] in [30 minutes.] Ann set a new personal best.',
  ],
  [
    'activityCardio',
    { ...run, personalBests: 2, numberOfComments: 1 },
    '[Ann Lee] ran [5 km] in [30 minutes.] Ann set 2 new personal bests and added 1 comment.',
  ],
  [
    'activityCardio',
    { ...run, exerciseID: 243, distance: 0, time: 3600, personalBests: 1 },
    '[Ann Lee] cycled for [1 hour] setting a new personal best.',
  ],
  [
    'activityCardio',
    { ...run, exerciseID: 134, distance: null, time: 3903 },
    '[Ann Lee] climbed stairs for [1h 5m 3s.]',
  ],
  ['activityCardio', { ...run, exerciseID: 132, time: 0 }, '[Ann Lee] exercised on an elliptical trainer [5 km.]'],
  [
    'activityCardio',
    { dailyWorkout: workout, exerciseID: 136, numberOfComments: 2 },
    '[Ann Lee] completed [a walk] and added 2 comments.',
  ],
  ['activityCardio', { dailyWorkout: workout, exerciseID: 999 }, '[Ann Lee] completed [an exercise session.]'],
  ['activityCardio', {}, 'Cardio item was completed.'],
  ['bodyStats', { ...bodyStats, weight: 80, fat: 12 }, '[Ann Lee] weighed in at [80 kg with 12% BF.]'],
  ['bodyStats', { ...bodyStats, fat: 12 }, '[Ann Lee] added a body fat of [12% BF.]'],
  [
    'bodyStats',
    { ...bodyStats, bloodPressureSystolic: 120, bloodPressureDiastolic: 80, heartRate: 60 },
    '[Ann Lee] measured their blood pressure at [120 / 80 mmHG.]',
  ],
  [
    'bodyStats',
    { ...bodyStats, bloodPressureSystolic: 120, heartRate: 60 },
    '[Ann Lee] measured their resting heart rate at [60 bpm.]',
  ],
  ['bodyStats', bodyStats, '[Ann Lee] added [body measurements.]'],
  ['progressPhoto', { photoDate: '2026-12-01' }, '[Ann Lee] added progress photos <photos of 2026-12-01>'],
  ['clientSetup', {}, '[Ann Lee] signed in for the first time and completed their app setup.'],
  ['thirdPartyConnect', { connectedApp: 'withings' }, '[Ann Lee] connected Nokia Health.'],
  ['thirdPartyConnect', { connectedApp: 'other' }, '[Ann Lee] connected a third-party app.'],
  ['paymentFailed', { retryCount: 1, invoice }, "[Ann Lee's] first payment attempt for Invoice: 1042 failed."],
  [
    'paymentFailed',
    { retryCount: 3, willRetry: true, invoice },
    "[Ann Lee's] third payment attempt for Invoice: 1042 failed.",
  ],
  ['paymentFailed', { retryCount: 5, willRetry: true, invoice }, "[Ann Lee's] attempt 5 for Invoice: 1042 failed."],
  ['paymentFailed', { retryCount: 3, invoice }, "[Ann Lee's] last payment attempt for Invoice: 1042 failed."],
  [
    'paymentFailed',
    { retryCount: 3, isArchived: true, invoice },
    "[Ann Lee's] last payment attempt for Invoice: 1042 failed. Their account has been archived.",
  ],
  ['paymentFailed', { retryCount: 0, willRetry: true, invoice }, ''],
  ['paymentAddCreditCard', {}, '[Ann Lee] added a credit card to their account.'],
  ['paymentUpdateCreditCard', {}, '[Ann Lee] updated their credit card information.'],
  ['paymentInvitation', { plan }, 'An invitation to purchase Gold Plan was sent to [Ann Lee.]'],
  [
    'paymentInvitation',
    { plan: { ...plan, type: 'plan' } },
    'An invitation to set up Gold Plan was sent to [Ann Lee.]',
  ],
  ['paymentInvoice', { invoice }, 'Invoice: 1042 was sent and has been paid by [Ann Lee.]'],
  [
    'paymentTrainerPurchase',
    { plan, subscription: { status: 'active', startDate } },
    'Gold Plan for [Ann Lee] was successfully set up.',
  ],
  [
    'paymentTrainerPurchase',
    { plan, subscription: { status: 'upcoming', startDate } },
    'Gold Plan for [Ann Lee] was successfully set up and will start 2 Jan 2099.',
  ],
  ['paymentNewClientPurchase', { plan }, 'A new client [Ann Lee] just purchased Gold Plan through your online store.'],
  [
    'paymentNewClientPurchase',
    { plan, subscription: { status: 'upcoming', startDate } },
    'A new client [Ann Lee] just purchased Gold Plan through your online store. Gold Plan was successfully set up and will start on 2 Jan 2099.',
  ],
  ['paymentInvitationPurchase', { plan }, 'Gold Plan was successfully set up.'],
  [
    'paymentInvitationPurchase',
    { plan: { ...plan, type: 'plan' }, subscription: {} },
    '[Ann Lee] added their credit card.',
  ],
  [
    'paymentInvitationPurchase',
    { plan: { ...plan, type: 'plan' }, subscription: { status: 'active' } },
    '[Ann Lee] added their credit card. Gold Plan was successfully set up and starts today.',
  ],
  [
    'paymentInvitationPurchase',
    { plan: { ...plan, type: 'plan' }, subscription: { status: 'upcoming', startDate } },
    '[Ann Lee] added their credit card. Gold Plan was successfully set up and will start on 2 Jan 2099.',
  ],
  ['paymentSelfCancel', { plan }, '[Ann Lee] just cancelled Gold Plan.'],
  ['paymentDeclinePurchase', { plan }, '[Ann Lee] declined to purchase Gold Plan.'],
  [
    'automationPayment',
    { program, userGroups: groups('Runners') },
    '[Ann Lee] was subscribed to [Strong Start] and was automatically added to Runners.',
  ],
  [
    'automationPayment',
    { program, trainer },
    '[Ann Lee] was subscribed to [Strong Start] and was assigned to Max Ray.',
  ],
  [
    'automationPayment',
    { program, userGroups: groups('Runners'), trainer },
    '[Ann Lee] was subscribed to [Strong Start] automatically added to Runners and was assigned to Max Ray.',
  ],
  [
    'automationExternal',
    { userGroups: groups('Runners', 'Walkers'), trainer },
    '[Ann Lee] was automatically added to Runners, Walkers and was assigned to Max Ray.',
  ],
  [
    'automationExternal',
    { userGroups: groups('Runners', 'Walkers', 'Swimmers') },
    '[Ann Lee] was automatically added to Runners, Walkers, and 1 more.',
  ],
  [
    'autoImportedUser',
    { applicationType: 'a spreadsheet' },
    '[Ann Lee] was automatically imported from a spreadsheet.',
  ],
  ['autoImportedUser', {}, '[Ann Lee] was automatically imported from external source.'],
  ['commentWorkout', { dailyWorkout: workout, numberOfComments: 2 }, '[Ann Lee] added 2 comments to [Leg Day.]'],
  ['commentCardio', { dailyWorkout: workout, numberOfComments: 1 }, '[Ann Lee] added 1 comment to [Leg Day.]'],
  ['commentNutrition', { dailyNutrition: { id: 6 }, numberOfComments: 1 }, '[Ann Lee] added 1 comment to [meals.]'],
  [
    'commentBodyStats',
    { bodyStats: { id: 3 }, numberOfComments: 1 },
    '[Ann Lee] added 1 comment to [body measurements.]',
  ],
  ['commentPhoto', { photo: { id: 8 }, numberOfComments: 1 }, '[Ann Lee] added 1 comment to [progress photo.]'],
  ['nutritionHitGoal', {}, '[Ann Lee] hit their daily nutrition goal.'],
  ['hitWeightGoal', { goal: { ...goal, weightGoal: 75 } }, '[Ann Lee] hit their [weight goal of 75 kg.]'],
  ['hitTextGoal', { goal: { ...goal, textGoal: 'Ten push-ups' } }, '[Ann Lee] hit their goal [Ten push-ups.]'],
  ['somethingNew', {}, '[Ann Lee] completed an activity.'],
];
test.each(cases)('%s %j', (type, data, sentence) => {
  expect(tell(activity(type, data))).toBe(sentence);
});

test('rowers count metres, whatever the unit', () => {
  const rowing = activity('activityCardio', { dailyWorkout: workout, exerciseID: 135, distance: 2 });
  expect(tell(rowing)).toBe('[Ann Lee] rowed [2000 m.]');
  expect(tell(rowing, { unitWeight: 'lbs', unitDistance: 'mi' })).toMatch(/rowed \[3220 m\.\]$/);
});

test('a refund tells from what stands beside its data whether all was given back', () => {
  const refund = (amountRefunded: number) =>
    tell(activity('paymentRefund', {}, { charge: { amount: 10, amountRefunded }, invoice }));
  expect([refund(10), refund(4)]).toEqual([
    'Invoice: 1042 was refunded to [Ann Lee.]',
    'Invoice: 1042 was partially refunded to [Ann Lee.]',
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
  expect(shown.map(({ key, messages }) => [key, messages.map(toText).join('')])).toEqual([
    ['setup 2', '[Ann Lee] signed in for the first time and completed their app setup.'],
    ['habit 1', '[Ann Lee] completed [Water,] [Sleep] and [Steps.]'],
    ['habit 24', '[Ann Lee] completed [Walk] and is on a 5 day winning streak.'],
    ['habit 25', '[Ann Lee] completed [Eat] and earned a 7 day badge for this winning streak.'],
  ]);
});

test('links open what they name, for badges see who did what', () => {
  const [shown] = getActivities([activity('activityWorkout', { dailyWorkout: workout, personalBests: 1 })], metric);
  expect(shown!.messages[2]).toEqual({ type: 'workout', id: 7, value: 'Leg Day. ', date: '2026-12-01' });
  expect(shown!.user!.activityIcon).toEqual({ type: 'workout', status: 'checkedIn', hasPersonalBest: true });
});
