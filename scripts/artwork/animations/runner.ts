import { colors } from '@/ui/theme/colors';
import { FIGURE } from '../drawings/athlete';
import { SIDE_HEAD } from '../drawings/body';
import { curve, place, sleeve } from '../drawings/geometry';
import { evenKeys, fill, group, keys, path, type Shape } from './lottie';

/** Frames of one stride of both legs. */
const STRIDE = 40;

/** Degrees at the quarters of a stride, from the moment when a leg is lifted in front. */
const THIGH = [62, 30, -28, 0];
const KNEE = [-84, -16, -22, -112];
const ARM = [-52, -20, 34, 4];

/** Runs through the quarters again and again, and stays in the pose in which it began. */
function swing(quarters: readonly number[], strides: number, late: 0 | 2) {
  const steps = Array.from({ length: strides * 4 + 1 }, (_, step): [number, number] => [
    (step * STRIDE) / 4,
    quarters[(step + late) % 4] ?? 0,
  ]);
  return evenKeys(...steps);
}

const white = (d: string): Shape => group([path(d), fill(colors.white)]);
/** A bone hangs from its joint, in centimetres; y grows upwards. */
const bone = (length: number, shape: Parameters<typeof sleeve>[2]): Shape => white(sleeve([0, 0], [0, -length], shape));

/** Somebody who runs on the spot, to the right; the pelvis is at 0, 0. */
export function runner(strides: number, scale: number): Shape {
  const leg = (late: 0 | 2): Shape =>
    group(
      [
        group([white(curve(place(FIGURE.foot, [0, -FIGURE.shin], 0))), bone(FIGURE.shin, FIGURE.shinShape)], {
          at: [0, -FIGURE.thigh],
          turn: swing(KNEE, strides, late),
        }),
        bone(FIGURE.thigh, FIGURE.thighShape),
      ],
      { turn: swing(THIGH, strides, late), opacity: late ? 60 : 100 },
    );
  const arm = (late: 0 | 2): Shape =>
    group(
      [
        group([bone(FIGURE.forearm, FIGURE.forearmShape)], { at: [0, -FIGURE.upperArm], turn: 92 }),
        bone(FIGURE.upperArm, FIGURE.upperArmShape),
      ],
      { at: [5, 44], turn: swing(ARM, strides, late), opacity: late ? 60 : 100 },
    );
  const trunk = group(
    [
      white(sleeve([0, 51], [0, 0], FIGURE.trunkShape)),
      white(sleeve([0, 64], [0, 42], FIGURE.neckShape)),
      white(curve(place(SIDE_HEAD, [0, 54], 2))),
    ],
    { turn: -9 },
  );
  const hop = Array.from({ length: strides * 4 + 1 }, (_, step): [number, readonly number[]] => [
    (step * STRIDE) / 4,
    [0, step % 2 === 0 ? 5 : -3],
  ]);
  return group([arm(0), leg(0), trunk, leg(2), arm(2)], { at: keys(...hop), scale: [scale, -scale] });
}
