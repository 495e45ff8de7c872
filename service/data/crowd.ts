import type { Data } from './';
import { createAccount, CLIENT, type Account } from './accounts';

/** What a big business has after some years. */
const CLIENTS = 8000;
const EXERCISES = 3000;
const MESSAGES = 5000;

/** Makes the sample accounts as large as real ones grow. */
export function seedCrowd(data: Data, client: Account, trainer: Account, owner: Account) {
  const { accounts, clock, exercises, messages } = data;
  const people = accounts.filter(({ accounttype, businessID }) => accounttype === CLIENT && businessID === 1);
  for (let index = 0; index < CLIENTS; index++) {
    const [{ profile: { firstName } } = client, { profile: { lastName } } = client] = [
      people[index % people.length],
      people[Math.floor(index / people.length) % people.length],
    ];
    accounts.push(
      createAccount(clock, CLIENT, 100_000 + index, [firstName, `${lastName} ${index}`], `${index}@example.com`, {
        profile: { trainerID: owner.id, locationID: 11 + (index % 2), latestSignedIn: clock.stamp(index * 60) },
      }),
    );
  }
  const known = [...exercises.rows];
  for (let index = 0; index < EXERCISES; index++) {
    const exercise = known[index % known.length];
    if (exercise) exercises.add({ ...exercise, id: 0, name: `${exercise.name} ${index}` });
  }
  const thread = messages.mainThread([trainer.id, client.id]);
  for (let index = MESSAGES; thread && index > 0; index--)
    messages.addMessage({
      threadID: thread.threadID,
      senderID: index % 2 ? client.id : trainer.id,
      body: `${index} more to come`,
      sentTime: clock.time(index),
    });
}
