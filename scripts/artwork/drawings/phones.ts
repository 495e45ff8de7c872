/*
 * Draws phones, video scenes and groups of people as SVG text, out of the shapes in `devices`, the
 * busts in `portraits` and whole figures. Unlike the figures, the pictures measure y downwards, so
 * `person` turns a figure over and puts its feet on a given line. Later pieces cover earlier ones.
 * Clip ids belong to a whole SVG document, so two different clips in one picture need different
 * ids.
 */
import { colors } from '@/ui/theme/colors';
import { alike, athlete } from './athlete';
import { at, box, disc, inked, phone, stroke, svg } from './devices';
import { bust, PEOPLE } from './portraits';
import { standing } from './standing';
import { DEEP_TINT } from './tint';

const { dark, white, accentTint: tint, lightBlue: accent, lightGray, dashboardBg, red } = colors;

/** People in centimetres from the floor, where x is their middle. */
const person = (x: number, floor: number, scale: number, figure: string): string =>
  `<g transform="translate(${x} ${floor}) scale(${scale} ${-scale})">${figure}</g>`;
/**
 * Drawn once on loading and reused as text. `imageWelcomeVideo` inserts it twice, which repeats
 * the mask id inside it; both copies define the same mask, so either one serves.
 */
const trainer = standing('female', 'front', {
  skin: white,
  clothes: accent,
  hair: dark,
  outline: dark,
  trousers: dark,
});

const portrait = (index: number, x: number, y: number, radius: number): string => {
  const someone = PEOPLE[index];
  if (!someone) return '';
  // The index in the id keeps the clips apart when one picture holds several portraits, as
  // `groupVideo` does.
  const id = `portrait${index}`;
  // A bust is drawn for a 300 by 300 square, so radius / 150 fits it to the circle's diameter. The
  // clip sits on the outer group, where the circle is still measured in the picture's own units.
  return (
    `<clipPath id="${id}"><circle cx="${x}" cy="${y}" r="${radius}"/></clipPath>` +
    disc(x, y, radius, inked(DEEP_TINT, 5)) +
    `<g clip-path="url(#${id})">${at(x - radius, y - radius, bust(someone), radius / 150)}</g>`
  );
};

/** An upright phone whose screen leaves room for a video. */
function frame(
  width: number,
  height: number,
  screen: readonly [x: number, y: number, width: number, height: number],
  hasLineBelow = true,
): string {
  const [x, y, w, h] = screen;
  // The line sits in the middle of the space below the screen, one point higher: 480 - 54 - 394
  // leaves 32, so it is drawn at 480 - 16 - 1 = 463.
  const below = height - y - h;
  return svg(
    width,
    height,
    box(2.5, 2.5, width - 5, height - 5, 34, inked(white, 5)) +
      box(x, y, w, h, 8, `fill="${dashboardBg}"`) +
      stroke(`M${width / 2 - 18} ${y / 2}h36`, lightGray, 6) +
      (hasLineBelow ? stroke(`M${width / 2 - 26} ${height - below / 2 - 1}h52`, lightGray, 6) : ''),
  );
}

/**
 * A pole that stops 2 above the floor, and two legs that leave it 8 below its top and end `spread`
 * to either side.
 */
const stand = (x: number, top: number, floor: number, spread: number, width: number): string =>
  stroke(
    `M${x} ${top}V${floor - 2}M${x} ${top + 8} ${x - spread} ${floor}M${x} ${top + 8} ${x + spread} ${floor}`,
    dark,
    width,
  );

export const phones = {
  // A link stands below its screen.
  iphone: () => frame(260, 516, [20, 74, 220, 392], false),
  phonepreviewCopy: () => frame(250, 480, [13, 54, 224, 394]),
  /** The upper part of a phone that shows a trainer's profile; the video lies over it from 200 to 362. */
  phonepreview: () =>
    svg(
      320,
      428,
      `<path d="M2 428V40A38 38 0 0 1 40 2h240a38 38 0 0 1 38 38v388" ${inked(white, 4)}/>` +
        stroke('M142 20h36', lightGray, 6) +
        portrait(1, 160, 92, 44) +
        box(102, 152, 116, 12, 6, `fill="${dark}"`) +
        box(122, 174, 76, 8, 4, `fill="${lightGray}"`) +
        box(4, 200, 312, 162, 0, `fill="${dashboardBg}"`) +
        box(24, 382, 272, 8, 4, `fill="${lightGray}"`) +
        box(24, 402, 196, 8, 4, `fill="${lightGray}"`),
    ),
  'upgrade-screen': () =>
    svg(
      280,
      240,
      disc(140, 120, 112, `fill="${tint}"`) +
        at(
          28,
          48,
          phone(
            stroke('M14 26h40M14 46h52M14 66h30', lightGray, 8) + box(14, 92, 52, 40, 6, `fill="${lightGray}"`),
            dashboardBg,
          ),
          0.82,
        ) +
        at(
          162,
          28,
          phone(
            box(0, 0, 80, 34, 0, `fill="${accent}"`) +
              box(10, 46, 27, 34, 6, `fill="${white}"`) +
              box(43, 46, 27, 34, 6, `fill="${white}"`) +
              stroke('M14 96h50M14 112h36', DEEP_TINT, 8),
          ),
        ) +
        stroke('M116 122h32m-13-13 13 13-13 13', accent, 7),
    ),
  // The feet on the phone's screen are at 262, far below its edge at 152, so the clip shows the
  // trainer from a height of (262 - 152) / 1.4, about 79, upwards.
  imageWelcomeVideo: () =>
    svg(
      236,
      220,
      disc(118, 108, 104, `fill="${tint}"`) +
        stroke('M16 212h204', dark, 4) +
        stand(66, 118, 210, 30, 4) +
        at(
          38,
          12,
          phone(
            `<clipPath id="screen"><rect width="80" height="152"/></clipPath><g clip-path="url(#screen)">${person(40, 262, 1.4, trainer)}</g>`,
          ),
          0.6,
        ) +
        disc(86, 28, 4, `fill="${red}"`) +
        person(164, 210, 1.08, trainer),
    ),
  // The clip is as wide as the picture down to 138 and follows the lower half of the disc from
  // there, so the trainer can rise out of the disc but is cut off by its rim below.
  whyTrain: () =>
    svg(
      164,
      200,
      disc(82, 138, 60, `fill="${tint}"`) +
        `<clipPath id="disc"><path d="M0 0h164v138h-22a60 60 0 0 1-120 0H0Z"/></clipPath>` +
        `<g clip-path="url(#disc)">${person(82, 336, 1.48, trainer)}</g>` +
        `<path d="M24 4h116a12 12 0 0 1 12 12v34a12 12 0 0 1-12 12H110L98 74V62H24a12 12 0 0 1-12-12V16A12 12 0 0 1 24 4Z" ${inked(white)}/>` +
        stroke('M32 24h100M32 42h66', accent, 6),
    ),
  // The negative x scale mirrors the athlete to face the phone: the hand at 46 lands on 74 - 0.48
  // * 46, about 52, left of the feet at 74.
  addVideo: () =>
    svg(
      98,
      92,
      stroke('M6 88h86', dark, 3) +
        stand(20, 52, 88, 10, 3) +
        box(11, 20, 18, 33, 4, inked(white, 3)) +
        disc(20, 28, 2.6, `fill="${accent}"`) +
        stroke('M36 32l8-4M36 40h9M36 48l8 4', accent, 3) +
        `<g transform="translate(74 87) scale(-0.48 0.48) scale(1 -1)">${athlete({ hip: [-22, 48], trunk: 62, ...alike({ hand: [46, 92], ankle: [0, 8.6] }) })}</g>`,
    ),
  // The circles overlap by 8 on each side, so their order shows: the middle one covers the left,
  // and the right one covers the middle.
  groupVideo: () =>
    svg(
      320,
      180,
      box(0, 0, 320, 180, 0, `fill="${tint}"`) +
        portrait(0, 72, 90, 42) +
        portrait(6, 160, 90, 54) +
        portrait(3, 248, 90, 42),
    ),
};
