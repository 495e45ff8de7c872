import dayjs from 'dayjs';
import { firstValueFrom, from, type ObservableInput } from 'rxjs';
import { network } from '@/platform/http/index.scripted';
import { RequestError } from './httpClient';
import { createServiceRegistry } from '@/root/serviceRegistry';

const UNITS = { unitWeight: 'lbs', unitDistance: 'miles' };

function start() {
  const services = createServiceRegistry();
  services.RequestService.updateHeaders({ Units: JSON.stringify(UNITS) });
  return services;
}
type Services = ReturnType<typeof start>;

beforeEach(() => {
  network.sent = [];
  network.answer = () => ({});
});

// Those whose fields are easily mixed up, and those with fields that the caller doesn't give.
const operations: [string, (services: Services) => ObservableInput<unknown>, object][] = [
  [
    'user/logout',
    ({ userService }) => userService.logout$({ userID: 21, refreshTokens: ['r'], pushToken: 'p' }),
    { userID: 21, refreshTokens: ['r'], pushToken: 'p' },
  ],
  [
    'user/find',
    ({ userService }) => userService.find$({ searchTerm: 'ann', view: 'trainer' }),
    { searchTerm: 'ann', view: 'trainer', sort: 'name', start: 0, count: 30 },
  ],
  [
    'user/find',
    ({ clientPickerService }) => clientPickerService.get$('ann'),
    { searchTerm: 'ann', view: 'activeClient', sort: 'name', start: 0, count: 20 },
  ],
  ['user/getSettings', ({ userService }) => userService.getUserSettings$(21), { userid: 21 }],
  ['user/getProfile', ({ userService }) => userService.getProfile$(21), { usersid: [21] }],
  [
    'user/getProfile',
    ({ userService }) => userService.getProfiles$([21, 22]),
    { usersid: [21, 22], unitBodystats: 'cm' },
  ],
  ['group/getReferralCredit', ({ userService }) => userService.getReferralCredit$({ groupId: 7 }), { id: 7 }],
  ['userGroup/getList', ({ userService }) => userService.getUserGroupList$({ view: 'all' }), { req: { view: 'all' } }],
  ['message/getThreadSettings', ({ userService }) => userService.getGroupNotificationSettings$(5), { threadId: 5 }],
  [
    'message/setThreadSettings',
    ({ userService }) => userService.setGroupNotificationSettings$({ threadId: 5, notification: 'none' }),
    { threadID: 5, notification: 'none' },
  ],
  ['fitbit/disconnect', ({ userService }) => userService.requestDisconnect$('fitbit'), {}],
  ['user/getClientSummary', ({ userService }) => userService.getClientSummary(21), { userid: 21 }],
  ['user/getClientSummary', ({ userService }) => userService.getClientSummary$(21), { userid: 21, unitWeight: null }],
  [
    'user/setStatus',
    ({ userService }) => userService.setStatus$(21, { accountStatus: 'active', enableSignin: true }),
    { userid: 21, accountStatus: 'active', enableSignin: true },
  ],
  ['user/setTag', ({ userService }) => userService.setUserTag$(21, ['New']), { userid: 21, userTags: ['New'] }],
  [
    'user/switchTrainer',
    ({ userService }) => userService.switchTrainer$(21, 4, 1),
    { userID: 21, locationID: 4, trainerID: 1 },
  ],
  [
    'group/getList',
    ({ groupService }) => groupService.getList$('ann@example.com'),
    { email: 'ann@example.com', appCode: null, qlAPIKey: 'development' },
  ],
  ['group/getSettings', ({ groupService }) => groupService.getSettings(7), { groupID: 7 }],
  ['group/getSettings', ({ groupService }) => groupService.getSettings$(7), { groupId: 7 }],
  [
    'userNotification/getList',
    ({ NotificationCenterService }) => NotificationCenterService.getList$(21),
    { userid: 21, view: 'all' },
  ],
  [
    'trainingPlan/getWorkoutDefList',
    ({ trainingPlanService }) => trainingPlanService.getWorkoutDefList(21, 9),
    { planid: 9, userid: 21, start: 0, count: 20 },
  ],
  [
    'trainingPlan/getWorkoutDefList',
    ({ trainingPlanService }) => trainingPlanService.getWorkoutDefList$(21, 9),
    { planId: 9, userid: 21, start: 0, count: 20 },
  ],
  [
    'trainingPlan/delete',
    ({ trainingPlanService }) => trainingPlanService.delete(21, 0, true, 10),
    { planid: 0, closeGap: true, nextPlanID: 10 },
  ],
  [
    'trainingPlan/extend',
    ({ trainingPlanService }) => trainingPlanService.extend(21, 9, 2, 'week'),
    { userIDs: [21], extendType: 'duration', plan: { id: 9, duration: 2, durationType: 'week' } },
  ],
  [
    'trainingPlan/set',
    ({ trainingPlanService }) => trainingPlanService.set$({ id: 9 }),
    { plan: { id: 9 }, pushNextPlan: false },
  ],
  [
    'trainingPlan/get',
    ({ trainingPlanService }) => trainingPlanService.get(9, 21),
    { planID: 9, userID: 21, view: 'current' },
  ],
  [
    'program/getList',
    ({ programService }) => programService.getList$(1, 'mine'),
    { userID: 1, type: 'mine', includeHQ: true },
  ],
  [
    'workoutDef/copy',
    ({ workoutDefService }) => workoutDefService.copy$(3, 9, 21, 'Legs'),
    { workoutID: 3, trainingPlanID: 9, userID: 21, name: 'Legs', tags: [], forceType: null, type: 'trainingPlan' },
  ],
  ['workoutDef/delete', ({ workoutDefService }) => workoutDefService.delete$(3), { workoutid: 3 }],
  [
    'workoutDef/isWorkoutExist',
    ({ workoutDefService }) => workoutDefService.isExist$('Legs', 9, 21),
    { type: 'trainingPlan', userID: 21, trainingPlanID: 9, name: 'Legs' },
  ],
  [
    'exercise/search',
    ({ exerciseService }) => exerciseService.search$({ phrase: 'squat' }),
    { phrase: 'squat', filters: {}, start: 1, count: 50, sortBy: '' },
  ],
  [
    'exercise/getPastStats',
    ({ exerciseService }) => exerciseService.getPastStats$(21, 3),
    { userID: 21, exerciseID: 3, start: 1, count: 30, ...UNITS },
  ],
  ['dailyWorkout/get', ({ dailyWorkoutService }) => dailyWorkoutService.get$(21, [3]), { userId: 21, ids: [3] }],
  [
    'dailyWorkout/set',
    ({ dailyWorkoutService }) => dailyWorkoutService.add(3, '2024-03-09', 21, 8),
    { dailyWorkouts: [{ id: 0, workoutID: 3, date: '2024-03-09', userID: 21, messageID: 8 }] },
  ],
  [
    'dailyWorkout/set',
    ({ dailyWorkoutService }) => dailyWorkoutService.set$({ dailyWorkouts: [{ id: 3 }] }),
    { dailyWorkouts: [{ id: 3 }], ...UNITS },
  ],
  [
    'dailyCardio/set',
    ({ cardioService }) => cardioService.set(21, { id: 3, time: 600 }),
    { userID: 21, id: 3, time: 600, ...UNITS },
  ],
  ['dailyCardio/delete', ({ cardioService }) => cardioService.delete(21, 3), { userID: 21, id: 3 }],
  [
    'message/getThreads',
    ({ messengerService }) => messengerService.getThreads(21, 'active', null, 0, 20),
    { userID: 21, view: 'active', clientID: null, start: 0, count: 20, responseVersion: '4' },
  ],
  [
    'message/getMessages',
    ({ messengerService }) => messengerService.getMessages(5),
    { threadID: 5, count: 20, start: 0 },
  ],
  [
    'message/send',
    ({ messengerService }) => messengerService.sendMessage(21, [1], 's', 'b', 't', 'c', 'text', 'room', { id: 2 }),
    {
      userid: 21,
      recipients: [1],
      subject: 's',
      body: 'b',
      threadType: 't',
      conversationType: 'c',
      messageType: 'text',
      appearRoom: 'room',
      productInfo: { id: 2 },
    },
  ],
  [
    'message/sendMass',
    ({ messengerService }) => messengerService.sendMassMessage(21, [1], 's', 'b', 't', 'c', 'text', 'room', { id: 2 }),
    {
      userID: 21,
      recipients: [1],
      subject: 's',
      body: 'b',
      threadType: 't',
      conversationType: 'c',
      type: 'text',
      appearRoom: 'room',
      productInfo: { id: 2 },
    },
  ],
  [
    'message/reply',
    ({ messengerService }) => messengerService.reply(5, 'Hi', 'text'),
    { threadID: 5, body: 'Hi', type: 'text', workoutInfo: null },
  ],
  [
    'message/createThread',
    ({ messengerService }) => messengerService.createThread([1], 21),
    { recipients: [1], userID: 21, subject: 'mainThread', threadType: 'mainThread' },
  ],
  [
    'message/getWorkoutStatus',
    ({ messengerService }) => messengerService.getWorkoutStatus$(8, 'done'),
    { messageID: 8, type: 'done', start: 0, count: 7 },
  ],
  [
    'goal/getList',
    ({ goalService }) => goalService.get$(21),
    { userID: 21, unitWeight: 'lbs', achieved: false, start: 0, count: 20 },
  ],
  [
    'goal/add',
    ({ goalService }) => goalService.add$(21, 'textGoal', { text: 'Run' }),
    { userID: 21, type: 'textGoal', text: 'Run' },
  ],
  ['habits/getList', ({ habitsService }) => habitsService.getList$(21), { userID: 21, status: 'current', start: 0 }],
  [
    'dailyNutrition/get',
    ({ dailyNutritionService: food }) => food.get(21, '2024-03-09'),
    { userid: 21, date: '2024-03-09' },
  ],
  [
    'dailyNutrition/get',
    ({ dailyNutritionService: food }) => food.get$(21, '2024-03-09'),
    { userID: 21, date: '2024-03-09' },
  ],
  ['mfp/getStatus', ({ MfpService }) => MfpService.getStatus$(), {}],
  ['withings/getstatus', ({ withingsService }) => withingsService.getStatus$(), {}],
  [
    'bodystats/add',
    ({ bodyStatsService }) => bodyStatsService.add(21, '2024-03-09'),
    { userid: 21, date: '2024-03-09', status: 'scheduled' },
  ],
  ['bodystats/delete', ({ bodyStatsService }) => bodyStatsService.delete(21, undefined, 5), { userid: 21, id: 5 }],
  [
    'healthData/deleteSleep',
    ({ healthDataService }) => healthDataService.deleteSleep$({ id: 4, source: 'manual' } as { id: number }),
    { id: 4 },
  ],
  ['file/GetFileUrl', ({ fileService }) => fileService.getUrl$(4), { id: 4 }],
  ['file/GetFileUrl', ({ fileService }) => fileService.getUrl$(4, null), { id: 4, size: null }],
  [
    'file/getVideoUploadUrl',
    ({ uploadVideoService }) => uploadVideoService.getVideoUploadUrl$(3, 'exerciseVideo'),
    { attachType: 'exerciseVideo', attachTo: 3, contentType: 'video/mp4' },
  ],
  [
    'file/delete',
    ({ uploadVideoService }) => uploadVideoService.removeVideo$(4, 3, 'exerciseVideo'),
    { attachType: 'exerciseVideo', attachTo: 3, id: 4 },
  ],
  [
    'photos/getList',
    ({ PhotoService }) => PhotoService.getNextList$(21, '2024-03-09', { next: 0, previous: 5 }),
    { userID: 21, startDate: '2024-03-09', previous: 5 },
  ],
  [
    'photos/getList',
    ({ PhotoService }) => PhotoService.getNextList$(21, '2024-03-09', { next: 3, previous: 5 }),
    { userID: 21, startDate: '2024-03-09', next: 3 },
  ],
  ['photos/delete', ({ PhotoService }) => PhotoService.delete$(21, [4]), { userid: 21, photoid: [4] }],
  ['photos/move', ({ PhotoService }) => PhotoService.move$(4, '2024-03-09'), { firstPhotoID: 4, date: '2024-03-09' }],
  [
    'userGroup/add',
    ({ userGroupService }) => userGroupService.userGroupAdd('Runners', 'shoe', 'open', 'all'),
    { name: 'Runners', icon: 'shoe', type: 'open', permission: { post: 'all' } },
  ],
  [
    'userGroup/setAddons',
    ({ userGroupService }) => userGroupService.setAddons$(6),
    { addons: {}, id: 6, permission: {} },
  ],
  [
    'comment/add',
    ({ commentService }) => commentService.add$('photo', 4, 21, 1, 'Well done'),
    { type: 'photo', attachTo: 4, attachToUser: 21, userID: 1, comments: 'Well done' },
  ],
  [
    'appointment/getList',
    ({ appointmentsService }) =>
      appointmentsService.getCalendarData$(1, dayjs('2024-03-09'), dayjs('2024-03-10 23:59:59')),
    { userID: 1, startDate: '2024-03-09 00:00:00', endDate: '2024-03-10 23:59:59' },
  ],
  [
    'appointment/delete',
    ({ appointmentsService }) => appointmentsService.removeAppointment$(4),
    { id: 4, deleteAction: 'single' },
  ],
  ['store/getPlanList', ({ StoreService }) => StoreService.getPlanList$(0, 20), { start: 0, count: 20 }],
  ['store/getPlanList', ({ paymentInfoService }) => paymentInfoService.getPlanList$(), {}],
  [
    'trainerNote/getList',
    ({ trainerNoteService }) => trainerNoteService.getList$(21, 'knee', 'pinned'),
    { userid: 21, searchTerm: 'knee', start: 0, count: 10, filterType: 'pinned' },
  ],
  [
    'trainerNote/add',
    ({ trainerNoteService }) => trainerNoteService.add$(21, 'Knee', 'general'),
    { userid: 21, content: 'Knee', type: 'general', injury: false },
  ],
  [
    'sys/addSupportTicket',
    ({ SystemSupportService }) => SystemSupportService.send$('It is slow'),
    { subject: 'Help Quellorand', body: 'It is slow' },
  ],
];

test.each(operations)('%s gets what it expects', async (path, call, body) => {
  // Only the request counts here: the answer is empty, which some operations refuse.
  await firstValueFrom(from(call(start()))).catch((error: Error) => {
    if (!(error instanceof RequestError)) throw error;
  });
  expect(network.sent).toMatchObject([{ method: 'POST', url: `https://api.quellorand.com/v03/${path}` }]);
  expect(network.sent[0]?.body).toEqual(body);
});

test('a day of the calendar is asked for in the units of that moment, and is null when it is empty', async () => {
  const { calendarService, RequestService } = start();
  const day = { date: '2024-03-09', items: [] };
  network.answer = () => ({ body: { calendar: [day] } });
  expect(await firstValueFrom(calendarService.getDay$(21, day.date))).toEqual(day);
  RequestService.updateHeaders({ Units: '{"unitWeight":"kg"}' });
  network.answer = () => ({ body: { calendar: [] } });
  expect(await firstValueFrom(calendarService.getDay$(21, day.date))).toBeNull();
  expect(network.sent.map(({ body }) => body)).toMatchObject([
    { startDate: day.date, endDate: day.date, ...UNITS },
    { unitWeight: 'kg' },
  ]);
});

test('of what there is none, the service may leave out the list', async () => {
  const { calendarService, mealPlanService, messengerService, programService, timelineService, trainingPlanService } =
    start();
  expect(await firstValueFrom(calendarService.getDay$(21, '2024-03-09'))).toBeNull();
  expect(await firstValueFrom(messengerService.getThreads(21, 'inbox'))).toEqual({ threads: [], total: 0 });
  expect(await firstValueFrom(messengerService.getMessages(7))).toMatchObject({ messages: [] });
  expect(await firstValueFrom(timelineService.getList$({}))).toEqual({ items: [] });
  expect(await trainingPlanService.getAll(21)).toEqual({ plans: [] });
  network.answer = () => ({ body: null });
  expect(await firstValueFrom(programService.getList$(1, 'mine'))).toMatchObject({ data: { programs: [] } });
  // A client's account shows both or neither.
  expect(await mealPlanService.get(21)).toEqual({ mealPlan: {} });
  expect(await trainingPlanService.getAll(21)).toEqual({ plans: [] });
});

test('a thread that is not there, no goals or habits, and a day that is taken back may be answered by nothing', async () => {
  const { bodyStatsService, goalService, habitsService, messengerService } = start();
  network.answer = () => ({ body: null });
  const thread = () => firstValueFrom(messengerService.getThread([7], 21, null, 'userList'));
  expect(await thread()).toEqual({ thread: null });
  expect(await firstValueFrom(habitsService.getList$(21))).toEqual({ habits: [], total: 0 });
  expect((await firstValueFrom(goalService.get$(21))).data).toEqual({ goals: [], total: 0 });
  const change = { userID: 21, dailyItemID: 7, status: 'scheduled' };
  expect(await firstValueFrom(habitsService.setDailyItem$(change))).toMatchObject({ currentStreak: 0 });
  network.answer = () => ({ text: '' });
  expect((await firstValueFrom(goalService.getNutrition$(21))).data).toBeNull();
  expect(await bodyStatsService.set({ id: 5 })).toEqual({ goal: null });
  // Half an answer does not say that there is none.
  network.answer = () => ({ text: '{"thread":{"threadID"' });
  await expect(thread()).rejects.toThrow('cannot be read');
});

test('entries need no more than the service gives', async () => {
  const services = start();
  const { dailyNutritionService, habitsService, healthDataService, messengerService } = services;
  const { PhotoService, workoutDefService } = services;
  const habitsDetail = { nutritionPortion: { protein: 1 } };
  const plan = { id: 5, userID: 21, type: 'eatProtein', startDate: '2024-03-09', duration: 3, habitsDetail };
  const steps = { id: 1, date: '2024-03-09', type: 'step', source: 'manual', data: { steps: 5 } };
  const food = { date: steps.date, calories: 1800 };
  const member = { userID: 21, firstName: 'Ann', lastName: 'Lee', profileIconUrl: null };
  const photos = { front: 3, side: 0, back: 0 };
  const workouts = [{ id: 1, name: 'Legs' }];
  const workoutDef = [{ id: 1, name: 'Legs', exercises: [] }];
  const run = { id: 1, type: 'activityCardio', date: '2024-03-09 10:00:00', data: { dailyWorkout: { id: 7 } } };
  const pastStats = [{ date: steps.date, stats: [] }];
  const days = { healthData: [steps], nutrition: [food], pastStats };
  const lists = { ...days, habits: [plan], users: [member], data: [photos], items: [run] };
  network.answer = () => ({ body: { ...lists, workouts, workoutDef } });
  const range = { userID: 21, type: 'step', startDate: steps.date, endDate: steps.date };
  expect((await firstValueFrom(habitsService.getList$(21))).habits).toEqual([expect.objectContaining(plan)]);
  expect((await firstValueFrom(healthDataService.getList$(range))).data.healthData).toEqual([steps]);
  const eaten = await firstValueFrom(dailyNutritionService.getList$(21, steps.date, steps.date));
  expect(eaten.data.nutrition).toEqual([food]);
  expect((await firstValueFrom(messengerService.getWorkoutStatus$(7, 'started'))).users).toEqual([member]);
  expect((await firstValueFrom(PhotoService.getByDate$(21, steps.date))).data.data).toEqual([photos]);
  const templates = await firstValueFrom(workoutDefService.getWorkoutList$({ view: 'mine', userID: 21 }));
  expect(templates.data.workouts).toMatchObject(workouts);
  expect((await workoutDefService.get(21, [1])).workoutDef).toMatchObject(workoutDef);
  expect((await firstValueFrom(services.timelineService.getList$({}))).items).toMatchObject([run]);
  expect((await services.exerciseService.getPastStats({ userID: 21, exerciseID: 137 })).pastStats).toEqual(pastStats);
  const planned = { id: 5, status: 'scheduled' };
  network.answer = () => ({ body: planned });
  expect(await services.bodyStatsService.get(21, steps.date)).toMatchObject({ ...planned, date: steps.date });
  network.answer = () => ({ body: { ...planned, userID: 21, date: steps.date, type: null } });
  expect(await services.fmsService.get(21, 5)).toMatchObject({ ...planned, type: 'full' });
});

test.each([
  [{ count: 3 }, { unread: true, count: 3 }],
  [{ count: 0 }, { unread: false, count: 0 }],
  [{ unread: true, count: null }, { unread: true }],
])('unread messages told as %j are shown', async (body, told) => {
  network.answer = () => ({ body });
  expect(await firstValueFrom(start().messengerService.getUnreadCount(21, 'all'))).toEqual(told);
});

test('a habit that names no days is for every day, and need not say when it ends', async () => {
  const plan = { id: 1, userID: 21, type: 'eatProtein', startDate: '2024-03-01', duration: 3 };
  const unsaid = { ...plan, endDate: null, repeatDetail: { dayOfWeeks: null } };
  network.answer = () => ({ body: { habits: [plan, unsaid], total: 2 } });
  const { habits } = await firstValueFrom(start().habitsService.getList$(21));
  expect(habits.map(({ repeatDetail }) => repeatDetail.dayOfWeeks.length)).toEqual([7, 7]);
  expect(habits.map(({ endDate }) => endDate)).toEqual([undefined, undefined]);
});

test('what stands on a day is left out only where its kind cannot do without what is wrong', async () => {
  const { calendarService } = start();
  const times = { startDate: '2025-03-12 09:00:00', endDate: '2025-03-12 10:00:00' };
  const item = (id: number, type: string, detail: unknown) => ({ id, type, status: 'tracked', title: '', detail });
  const items = [
    item(1, 'cardio', { exerciseID: 137, distance: null, time: 'long' }),
    item(2, 'habit', null),
    item(3, 'appointmentV2', { startDate: '2025-03-13 02:00:00' }),
    item(4, 'unheardOf', 7),
    item(5, 'appointment', { ...times, attendents: [{ firstname: 'Ann', lastname: null }] }),
  ];
  network.answer = () => ({ body: { calendar: [{ date: '2025-03-12', items }] } });
  const day = await firstValueFrom(calendarService.getDay$(21, '2025-03-12'));
  expect(day?.items?.map(({ id, detail }) => [id, detail])).toEqual([
    [1, { exerciseID: 137 }],
    [2, undefined],
    [4, 7],
    [5, { ...times, attendents: [{ firstname: 'Ann' }] }],
  ]);
});

test('a day without body stats is an answer, a missing entry is a failure', async () => {
  const { bodyStatsService } = start();
  network.answer = () => ({ status: 404, body: { code: 404 } });
  expect(await bodyStatsService.get(21, '2024-03-09')).toBeNull();
  await expect(firstValueFrom(bodyStatsService.getByID$(21, 4))).rejects.toMatchObject({ response: { status: 404 } });
  network.answer = () => ({ status: 500 });
  await expect(bodyStatsService.get(21, '2024-03-09')).rejects.toMatchObject({ response: { status: 500 } });
});

test('an appointment that the service refuses to give is gone; what fails otherwise may come yet', async () => {
  const { appointmentsService } = start();
  for (const [body, data] of [
    [{ code: 999 }, { code: 404 }],
    [{ code: 5 }, { code: 5 }],
  ]) {
    network.answer = () => ({ body });
    await expect(firstValueFrom(appointmentsService.getAppointment$(4))).rejects.toMatchObject({ response: { data } });
  }
});

test('null in place of the last name or the settings of a profile, or of its units, is nothing', async () => {
  const { userService } = start();
  const usrProfile = [null, { units: null }].map((settings, id) => ({ id, lastName: null, settings }));
  network.answer = () => ({ body: { usrProfile } });
  const { data } = await firstValueFrom(userService.getProfile$(21));
  expect(data.usrProfile).toEqual([{ id: 0 }, { id: 1, settings: {} }]);
});

test('a comment is by somebody, and an activity leads to a trainer, who has no last name', async () => {
  const { commentService, timelineService } = start();
  const person = { id: 1, firstName: 'Max', lastName: null };
  const comment = { commentID: 5, user: person, type: 'bodyStats', attachTo: 7, created: '2024-03-09T10:00:00' };
  const activity = { id: 6, type: 'automationExternal', date: '2024-03-09 10:00:00', data: { trainer: person } };
  network.answer = () => ({ body: { comments: [comment], items: [activity] } });
  const { comments } = await firstValueFrom(commentService.getList$('bodyStats', 7));
  expect(comments.map(({ user }) => user.lastName)).toEqual([undefined]);
  const { items } = await firstValueFrom(timelineService.getList$({}));
  expect(items.map(({ data }) => data.trainer?.lastName)).toEqual(['']);
});

test('a cardio session whose target has no type has none', async () => {
  const session = { id: 5, userID: 21, exerciseID: 137, name: 'Running', date: '2024-03-09', status: 'scheduled' };
  network.answer = () => ({ body: { ...session, targetDetail: {} } });
  expect(await start().cardioService.get(21, 5)).toEqual(session);
});

test('what a trainer may not do with somebody need not be told', async () => {
  network.answer = () => ({ body: { messageUser: true } });
  const permission = await firstValueFrom(start().userService.checkUserPermission$(21));
  expect(permission).toEqual({ manageUser: false, messageUser: true });
});

test.each([
  [{ facebook: null, twitter: 'peak' }, 'peak'],
  [null, ''],
])('null in place of a page of the business is no page: %j', async (socialMedia, twitter) => {
  network.answer = () => ({ body: { socialMedia } });
  const { data } = await firstValueFrom(start().groupService.getSettings$(3));
  expect(data.socialMedia).toEqual({ facebook: '', twitter, instagram: '' });
});

test('an appointment of which the service has no clients, or not their whole names, can be drawn', async () => {
  const { appointmentsService } = start();
  const times = { startDate: '2026-03-01 10:00:00', endDate: '2026-03-01 11:00:00' };
  const client = { id: 21, userID: 21, firstname: 'Ann', lastname: null };
  const booked = [null, [client]].map((attendents, id) => ({ id, ...times, attendents }));
  network.answer = () => ({ body: { appointments: booked } });
  const { appointments } = await firstValueFrom(appointmentsService.getCalendarData$(1, dayjs(), dayjs()));
  expect(appointments.map(({ attendents }) => attendents)).toEqual([[], [{ ...client, lastname: undefined }]]);
});

test('a token is renewed past everything that the request service knows', async () => {
  const { oAuth2Service, RequestService } = start();
  const repair = jest.fn();
  RequestService.addResponseInterceptor(repair);
  RequestService.updateHeaders({ Authorization: 'Bearer older' });
  network.answer = () => ({ status: 401 });
  await expect(oAuth2Service.refreshToken(1, 'refresh', 'old')).rejects.toMatchObject({ response: { status: 401 } });
  expect(repair).not.toHaveBeenCalled();
  expect(network.sent).toEqual([
    {
      url: 'https://api.quellorand.com/v03/oAuth2/token',
      method: 'POST',
      headers: {
        Authorization: 'Bearer old',
        Accept: 'application/json',
        'Content-Type': 'application/json',
        'QD-Platform': 'ios',
        'QD-OSVersion': '17.0',
        'QD-AppVersion': '1.2.3',
      },
      body: {
        userID: 1,
        refresh_token: 'refresh',
        grant_type: 'refresh_token',
        client_id: 'quellorand-app',
        client_secret: 'development',
      },
    },
  ]);
});

test('a message of which the service leaves out what it has not, or gives null, can be drawn', async () => {
  const sender = { id: null, type: 'bot', firstName: null };
  const sent = { messageID: 8, sentTime: '2026-03-01T10:00:00', sender, productInfo: {}, workoutInfo: {} };
  const nothing = { type: null, body: null, attachment: null, linkInfo: null, reactions: null, appearRoom: null };
  network.answer = () => ({ body: { messages: [sent, { ...sent, ...nothing, sender: null }] } });
  const { messages } = await firstValueFrom(start().messengerService.getMessages(5));
  const nobody = expect.objectContaining({ id: 0, firstName: '', type: 'bot' }) as unknown;
  const whole = {
    sender: nobody,
    type: 'text',
    source: 'user',
    body: '',
    attachment: null,
    linkInfo: null,
    reactions: [],
  };
  expect(messages).toEqual(
    Array(2).fill(expect.objectContaining({ ...whole, productInfo: undefined, workoutInfo: undefined })),
  );
});

test('a usage event keeps its details out of the address and goes without the common headers', async () => {
  const { QdUsageService } = start();
  await QdUsageService.throwEvent(21, 'calendar.swipeLeft', 'ios', { from: 'menu' });
  await QdUsageService.throwEvent(21, 'menu.my plans', 'andriod', null, 'A & B');
  const page = 'https://api.quellorand.com/v01/usage.ashx?action=throwEvent&userID=21';
  expect(network.sent).toEqual([
    {
      url: `${page}&eventAction=calendar.swipeLeft&loginFrom=ios`,
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: { from: 'menu' },
    },
    expect.objectContaining({ url: `${page}&eventAction=menu.my%20plans&loginFrom=andriod&label=A%20%26%20B` }),
  ]);
});

test.each([
  [true, true],
  ['2024-03-09 10:00:00', true],
  [null, false],
])('a weight goal that was achieved at %j is celebrated: %j', async (achieved, expected) => {
  const goal = { achieved, weightGoal: 70, startWeight: 75, currentWeight: 70 };
  network.answer = () => ({ body: { id: 5, goal } });
  expect(await start().bodyStatsService.set({ id: 5 })).toMatchObject({ goal: { achieved: expected } });
});
