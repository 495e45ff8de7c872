import type { Data } from './';
import type { Account } from './accounts';
import { addDays } from './clock';
import { createDocument } from './document';
import { videoRecord } from './exercises';
import { WORKOUTS } from './workouts';

/** Clients whose training is laid out in other ways: a long phase, a master program, one phase without an end. */
export function seedPhases(data: Data, trainer: Account) {
  const { training, clock } = data;
  const currentPhaseOf = (client: Account) =>
    training.plans.rows.find(({ userID, startDate }) => userID === client.id && (startDate ?? '') <= clock.day());
  const [jack, adrian, amara] = ['imperial@example.com', 'adrian.bell@example.com', 'amara.osei@example.com'].map(
    data.accountOf,
  );

  const longPhase =
    jack && training.plans.rows.findLast(({ userID, name }) => userID === jack.id && name === 'Strength Block');
  if (jack && longPhase) {
    const place = { userID: jack.id, trainingPlanID: longPhase.id };
    const video = videoRecord('follow-along');
    for (const [name, status] of [
      ['Hotel Room Express', 'processing'],
      ['Desk Break Stretch', 'queued'],
    ] as const)
      training.addWorkout(name, trainer, { ...place, media: { ...video, status, thumbnailUrl: {} } });
    const names = Object.keys(WORKOUTS);
    const count = training.workouts.rows.filter(({ trainingPlanID }) => trainingPlanID === longPhase.id).length;
    for (let index = 0; index < 45 - count; index++) {
      const name = names[index % names.length] ?? '';
      const week = 2 + Math.floor(index / names.length);
      training.addWorkout(name, trainer, { ...place, name: `${name}, Week ${week}` });
    }
    const document = data.files.add({
      userID: trainer.id,
      attachType: 'mealPlan',
      attachTo: jack.id,
      fileName: 'lean-muscle.pdf',
      contentType: 'application/pdf',
      content: createDocument([
        'Lean Muscle',
        'Breakfast: eggs, rye bread',
        'Lunch: chicken, rice',
        'Dinner: cod, beans',
      ]),
    });
    data.mealPlans.set(jack.id, {
      mealPlanID: data.newID(),
      mealPlanName: 'Lean Muscle',
      caloricGoal: 2000,
      type: 'EN',
      version: '1',
      attachment: { attachmentID: document.id },
    });
  }

  const program = training.programs.rows.find(({ library }) => library === 'mine');
  const followed = adrian && currentPhaseOf(adrian);
  if (adrian && followed && program) {
    training.followed.set(adrian.id, program.id);
    const endDate = addDays(followed.startDate ?? clock.day(), 27);
    Object.assign(followed, { name: 'Weeks 1 to 4', duration: 4, endDate });
    for (const workout of training.dailyWorkouts.rows) if (workout.userID === adrian.id) workout.fromProgram = true;
  }

  const ongoing = amara && currentPhaseOf(amara);
  if (ongoing)
    Object.assign(ongoing, {
      name: 'Stay Strong',
      startDate: null,
      endDate: null,
      duration: null,
      durationType: 'notSpecified',
    });
}
