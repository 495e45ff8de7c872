/*
 * Lays pictures out on one tall PNG, folder by folder. Each strip returns its markup together with
 * its height, and drawSheet stacks these blocks by moving a running y, so the height of the sheet
 * is known only after the last block. Pictures are rendered to PNG first and embedded as base64.
 */
import { colors } from '@/ui/theme/colors';
import type { Picture } from './model';
import { compose, drawPng } from './render';

const WIDTH = 1000;
const GAP = 12;
const LINE = 12;

interface Block {
  body: string;
  height: number;
}

/** Pictures whose size counts pixels are shown small. */
function shownSize({ format, width, height }: Picture): [width: number, height: number] {
  // A PNG keeps its size. Other formats shrink to a width of 200 at most, so 1000 by 500 becomes
  // 200 by 100, and a smaller one isn't enlarged.
  const scale = format === 'png' ? 1 : Math.min(1, 200 / width);
  return [width * scale, height * scale];
}

/** Pictures side by side at the size in which the app shows them, each over its name. */
function strip(pictures: readonly Picture[], ground: string, text: string): Block {
  if (pictures.length === 0) return { body: '', height: 0 };
  let [x, y, rowHeight, body] = [GAP, GAP, 0, ''];
  for (const picture of pictures) {
    const { file } = picture;
    const [width, height] = shownSize(picture);
    // A caption is reckoned at 4 a character: a picture 24 wide with a name of 20 characters takes
    // 80, so neighbouring names don't overlap.
    const room = Math.max(width, file.length * 4);
    // rowHeight starts again at 0, so that a tall picture stretches its own row only.
    if (x + room > WIDTH) [x, y, rowHeight] = [GAP, y + rowHeight + LINE + GAP, 0];
    const image = drawPng(compose(picture), width * 2).toString('base64');
    body +=
      `<image x="${x}" y="${y}" width="${width}" height="${height}" href="data:image/png;base64,${image}"/>` +
      `<text x="${x}" y="${y + height + LINE - 3}" font-size="7" fill="${text}">${file}</text>`;
    x += room + GAP;
    rowHeight = Math.max(rowHeight, height);
  }
  const height = y + rowHeight + LINE + GAP;
  return { body: `<rect width="${WIDTH}" height="${height}" fill="${ground}"/>${body}`, height };
}

/** A contact sheet: per folder the pictures as made, on white, then the plain shapes in white on the accent. */
export function drawSheet(pictures: readonly Picture[]): Buffer {
  let [body, y] = ['', 0];
  const place = (block: Block): void => {
    body += `<g transform="translate(0 ${y})">${block.body}</g>`;
    y += block.height;
  };
  // A Set keeps the order of insertion: folders follow the order of their first pictures.
  for (const folder of new Set(pictures.map((picture) => picture.folder))) {
    const group = pictures.filter((picture) => picture.folder === folder);
    const shapes = group.filter(({ style, width, source }) => {
      return style === 'plain' && width <= 100 && !source.startsWith('emoji:');
    });
    place({ body: `<text x="${GAP}" y="${LINE}" font-size="9">${folder}</text>`, height: LINE + 4 });
    // Plain white pictures would vanish on the white ground, so this strip leaves them out.
    place(
      strip(
        group.filter(({ style, color }) => style !== 'plain' || color !== 'white'),
        colors.white,
        colors.dark,
      ),
    );
    place(
      strip(
        shapes.map((shape) => ({ ...shape, color: 'white' as const })),
        colors.lightBlue,
        colors.white,
      ),
    );
  }
  const svg =
    `<svg xmlns="http://www.w3.org/2000/svg" width="${WIDTH}" height="${y}">` +
    `<rect width="${WIDTH}" height="${y}" fill="${colors.white}"/>${body}</svg>`;
  return drawPng(svg, WIDTH * 2);
}
