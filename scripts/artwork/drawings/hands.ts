import { colors } from '@/ui/theme/colors';

const LINE = 3.5;
/** Marks what a portion is measured by. */
const MEASURE = '#A6DAE8';

/** A finger or another round part: an SVG path, its thickness and its colour. */
type Part = readonly [d: string, width: number, color?: string];

/** Parts that grow together, with one ink line around them. Closed paths are filled. */
function hand(...parts: Part[]): string {
  const draw = ([d, width, color = colors.white]: Part): string =>
    `<path d="${d}" stroke="${color}" stroke-width="${width}" fill="${d.endsWith('Z') ? color : 'none'}"/>`;
  return parts.map(([d, width]) => draw([d, width + 2 * LINE, colors.dark])).join('') + parts.map(draw).join('');
}

const crease = (d: string): string =>
  `<path d="${d}" stroke="${colors.dark}" stroke-width="${LINE * 0.8}" fill="none"/>`;

const page = (...content: string[]): string =>
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 155 103">' +
  `<g stroke-linecap="round" stroke-linejoin="round">${content.join('')}</g></svg>`;

/** Hands as measures of food. */
export const handPortions = {
  thumb: () =>
    page(
      hand(
        ['M58 52h40M58 64h43M58 76h41M58 88h34', 12.5],
        ['M55 56c7-10 11-22 14-38', 14, MEASURE],
        ['M54 62 60 58v30H56Z', 14],
      ),
      crease('M76 58h24M76 70h25M76 82h20'),
    ),
  fist: () =>
    page(
      hand(
        ['M54 30v40M69 24v36M84 24v36M99 30v40', 15.5, MEASURE],
        ['M54 66h45c0 14-7 22-15 22H69c-8 0-15-8-15-22Z', 15.5, MEASURE],
      ),
      crease('M61.5 24v26M76.5 19v31M91.5 24v26'),
      hand(['M54 68c4-8 18-10 34-7', 13, MEASURE]),
    ),
  cup: () =>
    page(
      hand(['M38 62C40 18 106 18 108 62Z', 8, MEASURE], ['M44 56c6 22 52 24 60 0Z', 8, MEASURE]),
      `<path d="m58 44 4-3M74 36h5M88 46l4 3M66 58h5M82 60l4-3" stroke="${colors.white}" stroke-width="4"/>`,
      hand(['M26 44c2 28 20 42 48 42h58', 16], ['M98 86c12-4 18-16 18-34', 13]),
    ),
  palm: () =>
    page(
      hand(
        ['M60 54 52 32', 9],
        ['M70 50 67 18', 10],
        ['M82 49V13', 10],
        ['M93 52l6-31', 10],
        ['M96 80 115 58', 11],
        ['M61 58 92 56 93 84 88 92H68L62 80Z', 12, MEASURE],
      ),
    ),
};
