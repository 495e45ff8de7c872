import type { Call } from './call';
import type { Data } from './data';
import { TRAINER, type Account } from './data/accounts';
import { LOCATIONS } from './data/office';
import type { Body } from './fields';

/** From this level up, trainers share the clients of the others. */
const SHARING = 5;

/** Whom somebody looks after: themselves, and a trainer the own clients or, from a level on, the whole business. */
export const looksAfter = (user: Account, person: Account): boolean =>
  person.id === user.id ||
  (user.accounttype === TRAINER &&
    person.businessID === user.businessID &&
    (person.profile.trainerID === user.id || (user.settings.level ?? 0) >= SHARING));

export interface Request extends Pick<Call, 'data' | 'body' | 'user'> {
  /** "photos/getList". */
  operation: string;
}

/** Whether the user may name this id. One that does not exist concerns nobody: the operation says that it is missing. */
type Check = (request: Request, id: number) => boolean;

const isColleague: Check = ({ data, user }, id) => [undefined, user.businessID].includes(data.account(id)?.businessID);

const isOwnPerson: Check = (request, id) => {
  const { data, user, operation } = request;
  const person = data.account(id);
  if (!person || looksAfter(user, person)) return true;
  // Everybody of a business can meet in a group, and read who the trainers are.
  return (
    (operation.startsWith('userGroup/') ||
      operation === 'user/checkUserPermission' ||
      (operation === 'user/getProfile' && person.accounttype === TRAINER)) &&
    isColleague(request, id)
  );
};

/** For records that stand in somebody's name, or belong to nobody. */
const ofPerson =
  (find: (data: Data, id: number) => { userID: number | null } | undefined): Check =>
  (request, id) =>
    isOwnPerson(request, find(request.data, id)?.userID ?? 0);

/** For records of one business, or of all. */
const ofBusiness =
  (find: (data: Data, id: number) => { businessID: number | null } | undefined): Check =>
  ({ data, user }, id) =>
    [undefined, null, user.businessID].includes(find(data, id)?.businessID);

const thread: Check = ({ data, user }, id) => data.messages.thread(id)?.members.includes(user.id) ?? true;
const message: Check = (request, id) =>
  thread(request, request.data.messages.messages.find(({ messageID }) => messageID === id)?.threadID ?? 0) ||
  // Who was taken out of a group still saves the workout that they have begun from its post.
  (request.operation === 'dailyWorkout/set' &&
    request.data.training.dailyWorkouts.rows.some((row) => row.messageID === id && row.userID === request.user.id));

/** Trainers see the groups of their business and can join them. Members leave by themselves; all else leaders change. */
const group: Check = ({ data, body, user, operation }, id) => {
  const found = data.community.groups.find(id);
  if (!found) return true;
  const role = found.roles[user.id];
  const isForSelf = Number(body.userID) === user.id;
  // Elsewhere a group is only a filter.
  const isRead = operation.startsWith('userGroup/get') || !operation.startsWith('userGroup/');
  if (isRead || (operation === 'userGroup/addUser' && isForSelf))
    return role !== undefined || (user.accounttype === TRAINER && found.businessID === user.businessID);
  return role === 'admin' || (operation === 'userGroup/deleteUser' && isForSelf);
};

const business: Check = ({ user }, id) => user.businessID === id;
const location = ofBusiness((_data, id) => LOCATIONS.find((place) => place.id === id));
const exercise = ofBusiness(({ exercises }, id) => exercises.find(id));
const phase = ofPerson(({ training }, id) => training.plans.find(id));
const photo = ofPerson(({ photos }, id) => photos.photos.find(id));
const dailyWorkout = ofPerson(({ training }, id) => training.dailyWorkouts.find(id));
const habit = ofPerson(({ goals }, id) => goals.habits.find(id));
const habitDay: Check = (request, id) => habit(request, request.data.goals.habitDays.find(id)?.habitID ?? 0);

/** Workouts of the library, and of the phases of programs, are for all. */
const workout: Check = (request, id) => {
  const { workouts, plans } = request.data.training;
  const found = workouts.find(id);
  if (!found || found.library !== null) return true;
  return isOwnPerson(request, (plans.find(found.trainingPlanID ?? 0) ?? found).userID ?? 0);
};

/** Whoever looks after one of its people sees it. It is its trainer's to change. */
const appointment: Check = (request, id) => {
  const found = request.data.office.appointments.find(id);
  const isChange = /\/(set|delete)$/.test(request.operation);
  return !found || [found.userID, ...(isChange ? [] : found.attendents)].some((person) => isOwnPerson(request, person));
};

/** What people comment on. */
const item = ofPerson(
  ({ training, cardio, health, nutrition, photos }, id) =>
    training.dailyWorkouts.find(id) ??
    cardio.find(id) ??
    health.bodyStats.find(id) ??
    nutrition.find(id) ??
    photos.photos.find(id),
);
const comment: Check = (request, id) => item(request, request.data.community.comments.find(id)?.attachTo ?? 0);

/** What files belong to, by their "attachType"; all others to a person. */
const FILES: Record<string, Check> = {
  messageAttachment: thread,
  messageThumbnailAttachment: (request, id) => file(request, id),
  massMessageThumbnailAttachment: (request, id) => file(request, id),
  exerciseVideo: exercise,
  welcomeVideo: business,
  branding: business,
};
const file: Check = (request, id) => {
  const { files, messages } = request.data;
  const found = files.find(id);
  return (
    !found ||
    found.userID === request.user.id ||
    (FILES[found.attachType] ?? isOwnPerson)(request, found.attachTo) ||
    // One that went to many people stands in the thread of each.
    messages.messages.some(({ attachment, threadID }) => attachment?.id === id && thread(request, threadID))
  );
};

/** What a field names, in any operation and spelling. */
const FIELDS: Record<string, Check> = {
  userid: isOwnPerson,
  userids: isOwnPerson,
  usersid: isOwnPerson,
  clientid: isOwnPerson,
  attachtouser: isOwnPerson,
  trainerid: isColleague,
  recipients: isColleague,
  groupid: business,
  locationid: location,
  usergroupid: group,
  threadid: thread,
  messageid: message,
  commentid: comment,
  appointmentid: appointment,
  exerciseid: exercise,
  planid: phase,
  nextplanid: phase,
  trainingplanid: phase,
  workoutid: workout,
  dailyworkoutid: dailyWorkout,
  dailyitemid: habitDay,
  photoid: photo,
  firstphotoid: photo,
  attachto: (request, id) => {
    const { attachType } = request.body;
    return (typeof attachType === 'string' ? (FILES[attachType] ?? isOwnPerson) : item)(request, id);
  },
};

/** What "id" names, by the first part of the operation's path. */
const FAMILIES: Record<string, Check> = {
  appointment,
  bodystats: ofPerson(({ health }, id) => health.bodyStats.find(id)),
  dailyCardio: ofPerson(({ cardio }, id) => cardio.find(id)),
  dailyNutrition: ofPerson(({ nutrition }, id) => nutrition.find(id)),
  dailyWorkout,
  exercise,
  file,
  fms: ofPerson(({ health }, id) => health.assessments.find(id)),
  goal: ofPerson(({ goals }, id) => goals.goals.find(id)),
  group: business,
  habits: habit,
  healthData: ofPerson(({ health }, id) => health.records.find(id) ?? health.sleep.find(id)),
  location,
  reminder: ofPerson(({ photos }, id) => photos.reminders.find(id)),
  trainerNote: ofPerson(({ office }, id) => office.notes.find(id)),
  trainingPlan: phase,
  user: isOwnPerson,
  userGroup: group,
  userNotification: ofPerson(({ notifications }, id) => notifications.list.find((entry) => entry.id === id)),
  workoutDef: workout,
};

/** Records in which some operations send what others send by itself. */
const FRAMES = ['attendents', 'dailyWorkouts', 'filter', 'massMessage', 'plan', 'user', 'workoutDef'];

/** What clients may not do even with what is theirs; a name that ends with "/" stands for all that begin so. */
const FOR_TRAINERS = [
  'appointment/add',
  'appointment/set',
  'appointment/delete',
  'exercise/add',
  'exercise/set',
  'exercise/delete',
  'program/getList',
  'program/getTrainingPlanList',
  'timeline/getList',
  'trainerNote/',
  'trainingPlan/add',
  'trainingPlan/addWorkout',
  'trainingPlan/delete',
  'trainingPlan/extend',
  'trainingPlan/saveAs',
  'trainingPlan/set',
  'user/add',
  'user/delete',
  'user/find',
  'user/getClientList',
  'user/getSetupLink',
  'user/getTrainerList',
  'user/sendConsultationForm',
  'user/sendResetPasswordEmail',
  'user/sendWelcomeEmail',
  'user/setConsultation',
  'user/setStatus',
  'user/setTag',
  'user/switchTrainer',
  'userGroup/add',
  'userTag/',
  'workoutDef/copy',
  'workoutDef/delete',
  'workoutDef/set',
  'workoutTemplate/',
];

/** Others may take somebody out of these at any time: then the app learns it by being refused. */
const SHARED = [thread, message, group];

interface Trespass {
  reason: string;
  /** The app could have known better. */
  isMistake: boolean;
}

function* trespassesIn(request: Request, body: Body): Generator<Trespass> {
  const { operation, user } = request;
  const [family = ''] = operation.split('/');
  for (const [field, value] of Object.entries(body)) {
    const values = [value].flat();
    if (FRAMES.includes(field)) {
      for (const inner of values) yield* trespassesIn(request, Object(inner) as Body);
      continue;
    }
    const check = /^ids?$/.test(field) ? FAMILIES[family] : FIELDS[field.toLowerCase()];
    for (const id of values)
      if (check?.(request, Number(id)) === false)
        yield {
          reason: `${operation}: ${field} ${String(id)} is nothing to user ${user.id}`,
          isMistake: !SHARED.includes(check),
        };
  }
}

/**
 * The one rule for all operations: people ask for what is theirs, their clients', their groups' and their business's.
 * What a request is about follows from the names of its fields, so that a new operation is guarded as well.
 */
export function findTrespass(request: Request): Trespass | undefined {
  const { operation, user, body } = request;
  const isForTrainers = FOR_TRAINERS.some((name) =>
    name.endsWith('/') ? operation.startsWith(name) : operation === name,
  );
  if (isForTrainers && user.accounttype !== TRAINER) return { reason: `${operation} is for trainers`, isMistake: true };
  const [first] = trespassesIn(request, body);
  return first;
}
