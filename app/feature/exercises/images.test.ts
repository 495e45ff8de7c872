import { runEpics } from '@/testing/epics';
import { buildQueueForDownload } from './thumbnails';
import { getExercisesImages } from './imageActions';
import { exerciseImagesEpics } from './imageEpics';

const settle = () => new Promise(setImmediate);

test('stills are fetched one after the other, and again only when they have changed', async () => {
  const exercise = (id: number, version: string, status = 'ready') => ({
    id,
    version,
    media: { status, thumbnailUrl: { sd: `still-${id}` } },
  });
  const answers: ((status: number) => void)[] = [];
  const getExerciseImage = jest.fn(
    (_url: string, path: string) =>
      new Promise<{ status: number; path: string }>((resolve) => answers.push((status) => resolve({ status, path }))),
  );
  const { dispatch, getState } = runEpics([exerciseImagesEpics], { services: { fileService: { getExerciseImage } } });
  const workout = { exercises: [exercise(1, 'a'), exercise(2, 'a'), exercise(3, 'a', 'processing'), { id: 4 }] };
  const queue = () => buildQueueForDownload([workout], getState().exerciseImageDownloaded.exercises);

  dispatch(getExercisesImages(queue()));
  expect(getExerciseImage.mock.calls).toEqual([['still-1', '/documents/exerciseImg.1.texercise.index1.jpg']]);
  answers[0]?.(404);
  await settle();
  answers[1]?.(200);
  await settle();
  expect(getState().exerciseImageDownloaded.exercises).toEqual({ 2: 'a' });
  expect(queue().map(({ id }) => id)).toEqual([1, 3]);
  workout.exercises[1] = exercise(2, 'b');
  expect(queue().map(({ id }) => id)).toEqual([1, 2, 3]);
});
