/*
 * Turns a source, either a bare icon name or a kind and a name joined by a colon, into the inside
 * of an SVG and its viewBox. One lookup maps the kind to a package file, the emoji collection or a
 * drawing, and both exported functions go through it. The emoji collection is read and parsed
 * once, when the module loads.
 */
import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

import { drawingOf } from './drawings';
import type { Source } from './model';

const packages = join(__dirname, '../../node_modules');
const emoji: { icons: Record<string, { body: string } | undefined>; width: number; height: number } = JSON.parse(
  readFileSync(join(packages, '@iconify-json/fluent-emoji-flat/icons.json'), 'utf8'),
);

function fileFrom(path: string): string | undefined {
  return existsSync(path) ? readFileSync(path, 'utf8') : undefined;
}

function svgTextOf(source: Source): string | undefined {
  const [kind, name] = source.includes(':') ? (source.split(':') as [string, string]) : ['icon', source];
  switch (kind) {
    case 'icon': {
      // "heart" leads to regular/heart.svg and "heart.bold" to bold/heart-bold.svg: regular files
      // carry no suffix.
      const [shape, weight = 'regular'] = name.split('.');
      const file = weight === 'regular' ? `${shape}.svg` : `${shape}-${weight}.svg`;
      return fileFrom(join(packages, '@phosphor-icons/core/assets', weight, file));
    }
    case 'emoji': {
      const picture = emoji.icons[name];
      return picture && `<svg viewBox="0 0 ${emoji.width} ${emoji.height}">${picture.body}</svg>`;
    }
    case 'mark':
      return fileFrom(join(packages, 'simple-icons/icons', `${name}.svg`));
    case 'draw':
      // What drawingOf returns goes before a file of the same name in the folder "drawn".
      return drawingOf(name) ?? fileFrom(join(__dirname, 'drawn', `${name}.svg`));
    default:
      return undefined;
  }
}

export function hasShape(source: Source): boolean {
  return svgTextOf(source) !== undefined;
}

export interface Shape {
  viewBox: string;
  /** What stands between the outer svg tags. */
  body: string;
}

export function readShape(source: Source): Shape {
  const text = svgTextOf(source);
  if (!text) throw new Error(`there is no shape "${source}"`);
  // The greedy match runs to the last closing tag, so nested svg elements stay in the body.
  // Without a match both parts are empty, and any source but a mark then fails below for want of a
  // viewBox.
  const [, tag = '', body = ''] = /<svg([^>]*)>(.*)<\/svg>/s.exec(text) ?? [];
  // Makers' marks reach the edge of their grid; the icons they stand among don't.
  const viewBox = source.startsWith('mark:') ? '-2 -2 28 28' : /viewBox="([^"]+)"/.exec(tag)?.[1];
  if (!viewBox) throw new Error(`the drawing "${source}" has no viewBox`);
  return { viewBox, body };
}
