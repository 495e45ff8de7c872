/*
 * Makes the listed pictures and animations, writes those whose content has changed, and reports
 * what does not add up. With `--sheet` or `--videos` it makes only a sheet or the videos, narrowed
 * by an optional filter, and skips the checks.
 */
import { mkdirSync, readFileSync, readdirSync, existsSync, writeFileSync } from 'node:fs';
import { dirname, join, resolve } from 'node:path';

import { animations } from './animations';
import { picturesOf } from './model';
import { groups } from './records';
import { filesOf } from './render';
import { hasShape } from './shapes';
import { drawSheet } from './sheet';
import { makeVideos } from './videos';

const root = resolve(__dirname, '../..');

/**
 * Takes a path relative to the root and tells whether it wrote. An unchanged file is not touched,
 * so its modification time stays.
 */
function writeIfChanged(path: string, data: Buffer): boolean {
  const full = join(root, path);
  if (existsSync(full) && readFileSync(full).equals(data)) return false;
  mkdirSync(dirname(full), { recursive: true });
  writeFileSync(full, data);
  return true;
}

function picturesIn(folder: string): string[] {
  // Cutting off the root and its separator gives paths in the form that `made` is compared with.
  return readdirSync(join(root, folder), { withFileTypes: true, recursive: true })
    .filter((entry) => entry.isFile() && /\.(png|jpg)$/.test(entry.name))
    .map((entry) => join(entry.parentPath, entry.name).slice(root.length + 1));
}

async function main(): Promise<void> {
  const [flag, filter = ''] = process.argv.slice(2);
  const pictures = groups.flatMap(picturesOf);
  if (flag === '--sheet') {
    const drawable = pictures.filter(({ folder, source }) => folder.includes(filter) && hasShape(source));
    writeFileSync('/tmp/artwork.png', drawSheet(drawable));
    return;
  }
  if (flag === '--videos') {
    await makeVideos(filter);
    return;
  }

  const problems: string[] = [];
  const made = new Set<string>();
  let changed = 0;
  await Promise.all(
    pictures.map(async (picture) => {
      // Caught for each picture, so that one failure becomes a problem in the report while the
      // others are still made.
      try {
        for (const { path, data } of await filesOf(picture)) {
          if (made.has(path)) problems.push(`${path} is listed twice`);
          made.add(path);
          if (writeIfChanged(path, data)) changed += 1;
        }
      } catch (error) {
        const name = join(picture.folder, picture.file);
        problems.push(`${name}: ${error instanceof Error ? error.message : String(error)}`);
      }
    }),
  );
  for (const [path, draw] of Object.entries(animations)) {
    if (writeIfChanged(path, Buffer.from(draw()))) changed += 1;
  }
  // Has to wait until all pictures are done, because `made` is filled along the way.
  const unknown = picturesIn('app').filter((path) => !made.has(path));
  problems.push(...unknown.map((path) => `${path} is in no list: remove it or list it`));

  console.log(`${made.size} files from ${pictures.length} pictures, ${changed} of them written anew`);
  if (problems.length > 0) {
    console.error(`\n${problems.length} problems:\n${problems.sort().join('\n')}`);
    process.exitCode = 1;
  }
}

void main();
