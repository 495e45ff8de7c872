import { resultsOf } from '../results';
import type { Data } from './';
import { TRAINER, type Account } from './accounts';
import { bestOf, milestoneOf } from './bestStats';
import { NO_RESULTS } from './cardio';
import { toStamp, toStampFrom } from './clock';
import { CARDIO } from './exercises';
import type { Activity } from './groups';
import { addGroup, seedGroupSizes } from './groupSeeds';
import { nameOf } from './training';

/** What happened around the sample client and her trainer in the last weeks, and what comes next. */
export function seedStory(data: Data, client: Account, trainer: Account, owner: Account) {
  seedGroups(data, client, trainer, owner);
  seedThreads(data, client, trainer);
  seedAccomplishments(data, client);
  seedComments(data, client, trainer);
  seedNotifications(data, client, trainer, owner);
  seedActivities(data, client, trainer);
  seedOffice(data, client, trainer, owner);
  seedGroupSizes(data, trainer, owner);
}

function seedGroups(data: Data, client: Account, trainer: Account, owner: Account) {
  const { clock, messages, training } = data;
  const clients = data.clients(1).filter(({ status }) => status === 'active');
  const runners = addGroup(data, 'Harbour Runners', 'athletic_shoe', [client, ...clients.slice(7, 18)], trainer);
  const mornings = addGroup(data, 'Early Birds', 'sunrise', [client, trainer, ...clients.slice(12, 20)], owner);
  addGroup(data, 'Winter Lifting Club', 'weight_lifter', clients.slice(9, 24), trainer);

  const say = (threadID: number, sender: Account | undefined, hoursAgo: number, body: string, more = {}) =>
    messages.addMessage({ threadID, senderID: sender?.id ?? 0, body, sentTime: clock.time(hoursAgo * 60), ...more });
  say(runners.threadID, trainer, 190, 'Welcome, everyone! We meet on Saturdays at nine, at the crane.');
  say(runners.threadID, clients[8], 120, 'New shoes, no excuses. See you there.');
  say(runners.threadID, client, 98, 'Can somebody bring a spare head torch?');
  const workout = training.workouts.rows.find(({ name, library }) => name === 'Engine Circuit' && library !== null);
  const post = say(runners.threadID, trainer, 27, 'Workout of the day: twenty minutes, no equipment to carry.', {
    type: workout?.type,
    workoutInfo: { workoutID: workout?.id },
  });
  post.reactions.push(
    ...clients.slice(8, 11).map(({ id }, index) => ({
      id: data.newID(),
      reaction: index === 0 ? 'cheer' : 'thumbsUp',
      userID: id,
      date: clock.time(60 * 20),
    })),
  );
  data.workoutStatus.push(
    ...clients.slice(8, 15).map(({ id }, index) => ({
      messageID: post.messageID,
      userID: id,
      status: index < 5 ? ('finished' as const) : ('started' as const),
      dailyWorkoutID: 0,
    })),
  );
  say(runners.threadID, clients[9], 5, 'Done! @Nora.Whitfield your turn.');
  say(mornings.threadID, owner, 30, 'The pool opens at six from Monday on.');
  say(mornings.threadID, trainer, 3, 'Who is in for a dip after the session?');
  // The sample client has three group messages to read.
  runners.readUpTo[client.id] = post.messageID - 1;
  const [first] = messages.messagesOf(mornings.threadID);
  mornings.readUpTo[client.id] = first?.messageID ?? 0;
}

/** The trainer's other threads: one with a topic, one with several clients, one put away. */
function seedThreads({ messages, clock, clients }: Data, client: Account, trainer: Account) {
  const [first, second, old] = clients(1)
    .filter(({ status, profile }) => status === 'active' && profile.trainerID === trainer.id)
    .slice(-3);
  if (!first || !second || !old) return;
  const say = (members: Account[], body: string, hoursAgo: number, more = {}) => {
    const { threadID } = messages.addThread({ members: [trainer.id, ...members.map(({ id }) => id)], ...more });
    const sender = members[0] ?? trainer;
    messages.addMessage({ threadID, senderID: sender.id, body, sentTime: clock.time(hoursAgo * 60) });
  };
  say([client], 'Here are the dates of my holiday.', 4, { threadType: 'otherThread', subject: 'Summer break' });
  say([first, second], 'Shall we train together on Friday?', 26);
  const thread = messages.mainThread([trainer.id, old.id]);
  if (!thread) return;
  thread.archivedBy = [trainer.id];
  thread.readUpTo[trainer.id] = messages.messagesOf(thread.threadID).at(-1)?.messageID ?? 0;
}

/** As her training, her habits and her goals have them. */
function seedAccomplishments(data: Data, client: Account) {
  const { community, exercises, training, cardio, goals } = data;
  const isDone = (row: { userID: number; status: string }) => row.userID === client.id && row.status === 'tracked';
  const workouts = training.dailyWorkouts.rows.filter(isDone);
  const sessions = cardio.rows.filter(isDone);
  /** The last time that a figure was beaten. */
  const record = (name: string, brokenRecordType: string, unit: string) => {
    const { id = 0, recordType = '' } = exercises.rows.find((candidate) => candidate.name === name) ?? {};
    const results = resultsOf(data, client.id, id);
    const stats = results.map((result) => result.stats);
    const bestIn = (occasions: typeof stats) => bestOf(occasions, recordType)[brokenRecordType] ?? 0;
    const best = bestIn(stats);
    const place = stats.findLastIndex((occasion) => bestIn([occasion]) === best);
    const dataChange = best - bestIn(stats.slice(place + 1));
    const details = { exerciseName: name, exerciseID: id, brokenRecordType, data: best, dataChange, unit };
    return { type: 'brokenRecords', itemDate: results[place]?.date, data: details };
  };
  /** The first week of each was complete. */
  const habit = (name: string) => {
    const { id = 0 } = goals.habits.rows.find((row) => row.userID === client.id && row.name === name) ?? {};
    return { type: 'habit', itemDate: goals.daysOf(id)[6]?.date, data: { streak: 7, name, habitID: id } };
  };
  const milestones = (type: string, idName: string, done: { id: number; date: string }[]) =>
    done.flatMap(({ id, date }, index) => {
      const totalFinished = milestoneOf(index + 1);
      return totalFinished === null ? [] : [{ type, itemDate: date, data: { totalFinished, [idName]: id } }];
    });
  const entries = [
    ...milestones('firstDailyWorkout', 'dailyWorkoutID', workouts),
    ...milestones('firstDailyCardio', 'dailyCardioID', sessions),
    ...goalsReached(data, client).map(({ type, achieved, text: goalText, startWeight, weightGoal: goalWeight }) => ({
      itemDate: achieved?.slice(0, 10),
      ...(type === 'textGoal'
        ? { type: 'hitTextGoal', data: { goalText } }
        : { type: 'hitWeightGoal', data: { startWeight, currentWeight: goalWeight, goalWeight, unit: 'kg' } }),
    })),
    habit('Walk after lunch'),
    habit('Eat protein'),
    record('Rowing', 'maxDistance', 'km'),
    record('Biceps Curl', 'tenRepMax', 'kg'),
    record('Push-Up', 'maxReps', 'reps'),
    record('Overhead Press', 'oneRepMax', 'kg'),
    record('Bench Press', 'maxLoad', 'kg'),
    record('Kettlebell Swing', 'maxWeight', 'kg'),
    record('Running', 'maxSpeed', 'km'),
    record('Running', 'maxDistance', 'km'),
    record('Plank', 'maxTime', 'sec'),
    record('Back Squat', 'fiveRepMax', 'kg'),
  ];
  for (const { itemDate = '', ...entry } of entries)
    community.accomplishments.add({ userID: client.id, itemDate, ...entry });
}

const goalsReached = ({ goals }: Data, client: Account) =>
  goals.goals.rows.filter(({ userID, achieved }) => userID === client.id && achieved !== null);

/** What the client did last of each kind. */
function findNewest({ training, cardio, health, photos, nutrition }: Data, client: Account) {
  const own = <T extends { userID: number | null; status?: string }>(rows: T[], isMeant = (_row: T) => true) =>
    rows.findLast((row) => row.userID === client.id && row.status !== 'scheduled' && isMeant(row));
  return {
    workout: own(training.dailyWorkouts.rows, (row) => row.exercises.some(({ def }) => def.recordType === 'strength')),
    run: own(cardio.rows, ({ exerciseID }) => exerciseID === CARDIO.running),
    stats: own(health.bodyStats.rows),
    photo: own(photos.photos.rows),
    meals: own(nutrition.rows),
  };
}

/** Each comment is written soon after what it is about. */
function seedComments(data: Data, client: Account, trainer: Account) {
  const { workout, run, stats, photo, meals } = findNewest(data, client);
  const say = (
    type: string,
    item: { id: number; date: string } | undefined,
    /** Of the item's day, or so many minutes ago. */
    time: string | number,
    { id: userID }: Account,
    comments: string,
    rpe = 0,
  ) => {
    const written = typeof time === 'number' ? data.clock.stamp(time) : toStampFrom(`${item?.date} ${time}`);
    const created = `${written.replace(' ', 'T')}.000`;
    data.community.addComment({ type, attachTo: item?.id ?? 0, userID, comments, rpe, created });
  };
  say('dailyWorkout', workout, '17:20', client, 'The last set was a fight.', workout?.rpe ?? 0);
  say('dailyWorkout', workout, '19:05', trainer, 'And you won it. Same weight next week.');
  say('dailyWorkout', run, '08:50', client, 'Headwind all the way out, wings on the way home.');
  say('dailyWorkout', run, '10:15', trainer, 'Good pacing. Keep the next one as easy.');
  say('progressPhoto', photo, '07:40', client, 'I can see a difference at last!');
  say('progressPhoto', photo, '09:30', trainer, 'So can I. Look at your shoulders!');
  say('dailyNutrition', meals, '21:10', client, 'Dinner was late, so breakfast was small.');
  say('dailyNutrition', meals, '21:12', client, 'Is that enough protein?');
  say('dailyNutrition', meals, '21:40', trainer, 'It is. Add an egg if you are hungry at ten.');
  say('bodyStats', stats, 68, client, 'Measured before breakfast this time.');
  say('bodyStats', stats, 59, trainer, 'Down again, and your waist as well. It is working.');
}

/** When somebody last commented on it. */
const lastSaid = ({ community }: Data, { id }: Account, item: { id: number } | undefined) =>
  community.comments.rows
    .findLast(({ userID, attachTo }) => userID === id && attachTo === item?.id)
    ?.created.slice(0, 19)
    .replace('T', ' ');

/** Every kind of target, several pages of them. */
function seedNotifications(data: Data, client: Account, trainer: Account, owner: Account) {
  const { notifications, community, clock } = data;
  const { workout, run, stats, photo, meals } = findNewest(data, client);
  const comment = (author: Account, attachType: string, row: { id: number } | undefined, more = {}) =>
    [
      { type: 'comment.new', attachType, attachTo: row?.id, attachToUser: client.id, ...more },
      lastSaid(data, author, row),
    ] as const;
  const name = client.profile.firstName;
  const coach = trainer.profile.firstName;

  /** Message, target, and the time of what happened only once; the others come again and again. */
  const forClient: [string, object, string?][] = [
    [`${coach} updated your calendar`, { type: 'trainerUpdate', action: 'trainerUpdate.middleware' }],
    [`${coach} updated your program`, { type: 'trainerUpdate', action: 'trainerUpdate.trainingPlan' }],
    [`${coach} updated your meal plan`, { type: 'trainerUpdate', action: 'trainerUpdate.mealPlan' }],
    [
      `${coach} commented on your workout`,
      ...comment(trainer, 'dailyWorkout', workout, { dailyWorkoutID: workout?.id }),
    ],
    [`${coach} commented on your run`, ...comment(trainer, 'dailyWorkout', run, { workoutType: 'cardio' })],
    [`${coach} commented on your body stats`, ...comment(trainer, 'bodyStats', stats)],
    [`${coach} commented on your meals`, ...comment(trainer, 'dailyNutrition', meals)],
    [`${coach} commented on your progress photo`, ...comment(trainer, 'progressPhoto', photo)],
    ['You have a new message', { type: 'msg.new' }],
    [
      'You were added to Harbour Runners',
      { type: 'msg.addUser', userGroupID: community.groups.rows[0]?.id },
      clock.stamp(191 * 60),
    ],
    ['Your weight goal was updated', { type: 'goal.weightGoal.updated' }],
    ['Your meals could not be read', { type: 'mfpSyncFailed' }],
    ['Your card was declined', { type: 'paymentFailed' }],
  ];
  const forTrainer: typeof forClient = [
    [
      `${name} set a personal best`,
      { type: 'personalBest', dailyWorkoutID: workout?.id, clientID: client.id },
      toStampFrom(`${workout?.date} 17:10`),
    ],
    [
      `${name} finished a run`,
      { type: 'subsequentWorkout', workoutType: 'cardio', dailyWorkoutID: run?.id, clientID: client.id },
      toStampFrom(`${run?.date} 08:40`),
    ],
    ['Theo Marsh is your new client', { type: 'newClient', clientID: 202 }, clock.stamp(28 * 60)],
    [`${name} bought Race Preparation`, { type: 'newPurchase', clientID: client.id }, clock.stamp(20 * 60)],
    [`${name} commented on a progress photo`, ...comment(client, 'progressPhoto', photo)],
    [`${name} commented on a workout`, ...comment(client, 'dailyWorkout', workout, { dailyWorkoutID: workout?.id })],
    [`${name} commented on their meals`, ...comment(client, 'dailyNutrition', meals)],
    [
      `${name} reached a goal`,
      { type: 'hitTextGoal', goalType: 'textGoal', clientID: client.id },
      toStampFrom(goalsReached(data, client).find(({ type }) => type === 'textGoal')?.achieved ?? ''),
    ],
    ['Your welcome video is ready', { type: 'videoLive', action: 'refreshVideo.welcomeVideo' }, clock.stamp(90 * 60)],
    ['Your profile video is ready', { type: 'videoLive', action: 'refreshVideo.profileVideo' }, clock.stamp(91 * 60)],
    ['Your exercise video is ready', { type: 'videoLive', action: 'refreshVideo.exerciseVideo' }],
    ['A payment could not be taken', { type: 'paymentEvent', clientID: client.id }],
    ['You earned a free month', { type: 'referral' }],
  ];
  const [buyer] = data.clients(1).filter(({ profile }) => profile.trainerID === owner.id);
  const forOwner: typeof forTrainer = [
    [`${buyer?.profile.firstName} bought Ten Sessions`, { type: 'newPurchase', clientID: buyer?.id }, clock.stamp(59)],
    ['A payment could not be taken', { type: 'paymentEvent', clientID: buyer?.id }],
    ['You earned a free month', { type: 'referral' }],
  ];
  for (const [account, kinds, count] of [
    [client, forClient, 54],
    [trainer, forTrainer, 54],
    [owner, forOwner, 6],
  ] as const) {
    const undated = kinds.filter(([, , date]) => date === undefined);
    for (let index = count - 1; index >= 0; index--) {
      const [message = '', target = {}, date] = kinds[index] ?? undated[(index - kinds.length) % undated.length] ?? [];
      notifications.add(account.id, {
        title: index % 5 === 0 ? 'Harbour Strength' : '',
        message,
        status: index % 2 === 0 || index > 48 ? 'unread' : 'read',
        data: target as { type: string },
        minutesAgo: index === 0 ? 59 : index * 680,
        ...(date && { date }),
      });
    }
  }
}

function seedActivities(data: Data, client: Account, trainer: Account) {
  const { community, training, cardio, goals, exercises, clock } = data;
  const { workout: newest, run: lastRun, stats: entry, photo, meals } = findNewest(data, client);
  const add = (account: Account, type: string, when: number | string, details: object, beside: object = {}) =>
    community.activities.add({
      userID: account.id,
      type,
      date: typeof when === 'string' ? when : clock.stamp(when * 60),
      data: details,
      ...beside,
    });
  const others = data.clients(1).filter(({ status, id }) => status === 'active' && id > 219);
  const workouts = training.dailyWorkouts.rows.filter((row) => row.userID === client.id && row.status === 'tracked');
  for (const [index, { id, name, date, rpe, exercises: placed }] of workouts.entries())
    if (index >= workouts.length - 8)
      add(client, 'activityWorkout', toStampFrom(`${date} 17:10:00`), {
        dailyWorkout: { id, name, date, rpe },
        // Every week adds some weight.
        personalBests: placed.filter(({ def }) => def.recordType === 'strength').length,
        numberOfComments: community.countComments(id),
        milestoneWorkout: milestoneOf(index + 1),
      });
  const sessions = cardio.rows.filter((row) => row.userID === client.id && row.status === 'tracked');
  for (const { id, date, distance, time, exerciseID } of sessions.slice(-4))
    add(client, 'activityCardio', toStampFrom(`${date} 08:40:00`), {
      dailyWorkout: { id, name: exercises.find(exerciseID)?.name, date },
      personalBests: 1,
      distance,
      time,
      numberOfComments: community.countComments(id),
      exerciseID,
    });
  add(client, 'bodyStats', 1.2, { bodyStatusID: entry?.id, date: entry?.date, weight: entry?.bodyMeasures.bodyWeight });
  add(client, 'progressPhoto', toStampFrom(`${photo?.date} 07:30`), { photoDate: photo?.date });
  const habits = goals.habits.rows.filter(({ userID }) => userID === client.id).slice(0, 2);
  const habitDays = habits.flatMap(({ id, name }, index) => {
    const done = goals.daysOf(id).find(({ date }) => date === clock.day(-1));
    const streak = index === 0 ? goals.streaks(id, clock.day()).currentStreak : 0;
    return done ? [{ habitsDailyItemID: done.id, name, streak, streakMilestone: 0 }] : [];
  });
  add(client, 'habits', toStampFrom(`${clock.day(-1)} 20:30`), { habits: habitDays });
  add(client, 'nutritionHitGoal', toStampFrom(`${clock.day(-2)} 21:30`), {});
  for (const { id, type, achieved, text: textGoal, weightGoal } of goalsReached(data, client))
    add(client, type === 'textGoal' ? 'hitTextGoal' : 'hitWeightGoal', toStampFrom(achieved ?? ''), {
      goal: { id, textGoal, weightGoal },
    });
  const toDetails = (session: (typeof sessions)[number] | undefined) => ({
    dailyWorkout: { id: session?.id, name: exercises.find(session?.exerciseID ?? 0)?.name, date: session?.date },
  });
  const runner = others[6] ?? client;
  const plannedRun = { ...NO_RESULTS, id: 0, userID: runner.id, status: 'scheduled', date: clock.day(-13) } as const;
  add(runner, 'missedCardio', 310, toDetails(lastRun && cardio.add({ ...lastRun, ...plannedRun })));
  const commented: [string, { id: number } | undefined, object][] = [
    ['commentWorkout', newest, { dailyWorkout: { id: newest?.id, name: newest?.name, date: newest?.date } }],
    ['commentCardio', lastRun, toDetails(lastRun)],
    ['commentBodyStats', entry, { bodyStats: { id: entry?.id } }],
    ['commentPhoto', photo, { photo: { id: photo?.id, date: photo?.date } }],
    ['commentNutrition', meals, { dailyNutrition: { id: meals?.id, date: meals?.date } }],
  ];
  for (const [type, item, details] of commented) {
    const said = community.comments.rows.filter(
      ({ attachTo, userID }) => attachTo === item?.id && userID === client.id,
    );
    add(client, type, lastSaid(data, client, item) ?? '', { ...details, numberOfComments: said.length });
  }
  const plan = { name: 'Gold', type: 'plan' };
  const startDate = clock.stamp(-3 * 24 * 60);
  const payments: [string, object, object?][] = [
    ['paymentAddCreditCard', {}],
    ['paymentUpdateCreditCard', {}],
    ['paymentInvitation', { plan }],
    ['paymentRefund', {}, { charge: { amount: 1999, amountRefunded: 1999 }, invoice: { invoiceNumber: 1031 } }],
    ['paymentTrainerPurchase', { plan, subscription: { status: 'upcoming', startDate } }],
    ['paymentNewClientPurchase', { plan, subscription: { status: 'active' } }],
    ['paymentInvitationPurchase', { plan, subscription: { status: 'upcoming', startDate } }],
    ['paymentDeclinePurchase', { plan }],
    ['paymentSelfCancel', { plan }],
    ['automationPayment', { program: { id: 1, name: 'Strong Start' } }],
    ['autoImportedUser', { applicationType: 'a spreadsheet' }],
  ];
  for (const [index, [type, details, beside]] of payments.entries())
    add(others[index] ?? client, type, 60 + index * 45, details, beside);
  for (const [index, account] of others.slice(0, 18).entries()) {
    const hoursAgo = 8 + index * 21;
    const planned = training.workouts.rows.find(({ userID }) => userID === account.id);
    const missed =
      index % 6 === 1 && planned && training.schedule(planned, account.id, clock.day(-Math.ceil(hoursAgo / 24)));
    const kinds: [string, object][] = [
      ['clientSetup', {}],
      ['missedWorkout', { dailyWorkout: missed && { id: missed.id, name: missed.name, date: missed.date } }],
      ['thirdPartyConnect', { connectedApp: index % 2 ? 'fitbit' : 'mFP' }],
      ['paymentInvoice', { invoice: { invoiceNumber: 1040 + index } }],
      ['paymentFailed', { retryCount: 1, willRetry: true, invoice: { invoiceNumber: 1080 + index } }],
      [
        'automationExternal',
        {
          program: { id: 1, name: 'Strong Start' },
          userGroups: [{ name: 'Harbour Runners' }],
          trainer: nameOf(trainer),
        },
      ],
    ];
    const [type, details] = kinds[index % kinds.length] ?? ['clientSetup', {}];
    add(account, type, hoursAgo, details);
  }
  community.activities.rows.sort((a: Activity, b: Activity) => b.date.localeCompare(a.date));
}

function seedOffice(data: Data, client: Account, trainer: Account, owner: Account) {
  const { office, clock } = data;
  const clientsOf = ({ id }: Account) =>
    data.clients(1).filter(({ status, profile }) => status === 'active' && profile.trainerID === id);
  const clients = clientsOf(trainer);
  const book = (
    day: number,
    hour: number,
    typeID: number,
    length: number,
    attendents: Account[],
    notes: string | null = null,
    host = trainer,
  ) => {
    const start = clock.now().add(day, 'day').hour(hour).minute(0).second(0);
    const [startDate, endDate] = [start, start.add(length, 'minute')].map((time) => toStamp(time)) as [string, string];
    office.appointments.add({
      userID: host.id,
      appointmentTypeID: typeID,
      startDate,
      endDate,
      attendents: attendents.map(({ id }) => id),
      notes,
      isVideoCall: typeID === 62,
      isRecurring: false,
      recurrenceRoot: null,
    });
  };
  book(0, 18, 62, 15, [client], 'Look at the squat video together.');
  book(2, 17, 61, 60, [client]);
  for (const [index, account] of clients.slice(8, 20).entries())
    book(-4 + index, 8 + (index % 5) * 2, 61, 60, [account]);
  book(1, 7, 63, 45, clients.slice(9, 14), 'Bring the long bands.');
  for (const [index, account] of clientsOf(owner).entries()) book(index, 16, 61, 60, [account], null, owner);

  const note = (content: string, daysAgo: number, injury = false, attachTo: number | null = null) =>
    office.addNote({
      userID: client.id,
      authorID: trainer.id,
      content,
      daysAgo,
      injury,
      attachTo,
      type: attachTo === null ? 'general' : 'workout',
    });
  const workout = data.training.dailyWorkouts.rows.find((row) => row.userID === client.id && row.status === 'tracked');
  note('Left calf: tight after long runs. No jumping until it is quiet for a week.', 9, true);
  note('Prefers mornings. Do not plan anything before a night shift.', 60);
  note('Depth is fine now; next cue is the brace.', 20, false, workout?.id ?? null);
  for (let index = 1; index <= 12; index++) note(`Check-in ${13 - index}: sleep and steps are on track.`, index * 7);
  office.consultations.set(
    client.id,
    'What would you like to achieve?\nRun a half marathon without pain and feel strong at work.\n\nHow do you sleep?\nSix to seven hours, often interrupted.',
  );
  for (const account of data.accounts)
    if (account.accounttype === TRAINER) account.profile.latestSignedIn = clock.stamp(30);
}
