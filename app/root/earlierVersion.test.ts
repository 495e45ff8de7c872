import { items } from '@/platform/storage/index.scripted';
import { createAppStore } from './createAppStore';
import { joinSlices } from './joinSlices';

test('what the single item of an earlier version held in another form begins anew, the rest goes on', async () => {
  const older = { workoutBuilder: { localState: {}, exerciseCache: { 7: {} } }, cardio: { brokenRecords: {} } };
  items.set('persist:root', JSON.stringify(older));
  const app = createAppStore();
  await app.restore();
  await joinSlices(app);
  const { workoutBuilder, cardio } = app.store.getState();
  expect(workoutBuilder).toMatchObject({ localState: null, exerciseCache: { 7: {} } });
  expect(cardio.brokenRecords).toBeNull();
});
