import { colors } from '@/ui/theme/colors';
import { frontOutline, headOutline, type Sex } from './body';

/** Where a tape measure lies: from one point around the front of the body to the other, in centimetres. */
type Tape = readonly [fromX: number, fromY: number, toX: number, toY: number];

const TORSO: Record<Sex, Record<string, Tape>> = {
  male: {
    neck: [-9, 150, 9, 150],
    shoulders: [-28, 138, 28, 138],
    chest: [-17.6, 126, 17.6, 126],
    waist: [-18, 107, 18, 107],
    hips: [-20, 86, 20, 86],
  },
  female: {
    neck: [-8, 144, 8, 144],
    shoulders: [-24, 133, 24, 133],
    chest: [-14.6, 121, 14.6, 121],
    waist: [-15, 104, 15, 104],
    hips: [-20, 82, 20, 82],
  },
};
/** On the right of the picture. */
const LIMBS: Record<Sex, Record<string, Tape>> = {
  male: {
    Bicep: [17, 117, 31, 121],
    Forearm: [20, 96, 36, 100],
    Thigh: [0, 68, 21, 68],
    Calf: [0, 36, 20, 36],
  },
  female: {
    Bicep: [14, 112, 26, 116],
    Forearm: [17, 92, 31, 96],
    Thigh: [0, 64, 21, 64],
    Calf: [0, 34, 19, 34],
  },
};

const frame = (content: string): string =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 190 315"><g transform="translate(95 308) scale(1.68 -1.68)">${content}</g></svg>`;

/** The line runs around body and head as one. */
function outline(sex: Sex): string {
  const body = frontOutline(sex) + headOutline(sex, 'front');
  return frame(
    `<mask id="outside"><rect x="-60" y="-10" width="120" height="200" fill="white"/><path d="${body}" fill="black"/></mask>` +
      `<path d="${body}" mask="url(#outside)" stroke="${colors.grayAluminium}" stroke-width="2.4" stroke-linejoin="round"/>`,
  );
}

function band(sex: Sex, [fromX, fromY, toX, toY]: Tape): string {
  const sag = `${(fromX + toX) / 2} ${(fromY + toY) / 2 - 3}`;
  return frame(
    `<clipPath id="body"><path d="${frontOutline(sex)}"/></clipPath>` +
      `<path clip-path="url(#body)" d="M${fromX} ${fromY}Q${sag} ${toX} ${toY}" fill="none" stroke="${colors.orange1}" stroke-width="5"/>`,
  );
}

/** A body and, to lie over it, a band for each site that is measured. The site called left is on the picture's left. */
export function bodySites(sex: Sex): Record<string, () => string> {
  const limbs = Object.entries(LIMBS[sex]).flatMap(([name, tape]): [string, Tape][] => {
    const [fromX, fromY, toX, toY] = tape;
    return [
      [`right${name}`, tape],
      [`left${name}`, [-fromX, fromY, -toX, toY]],
    ];
  });
  const bands = [...Object.entries(TORSO[sex]), ...limbs].map(([name, tape]) => [name, () => band(sex, tape)]);
  return { outline: () => outline(sex), ...Object.fromEntries(bands) };
}
