import { findChosen, needsChoice } from './model';

const groups = [7, 8].map((id) => ({ id, name: `Gym ${id}`, url: '' }));

test.each([
  ['one business', groups.slice(0, 1), null, false],
  ['two, none chosen', groups, null, true],
  ['two, one chosen', groups, 8, false],
  // Chosen for the e-mail before.
  ['two, another one chosen', groups, 5, true],
])('%s: must choose?', (_name, list, chosenId, isNeeded) => expect(needsChoice(list, chosenId)).toBe(isNeeded));

test('a choice for another e-mail is not sent', () => expect(findChosen(groups, 5)).toBeUndefined());
