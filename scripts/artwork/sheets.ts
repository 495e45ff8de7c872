/*
 * Writes one PNG for each folder of pictures. The layout returns markup and its height; the light
 * part stands at the top and the dark part is moved down by the height of the light one. Captions
 * take currentColor from the group around them, so one layout serves both grounds.
 */
import { mkdirSync, writeFileSync } from 'node:fs';

import { colors } from '../../app/ui/theme/colors';
import type { Picture } from './model';
import { compose, drawPng } from './render';

const SHEET_WIDTH = 1200;
const GAP = 12;
const CAPTION = 14;

function cell(picture: Picture, x: number, y: number): string {
  // Rendered at twice the shown width because the finished sheet is doubled as well; at single
  // width the pictures would blur.
  const image = drawPng(compose(picture), picture.width * 2).toString('base64');
  return (
    `<image x="${x}" y="${y}" width="${picture.width}" height="${picture.height}" href="data:image/png;base64,${image}"/>` +
    `<text x="${x}" y="${y + picture.height + 10}" font-size="7" fill="currentColor">${picture.file}</text>`
  );
}

/** Pictures side by side at the size in which they are shown, and where they end. */
function rows(pictures: readonly Picture[]): { body: string; height: number } {
  let [x, y, rowHeight, body] = [GAP, GAP, 0, ''];
  for (const picture of pictures) {
    const width = Math.max(picture.width, picture.file.length * 4);
    // A picture 100 wide that would start at 1112 would end at 1212, beyond 1200, and so opens a
    // new row.
    if (x + width > SHEET_WIDTH) [x, y, rowHeight] = [GAP, y + rowHeight + CAPTION + GAP, 0];
    body += cell(picture, x, y);
    x += width + GAP;
    rowHeight = Math.max(rowHeight, picture.height);
  }
  // Without pictures this still gives 12 + 0 + 14 + 12 = 38, so a folder without plain PNGs keeps
  // a narrow accent band.
  return { body, height: y + rowHeight + CAPTION + GAP };
}

/** One sheet a folder: as listed on white, then the plain shapes in white on the accent, as bars and buttons show them. */
export function writeSheets(pictures: readonly Picture[], target: string): void {
  mkdirSync(target, { recursive: true });
  for (const folder of new Set(pictures.map((picture) => picture.folder))) {
    const group = pictures.filter((picture) => picture.folder === folder);
    const light = rows(group);
    const dark = rows(
      group
        .filter(({ style, format }) => style === 'plain' && format === 'png')
        .map((picture) => ({ ...picture, color: 'white' })),
    );
    const height = light.height + dark.height;
    const svg =
      `<svg xmlns="http://www.w3.org/2000/svg" width="${SHEET_WIDTH}" height="${height}">` +
      `<rect width="${SHEET_WIDTH}" height="${height}" fill="white"/><g color="black">${light.body}</g>` +
      `<g transform="translate(0 ${light.height})" color="white">` +
      `<rect width="${SHEET_WIDTH}" height="${dark.height}" fill="${colors.lightBlue}"/>${dark.body}</g></svg>`;
    // Slashes become underscores, "a/b" giving a_b.png, so every sheet lies directly in the target
    // and needs no subfolder.
    writeFileSync(`${target}/${folder.replaceAll('/', '_')}.png`, drawPng(svg, SHEET_WIDTH * 2));
  }
}
