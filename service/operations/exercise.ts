import type { Operations } from '../call';
import { bestOf } from '../data/bestStats';
import type { ExerciseTag } from '../data/exercises';
import { number, page, plain, record, records, Refusal, text, texts } from '../fields';
import { convertBest, convertStats, resultsOf } from '../results';
import { toUnitFor } from '../units';

const readTags = (body: Parameters<typeof records>[0]) => (records(body, 'tags', []) as unknown as ExerciseTag[]) ?? [];

export const exerciseOperations: Operations = {
  'exercise/search': ({ data, body, user }) => {
    const phrase = plain(text(body, 'phrase', '').trim());
    const filters = record(body, 'filters', {});
    const wanted = Object.keys(filters)
      .map((type) => [type, texts(filters, type, [])] as const)
      .filter(([, names]) => names.length > 0);
    // The app sends the sort key in a record of that name.
    const sortBy = typeof body.sortBy === 'string' ? body.sortBy : text(record(body, 'sortBy', {}), 'sortBy', 'name');
    const found = data.exercises.rows
      .filter(
        ({ name, tags, type, businessID, isDeleted }) =>
          !isDeleted &&
          [null, user.businessID].includes(businessID) &&
          plain(name).includes(phrase) &&
          wanted.every(([kind, names]) =>
            kind === 'source'
              ? names.includes(type)
              : tags.some((tag) => tag.type === kind && names.includes(tag.name)),
          ),
      )
      .sort((first, second) =>
        sortBy === 'dateAdded'
          ? second.dateAdded.localeCompare(first.dateAdded)
          : first.name.localeCompare(second.name),
      );
    return { exercises: page(found, body, 1), total: found.length };
  },
  'exercise/get': ({ data, body }) => data.exercises.get(number(body, 'id')),
  'exercise/add': ({ data, body, user }) => {
    const name = text(body, 'name').trim();
    if (data.exercises.rows.some((exercise) => exercise.name === name && !exercise.isDeleted))
      throw new Refusal(409, 'An exercise of this name exists already', 20);
    return data.exercises.add({
      name,
      description: text(body, 'description', ''),
      recordType: text(body, 'recordType', 'strength'),
      type: 'custom',
      businessID: user.businessID,
      tags: readTags(body),
      media: { type: 'none' },
      videoType: 'none',
      version: data.clock.stamp(),
      dateAdded: data.clock.stamp(),
    });
  },
  'exercise/set': ({ data, body }) => {
    const exercise = data.exercises.get(number(body, 'id'));
    if (exercise.type === 'system') throw new Refusal(403, 'Exercises of the library cannot be changed');
    exercise.name = text(body, 'name', exercise.name);
    exercise.description = text(body, 'description', exercise.description);
    exercise.recordType = text(body, 'recordType', exercise.recordType);
    if (body.tags !== undefined) exercise.tags = readTags(body);
    if (body.videoType === 'none') Object.assign(exercise, { media: { type: 'none' }, videoType: 'none' });
    exercise.version = data.clock.stamp();
    data.training.renew(exercise);
  },
  'exercise/delete': ({ data, body }) => {
    data.exercises.get(number(body, 'id')).isDeleted = true;
  },

  'exercise/getBestStats': ({ data, body, units }) => {
    const exercise = data.exercises.get(number(body, 'exerciseID'));
    const results = resultsOf(data, number(body, 'userID'), exercise.id).map(({ stats }) => stats);
    return { bestStats: convertBest(units, bestOf(results, exercise.recordType), exercise.id) };
  },
  'exercise/getPastStats': ({ data, body, units }) => {
    const exerciseID = number(body, 'exerciseID');
    const results = resultsOf(data, number(body, 'userID'), exerciseID);
    const pastStats = page(results, body, 1).map((result) => ({
      ...result,
      stats: convertStats(units, result.stats, toUnitFor(exerciseID)),
    }));
    return { pastStats, total: results.length };
  },
};
