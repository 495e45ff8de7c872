import { execFileSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';

const map = readFileSync('docs/architecture.md', 'utf8');
const git = (...args: string[]) => execFileSync('git', args, { encoding: 'utf8', maxBuffer: 2 ** 26 }).split('\n');

test('the map lists the folders of the repository', () => {
  const folders = git('ls-files', '--cached').flatMap(
    (file) => /^(app\/[^/]+|(?!app\/)[^./][^/]*)\//.exec(file)?.[1] ?? [],
  );
  const listed = [...map.matchAll(/^\| `([^`]+)` +\|/gm)].map(([, folder]) => folder ?? '');
  expect([...listed].sort()).toEqual([...new Set(folders)].sort());
});

const documents = ['README.md', 'docs/architecture.md', 'docs/add-a-feature.md', 'docs/glossary.md'];

test.each(documents)('%s names only files that exist', (document) => {
  const named = [...readFileSync(document, 'utf8').matchAll(/`([\w.-]+\/[\w./-]+)`|\]\(([^)]+)\)/g)];
  const paths = named.map(([, code, link]) => code ?? link ?? '').filter((path) => !/^https?:|NAME/.test(path));
  expect(paths.filter((path) => !existsSync(path))).toEqual([]);
});

test('what they say of the code, the code names so', () => {
  const [now = '', renamed = ''] = documents
    .map((document) => readFileSync(document, 'utf8'))
    .join('')
    .split('## Renamed');
  const text = now + renamed.replace(/^\|[^|]*\|/gm, '');
  const names = new Set(
    [...text.matchAll(/`([^`\n]+)`/g)].flatMap(([, code = '']) =>
      code.includes('/') ? [] : (code.match(/\b\w*[a-z][A-Z]\w*/g) ?? []),
    ),
  );
  expect(names.size).toBeGreaterThan(50);
  const known = new Set(git('grep', '-howE', [...names].join('|'), '--', 'app', 'service'));
  expect([...names].filter((name) => !known.has(name))).toEqual([]);
});
