/*
 * Builds short films in white on a 340 by 340 picture, each as a string made when its function is
 * called. The functions set out layers with absolute frames and hand them to summary, which wraps
 * them into a film. Movements overlap on purpose in time: a part usually starts as the one before
 * it lands, so moving one key means moving its followers too. Keys shown here end before the film
 * does, which leaves a still picture at the end.
 */
import { colors } from '@/ui/theme/colors';
import { line as straight, reach } from '../drawings/geometry';
import { box, drawn, ellipse, fill, film, group, keys, path, popIn, stroke, type Layer, type Shape } from './lottie';
import { runner } from './runner';

const { white } = colors;
/**
 * Half of the 340 that summary gives each side; the two must change together.
 */
const MIDDLE = [170, 170] as const;

/** Plays once on a coloured disc, and ends on a picture that can stay. */
const summary = (name: string, frames: number, layers: readonly Layer[]): string =>
  film({ name, size: [340, 340], frames: [0, frames], layers });

/**
 * The extra shapes go between path and stroke, because a trim such as drawn has to follow the path
 * it shortens and come before the stroke that paints it.
 */
const line = (d: string, width: number, ...more: Shape[]): Shape => group([path(d), ...more, stroke(white, width)]);
const solid = (...shapes: Shape[]): Shape => group([...shapes, fill(white)]);

/** Short strokes that fly outwards and stay, around 0, 0. */
function sparks(from: number, radius: number, count = 8, first = -90): Shape {
  const strokes = Array.from({ length: count }, (_, index) => {
    // Y grows downwards here, so -90 points straight up. With a count of 12 the strokes stand 30
    // degrees apart: -90, -60, -30 and so on; dividing by count keeps the last from falling on the
    // first.
    const angle = first + (index * 360) / count;
    return path(straight(reach([0, 0], radius, angle), reach([0, 0], radius + 20, angle)));
  });
  // One trim and one stroke serve all the rays, so they grow together. From 36, they are fully
  // drawn at 52 and have dimmed to 75 at 60.
  return group([
    ...strokes,
    drawn(keys([from, 0], [from + 16, 100])),
    stroke(white, 8, keys([from, 100], [from + 24, 75])),
  ]);
}

/**
 * The ring closes at 30 while the tick, begun at 18, is still being drawn. The sparks start at
 * radius 122, clear of the ring, whose outer edge lies at 98 + 7 = 105.
 */
const completed = (): string =>
  summary('completed', 78, [
    { name: 'tick', at: MIDDLE, shapes: [line('M-44 2-14 32 46-30', 20, drawn(keys([18, 0], [42, 100])))] },
    {
      name: 'ring',
      at: MIDDLE,
      turn: -90,
      shapes: [group([ellipse(0, 0, 196), drawn(keys([0, 0], [30, 100])), stroke(white, 14)])],
    },
    { name: 'sparks', at: MIDDLE, shapes: [sparks(36, 122, 12)] },
  ]);

/**
 * Its points lie around 0, 0, so that turning and scaling a layer keeps the star in place.
 */
const STAR = 'M0-34 10-11 34-9 16 8 22 32 0 19-22 32-16 8-34-9-10-11Z';

/**
 * The star comes first to lie on the cup, and has a colour of its own because white would vanish
 * on the white trophy.
 */
const personalBest = (): string =>
  summary('personal best', 90, [
    {
      name: 'star',
      at: [170, 132],
      scale: popIn(30, 78),
      turn: keys([30, -40], [52, 0]),
      shapes: [group([path(STAR), fill('#BD430A')])],
    },
    {
      name: 'trophy',
      at: [170, 170],
      scale: popIn(0),
      shapes: [
        solid(path('M-58-84H58C58-30 52 28 0 34-52 28-58-30-58-84Z')),
        line('M-58-66H-92C-92-24-74-6-48-4M58-66H92C92-24 74-6 48-4', 13),
        solid(path('M-9 26H9V70H-9Z')),
        solid(box(-42, 64, 84, 20, 8)),
      ],
    },
    { name: 'sparks', at: [170, 164], shapes: [sparks(20, 128, 10, -90)] },
  ]);

/** Half a barbell, to the right of its middle: the inner and the outer plate. */
const PLATES = [
  [44, 26, 132],
  [76, 20, 92],
] as const;
/**
 * A box is given by its left edge, so the left plate has to start at -x - width. The inner plate
 * covers 44 to 70 on the right and -70 to -44 on the left; its height is centred on the bar.
 */
const plate = ([x, width, height]: readonly [number, number, number], side: 1 | -1): Shape =>
  box(side === 1 ? x : -x - width, -height / 2, width, height, 9);

/**
 * Starts above the picture, as -80 plus half the plate's 132 is still -14. It lands at 20, when
 * the tilt and the sparks begin. Sparks from -75 in steps of 30 pass the horizontal at -15 and 15,
 * so none runs along the bar.
 */
const workoutBest = (): string =>
  summary('workout best', 90, [
    {
      name: 'barbell',
      at: keys([0, [170, -80]], [20, [170, 186]], [30, [170, 166]], [40, [170, 174]]),
      turn: keys([20, 0], [28, -7], [36, 4], [46, 0]),
      shapes: [solid(box(-120, -7, 240, 14, 7), ...PLATES.flatMap((one) => [plate(one, 1), plate(one, -1)]))],
    },
    { name: 'sparks', at: [170, 174], shapes: [sparks(20, 104, 12, -75)] },
  ]);

const heaviest = (): string =>
  summary('heaviest weight', 96, [
    ...PLATES.flatMap((one, index) =>
      ([1, -1] as const).map((side): Layer => {
        // The inner pair starts at 14 and the outer at 32, each needing 22 frames. The outer one
        // rests at 54, when the strokes that close off the bar's ends begin.
        const start = 14 + index * 18;
        // The shape already holds the plate's distance from the middle, so each layer comes to
        // rest at 170. A right plate goes from 320 to 166, 4 too far, and back to 170.
        return {
          name: `plate ${index + 1} ${side === 1 ? 'right' : 'left'}`,
          at: keys([start, [170 + side * 150, 170]], [start + 16, [170 - side * 4, 170]], [start + 22, [170, 170]]),
          opacity: keys([start, 0], [start + 8, 100]),
          shapes: [solid(plate(one, side))],
        };
      }),
    ),
    {
      name: 'bar',
      at: MIDDLE,
      shapes: [
        group([path('M-126 0H126'), drawn(keys([0, 50], [16, 100]), keys([0, 50], [16, 0])), stroke(white, 14)]),
        line('M108-20V20M-108-20V20', 11, drawn(keys([54, 0], [66, 100]))),
      ],
    },
    { name: 'sparks', at: MIDDLE, shapes: [sparks(56, 110, 6, -120)] },
  ]);

/**
 * Both trim ends of a speed line start at 100, so nothing shows before its start frame. Then one
 * end runs back to 0, and the line grows from its right end to the left, against the runner's way.
 */
const fastestRun = (): string =>
  summary('fastest run', 100, [
    {
      name: 'runner',
      at: keys([0, [40, 196]], [40, [186, 196]]),
      opacity: keys([0, 0], [14, 100]),
      shapes: [runner(2, 138)],
    },
    {
      name: 'speed lines',
      shapes: [
        ['M34 104H96', 18],
        ['M20 150H88', 28],
        ['M36 196H82', 38],
      ].map(([d, start]) =>
        line(
          String(d),
          11,
          drawn(
            keys([Number(start), 100], [Number(start) + 20, 100]),
            keys([Number(start), 100], [Number(start) + 20, 0]),
          ),
        ),
      ),
    },
    { name: 'ground', shapes: [line('M60 324H300', 11, drawn(keys([0, 0], [30, 100])))] },
  ]);

/**
 * The path must begin at the start ring, since it is drawn in that direction. It arrives at 64,
 * and the flag begins to pop up at 58, shortly before.
 */
const longestRun = (): string =>
  summary('longest run', 100, [
    {
      name: 'flag',
      at: [262, 98],
      scale: popIn(58),
      shapes: [solid(path('M0-66C24-80 40-52 64-64V-20C40-8 24-36 0-22Z')), line('M0 0V-70', 12)],
    },
    {
      name: 'way',
      shapes: [
        line('M104 276H226C284 276 284 192 226 192H118C64 192 64 112 118 112H262', 16, drawn(keys([8, 0], [64, 100]))),
      ],
    },
    { name: 'start', at: [78, 276], scale: popIn(0), shapes: [group([ellipse(0, 0, 36), stroke(white, 13)])] },
  ]);

/**
 * Needle and marks share the point 170, 168, so a turn of 0 aims at the middle mark. The needle
 * swings to alternate sides by less each time, 34, -20, 10, -5, and rests at 86.
 */
const goalWeight = (): string =>
  summary('goal weight', 102, [
    {
      name: 'needle',
      at: [170, 168],
      turn: keys([16, -62], [36, 34], [50, -20], [63, 10], [75, -5], [86, 0]),
      shapes: [line('M0 0V-46', 10), solid(ellipse(0, 0, 24))],
    },
    {
      name: 'marks',
      at: [170, 168],
      shapes: [line('M-62-16-54-14M-44-47-38-41M0-66V-58M44-47 38-41M62-16 54-14', 8, drawn(keys([10, 0], [34, 100])))],
    },
    {
      name: 'scale',
      at: keys([0, [170, 170]], [20, [170, 176]], [34, [170, 170]]),
      scale: popIn(0),
      shapes: [
        group([box(-108, -104, 216, 208, 40), stroke(white, 14)]),
        line('M-78 20H78', 8),
        line('M-28 62H28', 14),
      ],
    },
  ]);

/**
 * The arrow's tip is its 0, 0: it lands exactly on the middle at 42, and the trembling after that
 * turns around the tip. By then the rings have started from the inside out, at 0, 6 and 12.
 */
const goalHit = (): string =>
  summary('goal hit', 90, [
    {
      name: 'arrow',
      at: keys([26, [350, -10]], [42, [170, 170]]),
      turn: keys([42, 0], [47, 7], [53, -5], [59, 3], [66, 0]),
      opacity: keys([26, 0], [28, 100]),
      shapes: [line('M0 0 92-92M66-66V-102L96-132V-96H132L102-66Z', 12)],
    },
    ...[44, 116, 190].map((size, index): Layer => ({
      name: `ring ${index + 1}`,
      at: MIDDLE,
      scale: popIn(index * 6),
      shapes: [group([ellipse(0, 0, size), size === 44 ? fill(white) : stroke(white, 15)])],
    })),
  ]);

/** A number stands on the white plate. */
const milestone = (): string =>
  summary('milestone', 84, [
    {
      name: 'star',
      at: [170, 116],
      scale: popIn(26, 112),
      turn: keys([26, -72], [50, 0]),
      shapes: [solid(path(STAR))],
    },
    {
      name: 'plate',
      at: [170, 258],
      scale: keys([12, [0, 100]], [30, [104, 100]], [38, [100, 100]]),
      shapes: [solid(box(-120, -72, 240, 144, 26))],
    },
    {
      name: 'medal',
      shapes: [
        line('M57 216V180C57 18 283 18 283 180V216', 14, drawn(keys([0, 0], [30, 100]))),
        group([path('M57 190V180C57 18 283 18 283 180V190Z'), fill(white, keys([16, 0], [36, 22]))]),
      ],
    },
  ]);

/**
 * Most keys are the functions' own names, so renaming such a function changes the key that callers
 * look up.
 */
export const summaries: Record<string, () => string> = {
  completed,
  personalBest,
  workoutPersonalBest: workoutBest,
  heaviestWeight: heaviest,
  fastestRun,
  longestRun,
  goalWeight,
  goalHit,
  milestone,
};
