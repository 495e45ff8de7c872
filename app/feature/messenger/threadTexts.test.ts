import type { Participant } from './model';
import { namesInRow, onOneLine, topicOf } from './threadTexts';

const people = ['Ann Lee', 'Bo Ek', 'Cy Li'].map((name, id): Participant => {
  const [firstName = '', lastName = ''] = name.split(' ');
  return { id, firstName, lastName, type: 'client' };
});

test.each([
  [0, ''],
  [1, 'Ann Lee'],
  [2, 'Ann Lee & Bo Ek'],
  [3, 'Ann Lee & 2 more'],
])('a thread with %i others', (count, names) => expect(namesInRow(people.slice(0, count))).toBe(names));

test.each([
  ['Main Conversation', ''],
  [' ', ''],
  [undefined, ''],
  ['Knee', 'Knee: '],
])('the topic of %p', (subject, topic) => expect(topicOf({ subject: subject as string })).toBe(topic));

test('every kind of line break becomes one blank', () => {
  expect(onOneLine('a\r\nb\nc\rd')).toBe('a b c d');
  expect(onOneLine(null)).toBe('');
});
