import { CLIENT, createAccounts, TRAINER, type Account } from './accounts';
import { createBusinesses, type Business } from './businesses';
import { createCardio, NO_RESULTS, seedCardio } from './cardio';
import { createClock } from './clock';
import { seedCrowd } from './crowd';
import { createExercises, OWN_CARDIO } from './exercises';
import { createFiles } from './files';
import { createGoals, seedGoals } from './goals';
import { createCommunity } from './groups';
import { createHealth, seedHealth } from './health';
import { seedMedia } from './media';
import { createMessages, seedTalk } from './messages';
import { createNotifications } from './notifications';
import { createNutrition, seedNutrition } from './nutrition';
import { createRoomPasses } from './rooms';
import { createOffice } from './office';
import { seedPhases } from './phases';
import { createPhotos, seedPhotos } from './photos';
import { createSessions } from './sessions';
import { seedStory } from './story';
import { createTraining, nameOf, seedLibrary, seedTraining } from './training';

/** Reaches the open apps of these users, or of everybody. */
export type Tell = (event: object, userIDs?: number[]) => void;

export interface MealPlan {
  mealPlanID: number;
  mealPlanName: string;
  caloricGoal: number;
  type: 'EN' | 'QDZ';
  version: string;
  attachment: { attachmentID: number };
}

function createTables(tell: Tell, start?: Date) {
  const clock = createClock(start);
  let lastID = 1000;
  const newID = () => ++lastID;
  const accounts = createAccounts(clock);
  const businesses = createBusinesses();
  const account = (id: number) => accounts.find((candidate) => candidate.id === id);
  const exercises = createExercises(clock, newID);

  return {
    clock,
    newID,
    tell,
    accounts,
    businesses,
    sessions: createSessions(),
    messages: createMessages(clock, newID, tell),
    notifications: createNotifications(clock, newID, account, tell),
    files: createFiles(clock, newID),
    exercises,
    training: createTraining(clock, newID, exercises),
    cardio: createCardio(newID),
    health: createHealth(newID),
    nutrition: createNutrition(newID),
    goals: createGoals(newID),
    photos: createPhotos(newID),
    community: createCommunity(clock, newID),
    office: createOffice(clock, newID),
    rooms: createRoomPasses(),
    /** Who started or finished the workout that a message brought. */
    workoutStatus: [] as {
      messageID: number;
      userID: number;
      status: 'started' | 'finished';
      dailyWorkoutID: number;
    }[],
    /** Meal plan by client, with a stored document. */
    mealPlans: new Map<number, MealPlan>(),
    /** The chosen dashboard tiles by user; absent: never chosen. */
    dashboardTiles: new Map<number, { type: string }[]>(),

    account,
    /** The account of a sample sign-in; the first one when the e-mail belongs to several businesses. */
    accountOf: (email: string) => accounts.find((candidate) => candidate.email === email),
    business: ({ businessID }: Account) => businesses.find(({ id }) => id === businessID) as Business,
    trainers: (businessID: number) =>
      accounts.filter((candidate) => candidate.accounttype === TRAINER && candidate.businessID === businessID),
    clients: (businessID: number) =>
      accounts.filter((candidate) => candidate.accounttype === CLIENT && candidate.businessID === businessID),
  };
}
export type Data = ReturnType<typeof createTables>;

/**
 * All that the service knows: the same people and figures at every start, up to the day of `start`. `isLarge` makes the
 * sample accounts as large as real ones grow.
 */
export function createData(tell: Tell, start?: Date, isLarge = false): Data {
  const data = createTables(tell, start);
  const { clock, messages, newID } = data;

  /** A client's weeks of training and months of figures. */
  const seedClient = (client: Account, trainer: Account, weeks: number, startWeight = 0) => {
    seedTraining(data.training, clock, client, trainer, weeks);
    if (startWeight === 0) return;
    seedCardio(data.cardio, clock, client, nameOf(trainer), weeks);
    seedHealth(data.health, clock, client, weeks * 7 + 1, startWeight);
    seedNutrition(data.nutrition, clock, client, weeks * 7);
    seedGoals(data.goals, clock, client, startWeight);
    seedPhotos(data.photos, clock, client);
  };

  const sample = {
    'client@example.com': [isLarge ? 260 : 13, 70.5],
    'imperial@example.com': [5, 92],
    'strict@example.com': [3, 64],
    'new@example.com': [0, 0],
  };
  for (const [index, client] of data.accounts.entries()) {
    const trainer = data.account(client.profile.trainerID ?? 0);
    if (!trainer || client.status === 'pending') continue;
    const [weeks, startWeight] = sample[client.email as keyof typeof sample] ?? [1, 0];
    seedClient(client, trainer, weeks ?? 1, startWeight);

    const isNora = client.email === 'client@example.com';
    const thread = messages.addThread({ threadID: isNora ? 77 : newID(), members: [trainer.id, client.id] });
    // The last days of her thread come with the media.
    if (isNora) seedTalk(messages, clock, thread, { minutesAgo: 3 * 24 * 60 });
    else if (client.settings.hasMobileSetup) {
      const from = (index * 7) % 33;
      const minutesAgo = ((index * 5) % 12) * 24 * 60 + 40 + (index % 5) * 50;
      seedTalk(messages, clock, thread, { from, to: from + 3 + (index % 9), minutesAgo, isAnswered: index % 6 > 0 });
    }
  }

  const [client, trainer, owner] = ['client@example.com', 'trainer@example.com', 'owner@example.com'].map(
    data.accountOf,
  );
  if (client && trainer && owner) {
    seedLibrary(data.training, trainer);
    seedPhases(data, trainer);
    seedMedia(data, client, trainer);
    seedStory(data, client, trainer, owner);
    if (isLarge) seedCrowd(data, client, trainer, owner);
    data.cardio.add({
      userID: client.id,
      exerciseID: OWN_CARDIO,
      date: clock.day(2),
      status: 'scheduled',
      targetDetail: { type: 10, text: 'Five times up, hands off the rail' },
      fromProgram: false,
      createdBy: nameOf(trainer),
      ...NO_RESULTS,
    });
  }
  return data;
}
