/*
 * Draws a set of body poses as SVG text, with a grey placeholder beside them. Whole figures go
 * through `page`, which sets a world in centimetres, y growing upwards, into a 640 by 360 picture;
 * close views of the upper body go through `shoulders`, which has its own scale. Pieces are joined
 * as text, so what comes later in a string is painted over what comes before. The entries are
 * functions, so a picture is put together when its entry is called.
 */
import { colors } from '@/ui/theme/colors';
import { alike, arm, athlete, part } from './athlete';
import { frontOutline, hairOutline, headOutline } from './body';
import { curve, line, points, type Point } from './geometry';
import { standing } from './standing';
import { DEEP_TINT } from './tint';

/** A round stick seen from its end, a hand's breadth from the eye. */
const stickEnd = ([x, y]: Point): string =>
  `<circle cx="${x}" cy="${y}" r="4.4" fill="${colors.lightBlue5}" stroke="${colors.dark}" stroke-width="1.8"/>`;

/**
 * The light line lies over a wider dark one, which leaves a dark rim of (7 - 3.6) / 2 = 1.7 on
 * each side; in the other order the dark line would hide it.
 */
export const stick = (from: Point, to: Point): string =>
  `<path d="${line(from, to)}" stroke="${colors.dark}" stroke-width="7" stroke-linecap="round"/>` +
  `<path d="${line(from, to)}" stroke="${colors.lightBlue5}" stroke-width="3.6" stroke-linecap="round"/>`;

/**
 * Inside `page` the y axis is turned over, so x and y give the lower left corner: a box at y 0
 * with height 46 stands on the floor and reaches up to 46.
 */
export const box = (x: number, y: number, width: number, height: number, color: string): string =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="1.6" fill="${color}" stroke="${colors.dark}" stroke-width="1.8"/>`;

/** A page as wide as 320 centimetres; `at` is where its middle stands. */
function page(at: number, content: string, scale = 1.85): string {
  // World height 0 lands on 334, 12 points below the floor's upper edge at 322, so feet stand
  // within the band. With `at` 10 and scale 1.85 the shift is 301.5, and x 10 lands on 301.5 +
  // 18.5 = 320, the middle.
  return (
    '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 640 360">' +
    `<rect width="640" height="360" fill="${colors.accentTint}"/><rect y="322" width="640" height="38" fill="${DEEP_TINT}"/>` +
    `<g transform="translate(${320 - at * scale} 334) scale(${scale} ${-scale})">${content}</g></svg>`
  );
}

/** Who lies on the floor is shown from closer by. */
const LYING = 2.4;
const TANK_TOP = curve(
  points(`
    -24 60, 24 60, 24 100, 20 118, 17 132, 14 140, 13 152, 7 152, 6 138, -6 138, -7 152, -13 152, -14 140, -17 132,
    -20 118, -24 100
  `),
);

/** Head, shoulders and arms of the athlete, large, from the front or from the back. */
function shoulders(view: 'front' | 'back', arms: string): string {
  // One outline serves as the skin and as the clip of the shirt, so the shirt ends where the body
  // does. The arms come last and lie over shirt, head and hair.
  const body = frontOutline('male', 0, false);
  const content =
    `<clipPath id="body"><path d="${body}"/></clipPath>` +
    part([body, colors.white]) +
    `<path d="${TANK_TOP}" fill="${colors.lightBlue}" clip-path="url(#body)"/>` +
    part([headOutline('male', view), colors.white], [hairOutline('male', view), colors.dark]) +
    arms;
  // The top edge shows a height of 614 / 3.1, about 198, and the bottom edge (614 - 360) / 3.1,
  // about 82.
  return (
    '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 640 360">' +
    `<rect width="640" height="360" fill="${colors.accentTint}"/>` +
    `<g transform="translate(320 614) scale(3.1 -3.1)">${content}</g></svg>`
  );
}

/** In place of a picture that has not been made yet. */
function comingSoon(): string {
  const look = { skin: colors.white, clothes: colors.lightGray, hair: colors.lightGray3, outline: colors.lightGray3 };
  return (
    '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 320 180">' +
    `<rect width="320" height="180" fill="${colors.dashboardBg}"/>` +
    `<g transform="translate(122 166) scale(0.84 -0.84)">${standing('male', 'front', look)}</g>` +
    `<g fill="none" stroke="${colors.lightBlue}" stroke-width="5" stroke-linecap="round" stroke-linejoin="round">` +
    `<circle cx="212" cy="90" r="25" fill="${colors.white}"/><path d="M212 76v15l9 7"/></g></svg>`
  );
}

export const movementScreen = {
  comingSoon,
  ds_640x360: () =>
    page(
      0,
      athlete({ hip: [-24, 36], trunk: 66, ...alike({ hand: [-5, 132], ankle: [0, 8.6] }) }) + stickEnd([-4, 137]),
    ),
  // The hurdle follows the athlete in the string and so passes in front of the legs. The near
  // ankle is at 62, 16 above the top of the post.
  hs_640x360: () =>
    page(
      10,
      athlete({
        hip: [0, 93],
        trunk: 90,
        near: { hand: [-6, 144], elbow: [2, 117], ankle: [34, 62], foot: 8 },
        far: { hand: [0, 144], elbow: [8, 117], ankle: [2, 8.6] },
      }) +
        stickEnd([-7, 147]) +
        box(29, 0, 5, 46, colors.lightBlue5) +
        box(20, 0, 23, 5, colors.lightBlue5),
    ),
  // The board comes first, under the feet. Its thickness raises the near ankle: 5 + 8.6 = 13.6,
  // where 8.6 is the ankle's height on the bare floor in the other poses.
  il_640x360: () =>
    page(
      0,
      box(-78, 0, 150, 5, colors.lightBlue5) +
        athlete(
          {
            hip: [-2, 57],
            trunk: 90,
            near: { hand: [-16, 72], ankle: [38, 13.6] },
            far: { hand: [-10, 122], ankle: [-46, 22], foot: -62 },
          },
          stick([-17, 54], [-15, 134]),
        ),
    ),
  sm_640x360: () =>
    shoulders(
      'back',
      arm([19, 140], [6, 148], colors.white, [27, 166]) + arm([-19, 140], [-6, 122], colors.white, [-30, 113]),
    ),
  sict_640x360: () =>
    shoulders(
      'front',
      arm([19, 140], [29, 88], colors.white, [26, 112]) + arm([-19, 140], [14, 144], colors.white, [-8, 153]),
    ),
  // Both ankles lie about 86 from the hip, so the raised leg and the resting one are equally
  // straight; moving one ankle closer would bend that knee.
  aslr_640x360: () =>
    page(
      0,
      athlete({
        hip: [0, 14],
        trunk: 180,
        near: { hand: [8, 6], ankle: [22, 97], foot: 162 },
        far: { hand: [8, 6], ankle: [86, 8], foot: 88 },
      }),
      LYING,
    ),
  tspu_640x360: () =>
    page(
      -10,
      athlete({ hip: [0, 34], trunk: 12, look: 8, ...alike({ hand: [62, 6], ankle: [-84, 17], foot: -78 }, 5, 0) }),
      LYING,
    ),
  ect_640x360: () =>
    page(
      -20,
      athlete({
        hip: [0, 13],
        trunk: 64,
        round: -9,
        look: 14,
        ...alike({ hand: [28, 6], ankle: [-86, 8], foot: -176 }, 5, 0),
      }),
      LYING,
    ),
  rs_640x360: () =>
    page(
      0,
      athlete({
        hip: [-6, 54],
        trunk: 4,
        look: 4,
        far: { hand: [94, 66], ankle: [-90, 66], foot: -84 },
        near: { hand: [42, 6], ankle: [-46, 8], foot: -172 },
      }),
      LYING,
    ),
  fct_640x360: () =>
    page(
      10,
      athlete({
        hip: [-22, 29],
        trunk: -6,
        round: 6,
        look: -12,
        ...alike({ hand: [72, 7], ankle: [-31, 10], foot: -172 }),
      }),
      LYING,
    ),
  fr_640x360: () =>
    page(
      10,
      box(22, -1, 80, 4, colors.lightBlue5) +
        athlete({
          hip: [-18, 78],
          trunk: 84,
          near: { hand: [-18, 84], ankle: [60, 12], foot: 6 },
          far: { hand: [-18, 84], ankle: [-8, 8.6] },
        }),
    ),
  mcs_640x360: () =>
    page(
      10,
      athlete({
        hip: [-8, 82],
        trunk: 90,
        near: { hand: [-2, 88], ankle: [-8, 8.6] },
        far: { hand: [28, 118], ankle: [20, 8.6] },
      }) + stick([34, 0], [34, 124]),
    ),
};
