import { colors } from '@/ui/theme/colors';
import { SIDE_HAIR, SIDE_HEAD } from './body';
import { curve, joint, place, points, reach, sleeve, widths, type Point } from './geometry';

/**
 * The athlete of all exercise pictures, seen from the side and looking right. Measures are centimetres; y grows upwards
 * from the floor.
 */
export interface Pose {
  /** The middle of the pelvis. */
  hip: Point;
  /** Direction from there to the neck in degrees: 90 stands upright, 0 lies on the front, 180 on the back. */
  trunk: number;
  /** How far the back bends, in centimetres; positive rounds it. */
  round?: number;
  /** Degrees by which the head looks up. */
  look?: number;
  near: Limbs;
  far: Limbs;
}

export interface Limbs {
  hand: Point;
  ankle: Point;
  /** Direction from heel to toe; 0 stands flat. */
  foot?: number;
  /** Where the elbow is, for arms that reach towards the eye and look short; else it bends as a hanging arm does. */
  elbow?: Point;
}

const TRUNK = 51;
const SHOULDER = 45;
const [UPPER_ARM, FOREARM] = [29, 27];
const [THIGH, SHIN] = [44, 42];

// All from the upper joint down: what is first is the front.
const THIGH_SHAPE = widths(`
  -0.2 3 4, -0.14 9 10, 0.1 10.4 10.6, 0.4 9.8 9.2, 0.75 7.4 6.6, 1 6.8 5.8, 1.12 5.4 4.8, 1.16 2 2
`);
const SHORTS_SHAPE = widths(`
  -0.24 3 4, -0.16 10 11, 0.1 11 11.2, 0.4 10.4 10, 0.54 9.8 9.4, 0.58 9.8 9.4, 0.6 8 8, 0.6 3 3
`);
const SHIN_SHAPE = widths(`
  -0.15 2 2, -0.11 6 5, 0.06 6.2 5.6, 0.3 5 8.8, 0.6 4.2 6, 0.85 3.6 3.6, 1.04 3.8 4.4, 1.1 2 2
`);
const UPPER_ARM_SHAPE = widths('-0.2 3 3, -0.14 6 6, 0.15 6.4 6.4, 0.6 5.6 5, 0.95 4.6 4.6, 1.12 4 4, 1.16 1.5 1.5');
const FOREARM_SHAPE = widths(`
  -0.16 1.5 1.5, -0.12 4.2 4.2, 0.2 5.2 5, 0.7 3.2 3.2, 0.95 3 3, 1.1 4.6 4.6, 1.3 4.6 4.4, 1.36 2 2
`);
const TRUNK_SHAPE = widths(`
  -0.05 3 3, -0.02 7 8, 0.2 12.4 12.6, 0.42 12.4 11, 0.7 9.6 8.2, 0.92 10.4 12, 1.1 10 12.6, 1.16 5 6
`);
const NECK_SHAPE = widths('0 5 5.4, 0.6 4.6 5, 1 6 6');

/** Around the ankle. */
const FOOT = points('3.8 3, 4.6 -1, 12 -3, 20.4 -4.4, 20 -8.6, 6 -8.6, -7 -8.6, -7.6 -3.6, -4.4 2');

/** The lengths and shapes of the bones, for who moves them. */
export const FIGURE = {
  thigh: THIGH,
  thighShape: THIGH_SHAPE,
  shin: SHIN,
  shinShape: SHIN_SHAPE,
  foot: FOOT,
  upperArm: UPPER_ARM,
  upperArmShape: UPPER_ARM_SHAPE,
  forearm: FOREARM,
  forearmShape: FOREARM_SHAPE,
  trunkShape: TRUNK_SHAPE,
  neckShape: NECK_SHAPE,
};

/** Twice the width of the ink line around each part: its inner half lies under the part. */
const OUTLINE = 3.6;

export type Shape = readonly [d: string, color: string];

/** Shapes that belong together, with one line around them all. */
export function part(...shapes: Shape[]): string {
  const around = shapes.map(([d]) => d).join('');
  return (
    `<path d="${around}" stroke="${colors.dark}" stroke-width="${OUTLINE}" stroke-linejoin="round"/>` +
    shapes.map(([d, color]) => `<path d="${d}" fill="${color}"/>`).join('')
  );
}

export function arm(shoulder: Point, hand: Point, skin: string, elbow?: Point): string {
  const bend = elbow ?? joint(shoulder, hand, UPPER_ARM, FOREARM, -1);
  return part([sleeve(bend, hand, FOREARM_SHAPE), skin], [sleeve(shoulder, bend, UPPER_ARM_SHAPE), skin]);
}

function leg(hip: Point, { ankle, foot = 0 }: Limbs, skin: string): string {
  const knee = joint(hip, ankle, THIGH, SHIN, 1);
  return part(
    [sleeve(knee, ankle, SHIN_SHAPE), skin],
    [curve(place(FOOT, ankle, foot)), skin],
    [sleeve(hip, knee, THIGH_SHAPE), skin],
    [sleeve(hip, knee, SHORTS_SHAPE), colors.dark],
  );
}

/** What the athlete holds lies between the trunk and the near arm. */
export function athlete({ hip, trunk, round = 0, look = 0, near, far }: Pose, held = ''): string {
  const neck = reach(hip, TRUNK, trunk);
  const shoulder = reach(hip, SHOULDER, trunk);
  const chin = reach(neck, 3, trunk + look);
  const headTurn = trunk + look - 90;
  return (
    arm(shoulder, far.hand, colors.lightGray, far.elbow) +
    leg(hip, far, colors.lightGray) +
    part(
      [sleeve(reach(chin, 9, trunk + look), reach(neck, -8, trunk), NECK_SHAPE), colors.white],
      [curve(place(SIDE_HEAD, chin, headTurn)), colors.white],
      [curve(place(SIDE_HAIR, chin, headTurn)), colors.dark],
    ) +
    leg(hip, near, colors.white) +
    part([sleeve(neck, hip, TRUNK_SHAPE, -round), colors.lightBlue]) +
    held +
    arm(shoulder, near.hand, colors.white, near.elbow)
  );
}

/** Both arms and both legs alike; the far ones stand out by so much. */
export function alike(limbs: Limbs, arms = 5, legs = 5): Pick<Pose, 'near' | 'far'> {
  const { hand, ankle } = limbs;
  return { near: limbs, far: { ...limbs, hand: [hand[0] + arms, hand[1]], ankle: [ankle[0] + legs, ankle[1]] } };
}
