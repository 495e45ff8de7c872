import { convertAutoTagsForRendering, convertSystemTagsForSectionRendering, getTagsDetail, sortTags } from './model';

const tag = (name: string, id = 1) => ({ id, name, type: 'level' });

test('a client’s tags are the automatic ones, then the custom ones; a new key of the service shows as it is', () => {
  const tags = getTagsDetail({ system: ['failingPayments', 'newKey'], user: ['Power'] });
  expect(tags.map(({ title, icon }) => [title, icon])).toEqual([
    ['Failing Payments', 'orange'],
    ['newKey', 'custom'],
    ['Power', 'custom'],
  ]);
  expect(getTagsDetail({})).toEqual([]);
  expect(convertAutoTagsForRendering(['toString']).data).toMatchObject([{ title: 'toString', icon: 'custom' }]);
});

test('the usual custom tags come first, in their own order', () => {
  const names = ['Power', 'Zumba', 'Beginner', 'Alpha'].map((name) => tag(name));
  expect(sortTags(names).map(({ name }) => name)).toEqual(['Beginner', 'Power', 'Zumba', 'Alpha']);
});

test('clients are filtered by each automatic tag, in sections, and by the custom ones', () => {
  const sections = convertSystemTagsForSectionRendering([tag('Power')]);
  expect(sections.map(({ title, data }) => [title, data.length])).toEqual([
    ['General', 6],
    ['Workout', 2],
    ['Nutrition', 3],
    ['Messaging', 2],
    ['CUSTOM TAGS', 1],
  ]);
});
