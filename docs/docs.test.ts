import { execFileSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';

const map = readFileSync('docs/architecture.md', 'utf8');

test('the map lists the folders of the repository', () => {
  const files = execFileSync('git', ['ls-files', '--cached'], { encoding: 'utf8' }).split('\n');
  const folders = files.flatMap((file) => /^(app\/[^/]+|(?!app\/)[^./][^/]*)\//.exec(file)?.[1] ?? []);
  const listed = [...map.matchAll(/^\| `([^`]+)` +\|/gm)].map(([, folder]) => folder ?? '');
  expect([...listed].sort()).toEqual([...new Set(folders)].sort());
});

test.each(['README.md', 'docs/architecture.md', 'docs/add-a-feature.md', 'docs/glossary.md'])(
  '%s names only what exists',
  (document) => {
    const named = [...readFileSync(document, 'utf8').matchAll(/`([\w.-]+\/[\w./-]+)`|\]\(([^)]+)\)/g)];
    const paths = named.map(([, code, link]) => code ?? link ?? '').filter((path) => !/^https?:|NAME/.test(path));
    expect(paths.filter((path) => !existsSync(path))).toEqual([]);
  },
);
