import { frontOutline, hairOutline, headOutline, sideOutline, type Sex, type View } from './body';
import { curve, line, points, type Point } from './geometry';

export interface Look {
  skin: string;
  clothes: string;
  hair: string;
  /** Colour of the line around the body; without one, thin lines in `shade` part what lies over each other. */
  outline?: string;
  shade?: string;
  /** Centimetres more around the waist. */
  more?: number;
  /** Long trousers in this colour, and a shirt in place of what one wears for a photo. */
  trousers?: string;
}

/** Twice the width of the outline, in centimetres: its inner half lies under the skin. */
const OUTLINE = 3.6;

const SIDE_ARM = points(`
  -7.4 142, -1 148, 5.4 142, 5 126, 2.6 113, 5.4 100, 6 87, 9 76, 7 64, 2.4 66, 1.4 80, -2.6 94, -6 106, -6.6 120,
  -8.4 131
`);
const TAILS: Record<View, Point[]> = {
  front: [],
  side: points('-9 163, -13 162, -17 152, -16 140, -14 136, -12 142, -11 152'),
  back: points('-3 158, 3 158, 4.4 146, 3 134, 0 127, -3 134, -4.4 146'),
};

/** What the clothes cover, drawn generously: the body cuts them to shape. */
function clothesOf(sex: Sex, view: View): string {
  if (sex === 'male') return `${line([-20, 101], [20, 101], [22, 62], [-22, 62])}Z`;
  const shorts = `${line([-17, 95], [17, 95], [21, 78], [21, 67], [-21, 67], [-21, 78])}Z`;
  if (view === 'side') return shorts + curve(points('-18 113, 18 113, 18 130, 5 131, 1 139, -3 139, -5 131, -18 127'));
  const neck = view === 'front' ? 129 : 133;
  return `${shorts}${line([-15.8, 112], [15.8, 112], [14, 124], [11.6, 144], [7.6, 144], [6, neck], [-6, neck], [-7.6, 144], [-11.6, 144], [-14, 124])}Z`;
}

const SHIRT = `${line([-30, 112], [-17, 108], [-17, 92], [17, 92], [17, 108], [30, 112], [24, 144], [6, 146], [0, 138], [-6, 146], [-24, 144])}Z`;
const TROUSERS = `${line([-17, 96], [17, 96], [20, 78], [20, 8], [-20, 8], [-20, 78])}Z`;

/** A person who stands for a photo, in centimetres from the feet; y grows upwards. */
export function standing(sex: Sex, view: View, look: Look): string {
  const { skin, clothes, hair, outline, shade = skin, more, trousers } = look;
  const side = view === 'side';
  const body = side ? sideOutline(sex, more) : frontOutline(sex, more);
  const tail = sex === 'female' && view !== 'front' ? curve(TAILS[view]) : '';
  const head = headOutline(sex, view);
  const hairCut = hairOutline(sex, view) + (view === 'back' ? tail : '');
  const arm = side ? curve(SIDE_ARM.map(([x, y]): Point => (sex === 'male' ? [x, y] : [x * 0.9, y - 5]))) : '';

  const fill = (d: string, color: string): string => (d ? `<path d="${d}" fill="${color}"/>` : '');
  const around = (d: string, color = outline, width = OUTLINE): string =>
    d && color ? `<path d="${d}" stroke="${color}" stroke-width="${width}" stroke-linejoin="round"/>` : '';
  const dressed = trousers ? fill(TROUSERS, trousers) + fill(SHIRT, clothes) : fill(clothesOf(sex, view), clothes);
  return (
    // A little wider than the body, so that no skin shines through at the edge of the clothes.
    `<mask id="${sex}-${view}"><path d="${body}" fill="white" stroke="white" stroke-width="0.7"/></mask>` +
    around(body + head + hairOutline(sex, view) + (side ? tail : '')) +
    (side ? fill(tail, hair) : '') +
    fill(body, skin) +
    `<g mask="url(#${sex}-${view})">${dressed}</g>` +
    fill(head, skin) +
    fill(hairCut, hair) +
    around(arm, outline ?? shade, outline ? OUTLINE : 1.4) +
    fill(arm, skin)
  );
}
