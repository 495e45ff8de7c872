import { buildNewFilter, buildNewTag, buildSelectedLabel, buildTags, buildTagsArray } from './tags';
import { buildFiltersConfig, buildTagsConfig } from './vocabulary';

const labels = (isVelmo: boolean, type: string) =>
  buildFiltersConfig(isVelmo)[type]?.value.map(({ label }) => label) ?? [];

test('each edition offers its own choices, equipment in the order of its characters', () => {
  expect([labels(false, 'equipment').length, labels(true, 'equipment').length]).toEqual([31, 39]);
  expect(labels(true, 'equipment').slice(0, 8)).toEqual([
    '2 Tennis Balls',
    'Agility Ladder',
    'Band',
    'Body Weight',
    'Bosu',
    'Box',
    'Box (12 inch)',
    'Box (18 inch)',
  ]);
  expect([labels(false, 'movement').length, labels(true, 'movement').length]).toEqual([16, 18]);
  expect([labels(false, 'source')[1], labels(true, 'source')[1]]).toEqual(['Quellorand', 'Velmo']);
  expect(Object.keys(buildTagsConfig(true))).toEqual(['level', 'equipment', 'movement']);
});

test('tags that the edition does not offer are sent back as they came', () => {
  const tags = buildTags({
    tags: [
      { type: 'level', name: 'power' },
      { type: 'equipment', name: 'bands' },
      { type: 'mainMuscle', name: 'quads' },
    ],
  });
  expect(buildTagsArray(tags, true)).toEqual([
    { type: 'mainMuscle', name: 'quads', label: '' },
    { type: 'equipment', name: 'bands', label: 'Band' },
    { type: 'level', name: 'power', label: 'Power' },
  ]);
});

test('a second tap gives back one of several, and a single tag, but never the order', () => {
  expect([buildNewFilter(['abs'], 'lats'), buildNewFilter(['abs', 'lats'], 'abs')]).toEqual([
    ['abs', 'lats'],
    ['lats'],
  ]);
  expect([buildNewTag('beginner', 'beginner', true), buildNewFilter('name', 'name', true)]).toEqual(['', 'name']);
});

test.each([
  ['mainMuscle', ['abs', 'lats'], '2 selected'],
  ['mainMuscle', [], 'None'],
  ['movement', undefined, 'None'],
  ['level', 'advanced', 'Advanced'],
  ['level', '', 'None'],
])('the row of %s with %j reads "%s"', (type, chosen, label) => {
  expect(buildSelectedLabel(chosen, buildTagsConfig(false)[type]!, 'None')).toBe(label);
});
