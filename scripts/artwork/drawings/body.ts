import { curve, points, type Point } from './geometry';

export type Sex = 'male' | 'female';
export type View = 'front' | 'side' | 'back';

/** Half a standing body seen from the front, in centimetres from its middle and from the floor. */
interface Half {
  /** Neck, shoulder and arm, up to the armpit. */
  arm: Point[];
  /** From there down the flank and the leg, and up to the crotch. */
  flank: Point[];
}

const HALVES: Record<Sex, Half> = {
  male: {
    arm: points(`
      6.4 160, 6.2 151, 11 147.6, 22.6 145, 26.4 134, 26 120, 30 108, 33 95, 31.8 82, 36.2 74, 37.2 62, 34.6 55.6,
      31.8 62, 31.4 67.4, 28.6 63.6, 26.8 70, 28.8 80, 24.4 94, 21.6 106, 21 118, 17.8 131
    `),
    flank: points(`
      17.8 131, 17.2 120, 13.4 108, 14.6 97, 18.6 84, 17.6 67, 12.6 51, 16.4 36, 11.2 18, 9.8 9, 15.4 3.4, 14.6 -0.8,
      7 -0.8, 5.6 4, 6.8 11, 5.4 22, 2.4 36, 6 50, 3.2 64, 0 81
    `),
  },
  female: {
    arm: points(`
      4.9 153, 4.8 145, 8.8 142, 18.4 140, 21.6 129, 21.2 115, 25.2 103.4, 27.8 91, 27.6 79.6, 31.6 72, 32.8 61,
      30.4 55, 27.8 61, 27.4 66, 25 62.4, 23.4 68.4, 25 78, 21.2 91, 18.8 102, 17.6 114, 14.6 126
    `),
    flank: points(`
      14.6 126, 14.6 116, 10 104.6, 12.4 93, 19 80, 18 63, 12.2 48, 15.2 34, 10.2 17, 8.8 8.8, 13.8 3.3, 13.2 -0.8,
      6.4 -0.8, 5 3.8, 6.2 10.6, 5 21, 2.4 34, 5.4 48, 2.4 62, 0 77
    `),
  },
};
/** A shoulder without its arm. */
const SHOULDER = points('6.4 160, 6.2 151, 11 147.6, 20 146, 23 139, 19 133, 17.8 131');

const SIDES: Record<Sex, Point[]> = {
  male: points(`
    4.6 162, 4.4 150, 8 146, 13.4 135, 11.4 119, 9.4 104, 10.4 92, 9.6 82, 11.2 70, 7.4 56, 8.2 48, 4.8 36, 3 20, 3 9,
    10 5.6, 19.4 3.4, 18.6 -0.8, 6 -0.8, -6.4 -0.8, -7.4 4, -3.2 12, -4.4 22, -9.2 36, -5 50, -9 66, -9.8 78,
    -14.8 88, -13 100, -7.6 109, -10.6 122, -13.6 136, -8.6 148, -6 153, -6.2 163
  `),
  female: points(`
    3.6 156, 3.2 145, 6.6 140, 10 132, 14.2 124, 10 115, 7.2 104, 9.4 91, 8.8 79, 10.6 67, 7 54, 7.8 46, 4.4 35,
    2.8 19, 2.8 8.8, 9 5.4, 17.6 3.2, 16.8 -0.8, 5 -0.8, -6 -0.8, -6.8 4, -3 11.6, -4 21, -8.4 34, -4.8 48, -8.8 62,
    -10 74, -15.6 84, -13 96, -6.4 105, -8.8 118, -11.2 130, -7.2 141, -5 146, -5.2 156
  `),
};

/** Widens a body at its waist. */
const fuller = (shape: Point[], by: number): Point[] =>
  shape.map(([x, y]): Point => [x + Math.sign(x) * by * Math.exp(-(((y - 103) / 15) ** 2)), y]);
const mirror = (shape: Point[]): Point[] => shape.map(([x, y]): Point => [-x, y]).reverse();

/** The body without its head; `more` are centimetres around the waist. */
export function frontOutline(sex: Sex, more = 0, withArms = true): string {
  const arm = withArms ? HALVES[sex].arm : SHOULDER;
  const flank = fuller(HALVES[sex].flank, more);
  const runs = [arm, flank, mirror(flank), mirror(arm)].map((run) => curve(run, false));
  return `${runs.map((run, index) => (index === 0 ? run : run.slice(run.indexOf('C')))).join('')}Z`;
}

/** The same seen from the side, looking right. */
export const sideOutline = (sex: Sex, more = 0): string => curve(fuller(SIDES[sex], more));

/** Heads and their hair, above the chin. */
const FRONT_HEAD = points('-4.5 26, 4.5 26, 9.9 19.5, 9.5 8.5, 4.5 -1.5, -4.5 -1.5, -9.5 8.5, -9.9 19.5');
const FRONT_HAIR = points('-10.4 9, -11 20, -5 27.6, 5 27.6, 11 20, 10.4 9, 8.4 13, 7 18.4, 2 20, -5 18.6, -8.4 14');
const BACK_HAIR = points('-5 27.6, 5 27.6, 11 20, 10 7, 5 -1.5, -5 -1.5, -10 7, -11 20');
export const SIDE_HEAD = points('0 25.6, 7 24.4, 10.6 17, 9.4 11, 9.8 5, 8 -1, 3 0.4, -1.6 4, -8 5.4, -11 13, -9 22');
export const SIDE_HAIR = points(`
  10.9 18.6, 9.2 25.4, -0.6 27.8, -11 23.6, -13 13, -9.4 4.4, -3.6 3, -2.6 8, 0.8 9.6, 2 16, 6 20
`);

const onNeck = (sex: Sex, shape: Point[]): string =>
  curve(shape.map(([x, y]): Point => (sex === 'male' ? [x, 153.6 + y] : [x * 0.94, 147.4 + y * 0.96])));

export const headOutline = (sex: Sex, view: View): string => onNeck(sex, view === 'side' ? SIDE_HEAD : FRONT_HEAD);
export const hairOutline = (sex: Sex, view: View): string =>
  onNeck(sex, { front: FRONT_HAIR, side: SIDE_HAIR, back: BACK_HAIR }[view]);
