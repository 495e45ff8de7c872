import { findTrespass, looksAfter } from './access';
import { createData } from './data';
import type { Account } from './data/accounts';
import { operations } from './operations';

const data = createData(() => {});
const who = (email: string) => data.accountOf(`${email}@example.com`) as Account;
const [nora, jack, maya, helen] = ['client', 'imperial', 'trainer', 'strict.trainer'].map(who) as [
  Account,
  Account,
  Account,
  Account,
];
const userID = nora.id;

const ofNora = <T extends { userID: number | null }>(rows: T[]) => rows.find((row) => row.userID === userID) as T;
const { training, health, goals, photos, office, community, notifications, files, messages } = data;
const id = (row: { id: number } | undefined) => ({ id: row?.id });
const workout = ofNora(training.dailyWorkouts.rows);
const phase = ofNora(training.plans.rows);
const plannedWorkout = ofNora(training.workouts.rows);
const session = ofNora(data.cardio.rows);
const stats = ofNora(health.bodyStats.rows);
const assessment = ofNora(health.assessments.rows);
const goal = ofNora(goals.goals.rows);
const habit = ofNora(goals.habits.rows);
const dailyItemID = goals.daysOf(habit.id)[0]?.id;
const photo = ofNora(photos.photos.rows);
const reminder = ofNora(photos.reminders.rows);
const note = ofNora(office.notes.rows);
const notification = ofNora(notifications.list);
const appointment = office.appointments.rows.find(({ attendents }) => attendents.includes(userID));
const file = files.files.find(({ attachType }) => attachType === 'userAttachment');
const group = community.groups.rows.find(({ name }) => name === 'Harbour Runners');
const comment = ofNora(community.comments.rows);
const threadID = messages.mainThread([userID, maya.id])?.threadID;
const messageID = messages.messagesOf(threadID ?? 0)[0]?.messageID;
const exercise = data.exercises.rows.find(({ businessID }) => businessID === nora.businessID);

/** What concerns her, in the fields in which the app names it. */
const ABOUT_NORA: Record<string, object> = {
  'accomplishment/getList': { userID },
  'appointment/add': { attendents: [{ userID }] },
  'appointment/delete': id(appointment),
  'appointment/get': id(appointment),
  'appointment/getList': { userID },
  'appointment/getVideoCallToken': { appointmentID: appointment?.id },
  'appointment/set': id(appointment),
  'automessage/send': { userID },
  'bodystats/add': { userid: userID },
  'bodystats/delete': id(stats),
  'bodystats/get': id(stats),
  'bodystats/set': id(stats),
  'calendar/getList': { userid: userID },
  'comment/add': { type: 'dailyWorkout', attachTo: workout.id },
  'comment/addReaction': { commentID: comment.id },
  'comment/getList': { type: 'bodyStats', attachTo: stats.id },
  'dailyCardio/add': { userID },
  'dailyCardio/delete': id(session),
  'dailyCardio/get': id(session),
  'dailyCardio/set': id(session),
  'dailyNutrition/get': id(ofNora(data.nutrition.rows)),
  'dailyNutrition/getList': { userID },
  'dailyWorkout/delete': { ids: [0, workout.id] },
  'dailyWorkout/get': { ids: [workout.id] },
  'dailyWorkout/getNote': id(workout),
  'dailyWorkout/saveNote': id(workout),
  'dailyWorkout/set': { dailyWorkouts: [id(workout)] },
  'dailyWorkout/setStatus': id(workout),
  'device/ping': { userid: userID },
  'device/registerPush': { userid: userID },
  'exercise/getBestStats': { userID },
  'exercise/getPastStats': { userID },
  'facebook/getConnect': { userid: userID },
  'facebook/setConnect': { userid: userID },
  'file/GetFileUrl': id(file),
  'file/delete': id(file),
  'file/finishVideoUpload': id(file),
  'file/getList': { attachType: 'userAttachment', attachTo: userID },
  'file/getVideoUploadUrl': { attachType: 'profileVideo', attachTo: userID },
  'file/upload': { attachType: 'messageAttachment', attachTo: threadID },
  'fms/add': { userid: userID },
  'fms/delete': id(assessment),
  'fms/get': id(assessment),
  'fms/getList': { userid: userID },
  'fms/set': id(assessment),
  'goal/add': { userID },
  'goal/delete': id(goal),
  'goal/getList': { userID },
  'goal/getNutrition': { userID },
  'goal/set': id(goal),
  'goal/setProgress': id(goal),
  'graph/getBodystats': { userid: userID },
  'graph/getFMS': { userid: userID },
  'habits/add': { userID },
  'habits/delete': id(habit),
  'habits/deleteDailyItem': { dailyItemID },
  'habits/get': id(habit),
  'habits/getCustomTypeList': { userID },
  'habits/getDailyItem': { dailyItemID },
  'habits/getDailyItemList': { userID },
  'habits/getList': { userID },
  'habits/getStats': { userID },
  'habits/set': id(habit),
  'habits/setDailyItem': { dailyItemID },
  'healthData/add': { userID },
  'healthData/addSleep': { userID },
  'healthData/delete': id(ofNora(health.records.rows)),
  'healthData/deleteSleep': id(ofNora(health.sleep.rows)),
  'healthData/getList': { userID },
  'healthData/getListSleep': { userID },
  'mealPlan/get': { userid: userID },
  'mealPlan/getPDFUrl': { userID },
  'message/delete': { messageID },
  'message/get': { messageID },
  'message/getMessages': { threadID },
  'message/getThread': { threadID },
  'message/getThreadSettings': { threadId: threadID },
  'message/getThreads': { clientID: userID },
  'message/getUnreadCount': { userid: userID },
  'message/getWorkoutStatus': { messageID },
  'message/react': { messageID },
  'message/reply': { threadID },
  'message/set': { messageID },
  'message/setArchive': { threadID },
  'message/setStatus': { threadID },
  'message/setThreadSettings': { threadID },
  'message/setWorkoutStatus': { userID },
  'photos/delete': { photoid: [photo.id] },
  'photos/getById': { photoid: String(photo.id) },
  'photos/getList': { userID },
  'photos/getPhotoListByDate': { photoID: photo.id },
  'photos/getThumbnailsByDate': { userid: userID },
  'photos/move': { firstPhotoID: photo.id },
  'photos/upload': { userID },
  'program/getList': { userID },
  'program/getUserProgram': { userID },
  'reminder/add': { userid: userID },
  'reminder/delete': id(reminder),
  'reminder/getByDate': { userid: userID },
  'reminder/set': id(reminder),
  'store/getCardList': { userID },
  'timeline/getList': { filter: { clientID: userID } },
  'trainerNote/add': { userid: userID },
  'trainerNote/delete': id(note),
  'trainerNote/get': { userid: userID },
  'trainerNote/getList': { userid: userID },
  'trainerNote/set': id(note),
  'trainingPlan/add': { userid: userID },
  'trainingPlan/addWorkout': { trainingPlanID: phase.id },
  'trainingPlan/delete': { planid: phase.id },
  'trainingPlan/extend': { userIDs: [userID] },
  'trainingPlan/get': { planID: phase.id },
  'trainingPlan/getDailyWorkoutList': { workoutID: plannedWorkout.id },
  'trainingPlan/getList': { userid: userID },
  'trainingPlan/getScheduledWorkoutList': { planid: phase.id },
  'trainingPlan/getWorkoutDefList': { planId: phase.id },
  'trainingPlan/saveAs': id(phase),
  'trainingPlan/set': { plan: id(phase) },
  'user/delete': { userid: userID },
  'user/getClientSummary': { userid: userID },
  'user/getConsultation': { userID },
  'user/getDashConfiguration': { userID },
  'user/getProfile': { usersid: [userID] },
  'user/getSettings': { userid: userID },
  'user/getSetupLink': { userid: userID },
  'user/sendConsultationForm': { userid: userID },
  'user/sendResetPasswordEmail': { userid: userID },
  'user/sendWelcomeEmail': { userid: userID },
  'user/setConsultation': { userID },
  'user/setDashConfiguration': { userID },
  'user/setProfile': { user: { id: userID } },
  'user/setSettings': { userid: userID },
  'user/setStatus': { userid: userID },
  'user/setTag': { userid: userID },
  'user/setup': { userid: userID },
  'user/switchTrainer': { userID },
  'userGroup/addUser': { ...id(group), userID },
  'userGroup/delete': id(group),
  'userGroup/deleteUser': { ...id(group), userID },
  'userGroup/get': id(group),
  'userGroup/getAddons': id(group),
  'userGroup/getUserList': id(group),
  'userGroup/set': id(group),
  'userGroup/setAddons': id(group),
  'userGroup/setUserRole': { ...id(group), userID },
  'userNotification/getList': { userid: userID },
  'userNotification/setRead': { userid: userID },
  'userNotification/setStatus': id(notification),
  'workoutDef/copy': { workoutID: plannedWorkout.id },
  'workoutDef/delete': { workoutid: plannedWorkout.id },
  'workoutDef/get': { ids: [plannedWorkout.id] },
  'workoutDef/isWorkoutExist': { trainingPlanID: phase.id },
  'workoutDef/set': { workoutDef: id(plannedWorkout) },
  'workoutTemplate/getList': { userID },
};

/** What concerns everybody of her business. */
const ABOUT_BUSINESS: Record<string, object> = {
  'exercise/delete': id(exercise),
  'exercise/get': id(exercise),
  'exercise/set': id(exercise),
  'group/getReferralCredit': { id: nora.businessID },
  'group/getSettings': { groupId: nora.businessID },
  'location/get': { id: nora.profile.locationID },
  'message/add': { recipients: [userID] },
  'message/createThread': { recipients: [userID] },
  'message/send': { recipients: [userID] },
  'message/sendMass': { recipients: [userID] },
  'user/add': { user: { trainerID: maya.id } },
  'user/checkUserPermission': { userID },
  'user/getClientList': { locationID: nora.profile.locationID },
};

/** These answer by who asks alone. */
const ABOUT_THE_USER = [
  'appointment/getAppointmentTypeList',
  'device/sendTestingPush',
  'exercise/add',
  'exercise/search',
  'fitbit/disconnect',
  'fitbit/getstatus',
  'fitbit/sync',
  'location/getUserLocation',
  'mFP/disconnect',
  'message/deleteReaction',
  'message/getAppearRoom',
  'message/getTwilioToken',
  'mfp/enableDiaryShare',
  'mfp/getStatus',
  'mfp/sync',
  'oAuth2/expireAccessToken',
  'oAuth2/getConnectionToken',
  'program/getTrainingPlanList',
  'store/getAccount',
  'store/getCouponList',
  'store/getPlanList',
  'sys/addSupportTicket',
  'timeline/addEvent',
  'user/find',
  'user/getTrainerList',
  'user/tOSCheck',
  'user/tOSConfirm',
  'userGroup/add',
  'userGroup/getList',
  'userTag/getList',
  'withings/getstatus',
  'withings/sync',
];

/** Which of these the user may not ask for. */
const refusedOf = (requests: Record<string, object>, user: Account) =>
  Object.entries(requests).flatMap(([operation, body]) =>
    findTrespass({ data, user, operation, body: { ...body } }) ? [operation] : [],
  );

test('every operation keeps strangers out, and lets the trainer in', () => {
  const known = [...Object.keys(ABOUT_NORA), ...Object.keys(ABOUT_BUSINESS), ...ABOUT_THE_USER];
  const forgotten = Object.keys(operations).filter((operation) => !known.includes(operation));
  expect(forgotten.map((operation) => `Say above whom ${operation} concerns`)).toEqual([]);
  expect(known.filter((operation) => !(operation in operations))).toEqual([]);

  for (const stranger of [jack, helen]) expect(refusedOf(ABOUT_NORA, stranger)).toEqual(Object.keys(ABOUT_NORA));
  expect(refusedOf(ABOUT_BUSINESS, helen)).toEqual(Object.keys(ABOUT_BUSINESS));
  expect(refusedOf({ ...ABOUT_NORA, ...ABOUT_BUSINESS }, maya)).toEqual([]);
});

test('a picture that went to many people is for each of them', () => {
  const picture = files.add({
    attachType: 'massMessageAttachment',
    attachTo: maya.id,
    userID: maya.id,
    contentType: 'image/png',
    content: null,
  });
  const attachment = { ...picture, fileToken: '', metaData: {} };
  messages.addMessage({ threadID: threadID ?? 0, senderID: maya.id, body: '', attachment });
  const request = { 'file/GetFileUrl': id(picture) };
  expect([refusedOf(request, nora), refusedOf(request, jack)]).toEqual([[], Object.keys(request)]);
});

test('a group that somebody else leads can be a filter', () => {
  const userGroupID = community.groups.rows.find(({ roles }) => roles[maya.id] === 'member')?.id;
  const filtered = {
    'timeline/getList': { filter: { userGroupID } },
    'user/getClientList': { filter: { userGroupID } },
  };
  expect(refusedOf(filtered, maya)).toEqual([]);
  expect(refusedOf(filtered, helen)).toEqual(Object.keys(filtered));
});

test('who was taken out of a group saves the workout that they have begun from its post', () => {
  const post = messages.addMessage({ threadID: threadID ?? 0, senderID: maya.id, body: '' });
  const save = { 'dailyWorkout/set': { dailyWorkouts: [{ messageID: post.messageID }] } };
  expect(refusedOf(save, jack)).toEqual(Object.keys(save));
  training.dailyWorkouts.add({ ...workout, userID: jack.id, messageID: post.messageID });
  expect(refusedOf(save, jack)).toEqual([]);
});

test('a colleague’s appointment with an own client can be read, not changed', () => {
  const own = { ...appointment, id: undefined } as unknown as NonNullable<typeof appointment>;
  const colleagues = office.appointments.add({ ...own, userID: who('owner').id });
  const requests = Object.fromEntries(['get', 'set', 'delete'].map((name) => [`appointment/${name}`, id(colleagues)]));
  expect(refusedOf(requests, maya)).toEqual(['appointment/set', 'appointment/delete']);
  expect(refusedOf(requests, who('owner'))).toEqual([]);
});

test('a client reads and tracks what is theirs, leads no group and keeps no notes', () => {
  const refused = refusedOf(ABOUT_NORA, nora);
  expect(refused).toEqual(expect.arrayContaining(['userGroup/setUserRole', 'trainerNote/getList', 'user/setStatus']));
  expect(refused.filter((operation) => /^(calendar|daily|goal|habits|message|photos)/.test(operation))).toEqual([]);
  expect(refusedOf({ 'userGroup/deleteUser': { ...id(group), userID } }, nora)).toEqual([]);
});

test.each([
  ['a client', jack, nora, false],
  ["another's trainer", who('aisha.rahman'), nora, false],
  ['a trainer who shares clients', who('shared'), nora, true],
  ['the owner', who('owner'), maya, true],
  ['a trainer, of the owner', maya, who('owner'), false],
  ['the owner of another business', helen, nora, false],
])('who looks after whom: %s', (_who, user, person, expected) => expect(looksAfter(user, person)).toBe(expected));
