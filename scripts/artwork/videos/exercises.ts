/*
 * Draws an athlete at any phase of an exercise, as SVG markup. Each exercise mixes points and
 * angles of two poses by a part from 0 to 1, and swing turns time into that part, slowing at both
 * ends. Heights grow upwards from the floor, so whoever places the markup must flip it. No state
 * is kept between calls, so any frame can be drawn by itself.
 */
import { colors } from '@/ui/theme/colors';
import { alike, athlete, type Pose } from '../drawings/athlete';
import { mix, reach, type Point } from '../drawings/geometry';
import { box, stick } from '../drawings/movementScreen';

const between = (from: number, to: number, part: number): number => from + (to - from) * part;

/** Goes from 0 to 1 and back, gently, once in so many seconds. */
export const swing = (time: number, seconds: number): number => (1 - Math.cos((time * 2 * Math.PI) / seconds)) / 2;

/** The end of a barbell: a plate through which the body stays visible. */
const plate = ([x, y]: Point): string => {
  // The light ring of 6 lies over the dark one of 9.6, which leaves an outline of 1.8 on either
  // side, as wide as that of the hub.
  const ring = (color: string, width: number): string =>
    `<circle cx="${x}" cy="${y}" r="16" fill="none" stroke="${color}" stroke-width="${width}"/>`;
  const hub = `<circle cx="${x}" cy="${y}" r="3.6" fill="${colors.lightBlue5}" stroke="${colors.dark}" stroke-width="1.8"/>`;
  return ring(colors.dark, 9.6) + ring(colors.lightBlue5, 6) + hub;
};

/** An athlete doing an exercise, in centimetres from the floor; `part` 0 is where a repetition begins, 1 its turning point. */
type Exercise = (part: number) => string;

const squat: Exercise = (part) => {
  // Only hip and trunk are mixed from two poses. The bar is found from them, 45 along the trunk
  // and 11 at a right angle to it, and the arms from the bar, so all of them follow when the pose
  // is changed.
  const hip = mix([0, 94], [-27, 45], part);
  const trunk = between(88, 56, part);
  const bar = reach(reach(hip, 45, trunk), 11, trunk + 90);
  const arm = { hand: reach(bar, 4, trunk - 70), elbow: reach(bar, 24, trunk - 190) };
  return athlete({ hip, trunk, look: between(0, 22, part), ...alike({ ...arm, ankle: [0, 8.6] }) }) + plate(bar);
};

const pushUp: Exercise = (part) => {
  const ankle: Point = [-64, 19];
  // The body turns about the fixed ankle, from 18.6 degrees down to 4. The hip keeps its distance
  // of 85.9 and the trunk has the same angle, so legs and back stay in one line.
  const lean = between(18.6, 4, part);
  const hip = reach(ankle, 85.9, lean);
  return athlete({ hip, trunk: lean, look: 12, ...alike({ hand: [60, 6.5], ankle, foot: -76 }, 5, 0) });
};

const row: Exercise = (part) => {
  const hip: Point = [-22, 78];
  const trunk = between(34, 38, part);
  // The hand rises from 47 to 76 while the trunk hardly moves; the plate hangs 3 below the hand.
  const hand = mix([18, 47], [4, 76], part);
  const pose: Pose = { hip, trunk, look: 24, ...alike({ hand, ankle: [0, 8.6] }) };
  return athlete(pose) + plate([hand[0], hand[1] - 3]);
};

/** Steps back with the far leg. */
const lunge: Exercise = (part) => {
  const hip = mix([0, 94], [-8, 55], part);
  // The far ankle goes back to -56 and rises to 19 while the near one goes forward to 30, so the
  // stride opens to both sides and the hip stays near the middle.
  const ankle = mix([4, 8.6], [-56, 19], part);
  const hands: Point = [hip[0] + 10, hip[1] + 1];
  return athlete({
    hip,
    trunk: 88,
    near: { hand: hands, ankle: mix([0, 8.6], [30, 8.6], part) },
    far: { hand: hands, ankle, foot: between(0, -62, part) },
  });
};

/** Runs on the spot: a repetition lifts one knee, and its turning point the other. */
const highKnees: Exercise = (part) => {
  const leg = (lift: number): Pick<Pose['near'], 'ankle' | 'foot'> => ({
    ankle: [between(0, 14, lift), between(9, 62, lift)],
    foot: between(0, -18, lift),
  });
  const hand = (forward: number): Point => mix([-8, 106], [30, 122], forward);
  // Each knee has one half of the movement: at part 0.25 the far leg is half lifted and the near
  // one stands, at 0.5 both are down, at 1 the near knee is at its highest. The hands run opposite
  // to the legs, so the arm on the side of the lifted knee is back.
  const [up, down] = [Math.max(0, part * 2 - 1), Math.max(0, 1 - part * 2)];
  return athlete({
    hip: [0, 93 + 3 * Math.abs(1 - 2 * part)],
    trunk: 86,
    near: { hand: hand(1 - part), ...leg(up) },
    far: { hand: hand(part), ...leg(down) },
  });
};

const benchPress: Exercise = (part) => {
  // Part 0 has the arms stretched, with the hand at 102; the turning point lowers it to 70. The
  // bench comes first in the markup so that the athlete lies over it.
  const hand = mix([-30, 102], [-28, 70], part);
  return (
    box(-66, 33, 92, 6, colors.lightBlue5) +
    [-54, 8].map((x) => box(x, 0, 5, 33, colors.lightBlue5)).join('') +
    athlete({ hip: [14, 51], trunk: 180, ...alike({ hand, ankle: [56, 8.6] }) }) +
    plate([hand[0], hand[1] + 3])
  );
};

const overheadPress: Exercise = (part) => {
  // A repetition begins with the bar overhead, at 192, and turns at 142.
  const hand = mix([2, 192], [17, 142], part);
  const elbow = mix([8, 166], [14, 118], part);
  const lifter = athlete({ hip: [0, 94], trunk: 90, ...alike({ hand, elbow, ankle: [0, 8.6] }) }) + plate(hand);
  // Smaller than the others: the bar needs room above.
  return `<g transform="scale(0.86)">${lifter}</g>`;
};

/** The elbows come towards the eye. */
const facePull: Exercise = (part) => {
  // The hand takes the end of the line with it, while the other end stays at the post.
  const hand = mix([46, 146], [12, 153], part);
  const elbow = mix([20, 141], [-17, 156], part);
  return (
    box(96, 0, 9, 186, colors.lightBlue5) +
    stick(hand, [97, 152]) +
    athlete({ hip: [-4, 93], trunk: 92, ...alike({ hand, elbow, ankle: [0, 8.6] }, 4, 8) })
  );
};

/**
 * A hold: the part is not used, so every moment gives the same picture.
 */
const plank: Exercise = () =>
  athlete({
    hip: [0, 34],
    trunk: 6,
    look: 10,
    ...alike({ hand: [70, 6.5], elbow: [44, 8], ankle: [-84, 18], foot: -78 }, 5, 0),
  });

export const exercises = { benchPress, facePull, overheadPress, plank, squat, pushUp, row, lunge, highKnees };
