import { readdirSync, readFileSync } from 'node:fs';
import { operations } from '.';
import { openOperations } from './signIn';

/** "family/operation" in quotes, perhaps below the service's address, and no type of a file. */
const PATH = /['`](?:\$\{request\.host\})?\/?((?!(?:application|image|video)\/)[a-z]\w*\/[a-z]\w*)\/?['`?]/gi;

test('every path that the app asks for is answered', () => {
  const sources = readdirSync('app/api').filter((file) => !file.endsWith('.test.ts'));
  const asked = sources.flatMap((file) =>
    [...readFileSync(`app/api/${file}`, 'utf8').matchAll(PATH)].map(([, path = '']) => path),
  );
  const answered = { ...operations, ...openOperations };
  expect(asked.length).toBeGreaterThan(100);
  expect([...new Set(asked)].filter((path) => !(path in answered))).toEqual([]);
});
